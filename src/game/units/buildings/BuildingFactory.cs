/*
 * Runs one rebuild of a site at a time. ConstructBuilding either plays the scaffold animation and
 * schedules the creation when that fires, or schedules it at once; OnCreationDue then builds from
 * the stored type and player. CreateBuilding takes a view for the new type from its pool,
 * initialises it on the old view's proxy, moves the warriors over and gives the old view back.
 * Init must run at each use of the view, and a change of owner during the animation calls the
 * rebuild off.
 */
namespace Hexhold.Units;

/// <summary>Rebuilds its site as another type of building, keeping the garrison and a running order.</summary>
public sealed class BuildingFactory : Component
{
    private const float FinishedEffectSeconds = 2;

    private readonly CompositeDisposable _subscriptions = [];
    private AIBuildingSettings _aiBuildingSettings = null!;
    private PooledSceneObjectFactory<DestroyEvent>? _buildAnimationFactory;
    private PlayerControllersRepository _playerControllersRepository = null!;
    private IBattleEventListener _battleEventListener = null!;
    private PoolRepository _poolRepository = null!;
    private BattleState _battleState = null!;
    private UISelectionArrowController? _uiSelectionController;
    private UpdateToken _creationUpdate = null!;
    private BuildType _createBuildType;
    private Player _createPlayer;

    public bool isAlreadyBuilding { get; private set; }
    public BuildingPresenterImplementation buildingPresenter =>
        field ??= Object.Require<BuildingPresenterImplementation>();

    public void Init(
        DamageManager damageManager,
        PlayerControllersRepository playerControllersRepository,
        IBattleEventListener battleEventListener,
        PoolRepository poolRepository,
        BattleState battleState,
        UISelectionArrowController? uiSelectionController
    )
    {
        isAlreadyBuilding = false;
        _playerControllersRepository = playerControllersRepository;
        _battleEventListener = battleEventListener;
        _poolRepository = poolRepository;
        _battleState = battleState;
        _uiSelectionController = uiSelectionController;
        // Created once and kept through later uses of this pooled view, so it stays bound to the
        // first repository's pool.
        _buildAnimationFactory ??= new(poolRepository.buildAnimationPool);
        _aiBuildingSettings = buildingPresenter.parentProxy.AiSettings;
    }

    public BuildType GetRandomBuilding(List<BuildingProbability> probabilities)
    {
        _aiBuildingSettings.SetBuildingProbabilities(probabilities);
        return _aiBuildingSettings.GetBetterBuilding();
    }

    /// <summary>Builds after the construction animation; a ruin, or a forced building, appears next frame.</summary>
    public void ConstructBuilding(BuildType buildingType, Player newOwner = Player.None, bool force = false)
    {
        if (isAlreadyBuilding || buildingType == buildingPresenter.buildingType)
            return;

        // Stays set through the animation and the wait for the update. CreateBuilding clears it at
        // the end, and EndConstruction when the work is called off.
        isAlreadyBuilding = true;
        // Only the scheduled path uses newOwner, where Player.None keeps the present owner. The
        // animated path builds for whoever owns the site when the animation fires.
        if (buildingType != BuildType.Ruin && !force)
            CreateBuildingAsync(buildingType);
        else
            ScheduleCreationForNextUpdate(
                buildingType,
                newOwner == Player.None ? buildingPresenter.controller.player : newOwner
            );
    }

    /// <summary>
    /// Holds a single order: a second call before the update runs replaces the type and player of
    /// the first.
    /// </summary>
    public void ScheduleCreationForNextUpdate(BuildType buildingType, Player player)
    {
        _createBuildType = buildingType;
        _createPlayer = player;
        _creationUpdate.enabled = true;
    }

    /// <summary>Cancels the drag that the player has begun.</summary>
    public void StopMoveSquad() => _uiSelectionController?.ClearCurrentClickable();

    protected override void OnCreate() =>
        _creationUpdate = BattleManager.updater.PassiveSubscribe(UpdateRank.CreateBuilding, OnCreationDue);

    protected override void OnDisable() => EndConstruction();

    protected override void OnDestroy() => _creationUpdate.Destroy();

    private void CreateBuildingAsync(BuildType buildingType)
    {
        var scaffold = DestroyEvent.Create(_buildAnimationFactory!, Position.XY);
        var animation = scaffold.Object.Require<ObservableAnimationEvent>();
        animation.Play();
        _battleEventListener.OnBuildingCreationStarted(buildingType, buildingPresenter.controller.player);

        // Skip(1) passes over the first value reported, so that only a later change of owner
        // cancels.
        buildingPresenter.concreteModel.owner.Skip(1).Subscribe(_ => Cancel()).AddTo(_subscriptions);
        animation.onEventFires.Subscribe(_ => Finish()).AddTo(_subscriptions);

        void Cancel()
        {
            // Both subscriptions go before the scaffold returns to its pool, so its animation can
            // no longer reach Finish.
            EndConstruction();
            scaffold.ReturnToPool();
        }

        void Finish()
        {
            // Clears only the subscriptions, not isAlreadyBuilding, because the creation itself is
            // still to come.
            _subscriptions.Clear();
            _poolRepository.buildingConstructedFXPool.PlayEffect(Position, FinishedEffectSeconds);
            ScheduleCreationForNextUpdate(buildingType, buildingPresenter.controller.player);
        }
    }

    private void EndConstruction()
    {
        _subscriptions.Clear();
        isAlreadyBuilding = false;
    }

    private void OnCreationDue(UpdateToken update)
    {
        // Switched off first, so one order creates one building.
        update.enabled = false;
        CreateBuilding(_createBuildType, _createPlayer);
    }

    private void CreateBuilding(BuildType type, Player player)
    {
        var old = buildingPresenter;
        var controller = _playerControllersRepository.GetPlayerController(player);
        var view = _poolRepository.GetBuildingPool(type).Pop<BuildingPresenterImplementation>(Position);
        var model = CombatUnitModelFactory.MakeBuildingModel(
            controller.playerModel,
            type,
            old.controller.GetBuildingLevel(type)
        );
        var settings = new BuildingSettings { initPlayer = player, initLevel = controller.GetBuildingLevel(type) };
        // Must come before old.Dispose, which clears the order that is passed here as
        // currentCreateSquadsTask.
        view.Init(
            old.parentProxy,
            model,
            _poolRepository,
            controller,
            _playerControllersRepository,
            _battleEventListener,
            _battleState,
            _uiSelectionController,
            old.currentCreateSquadsTask,
            old.controller.player,
            settings
        );

        // Emptying the old garrison must not read as that building's death.
        old.UnFocus();
        old.Dispose();
        // The order resumed by view.Init takes its first warrior in an update, after this method
        // has returned, so the garrison arrives in time to march.
        old.concreteModel.MoveSquadsTo(model);
        _poolRepository.GetBuildingPool(old.buildingType).ReturnBack(old);

        // The clickable belongs to the proxy, which both views share, so a site selected before
        // the rebuild is still recognised and is selected again with its new view.
        if (controller.isLocalHuman && _uiSelectionController?.selectedClickable == view.clickableUnit)
            _uiSelectionController.SelectBuilding(view.clickableUnit);
        // This is the old view's factory; the new view's own was reset by its Init.
        isAlreadyBuilding = false;
    }
}
