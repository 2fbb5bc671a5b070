/*
 * Presents a building for as long as it keeps its type, while the proxy behind it outlives the
 * view and holds its position, sorting order, ID and token. Init starts each use: it stores the
 * services, attaches the proxy, fills the token, sets up the neighbouring components, applies the
 * owner and resumes an unfinished order. Dispose ends the use by dropping the model's
 * subscriptions and the order, and OnDisable leaves the battle events. Capture, sending and
 * drawing all work on the _model, _controller and settings kept here.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

/// <summary>The pooled view and behaviour of a building for its current type; see <see cref="BuildingPresenterProxy"/>.</summary>
public sealed partial class BuildingPresenterImplementation : CombatUnitPresenter<BuildingModel>, IBuildingPresenter
{
    public const float ARRIVAL_COLLIDER_BOUNDS_EXPAND = 1;

    internal BuildingSettings? _settings;
    internal BuildType _buildingType;
    internal AIBuildingReactionArea _aiReactionArea = null!;
    internal PolygonCollider2D _enterCollider = null!;
    internal Collider2D _arrivalCollider = null!;
    internal NavMeshObstacle2D? _walls;
    internal SceneObject _enterPivot = null!;
    internal SceneObject _buffFXPivot = null!;
    internal BuildingBehaviour? buildingBehaviour;
    internal bool _forbidToDefendAnotherBuildings;
    internal bool _forbidToDefendThisBuilding;

    private readonly CompositeDisposable _compositeDisposable = [];
    private DamageManager _damageManager = null!;
    private PoolRepository _poolRepository = null!;
    private IBattleEventListener _battleEventListener = null!;
    private BuildingModel _model = null!;
    private PlayerController _controller = null!;
    private BattleState _battleState = null!;
    /// <summary>
    /// Looked up anew at each Init; while it is null, a change of owner plays the capture effect.
    /// </summary>
    private DestroyBuildingOnPlayerChange? _destroyBuildingOnPlayerChange;
    private BuildingFactory? _factory;
    private BuildingPresenterProxy _parentProxy = null!;

    public BuildingPresenterProxy parentProxy => _parentProxy;
    public override BuildingModel concreteModel => _model;
    public override PlayerController controller => _controller;
    public ObservableValue<int> warriorsAmount => _model.warriorsAmount;
    public BuildType buildingType => _buildingType;
    public BuildingBehaviour? behaviour => buildingBehaviour;
    public BuildingSettings settings => _settings ??= new();
    public ClickableUnit clickableUnit => _parentProxy.clickableUnit;
    public Collider2D enterCollider => _enterCollider;
    public Collider2D arrivalCollider => _arrivalCollider;
    /// <summary>
    /// Measured in InitVariables, so it is empty before the first Init.
    /// </summary>
    public Bounds arrivalColliderBounds { get; private set; }
    public Vector2 enterPoint => _enterPivot.Position.XY;
    public MarkedObject? markedObject => _parentProxy?.markedObject;
    public Vector2 selectionPosition => selectionImage.Position.XY;
    public AIBuildingReactionArea aiReactionArea => _aiReactionArea;
    public SceneObject buffFXPivot => _buffFXPivot;
    public bool forbidToDefendAnotherBuildings => _forbidToDefendAnotherBuildings;
    public bool forbidToDefendThisBuilding => _forbidToDefendThisBuilding;
    /// <summary>
    /// Reads 0 until Init has given the view a proxy.
    /// </summary>
    public override uint liveID => _parentProxy?.liveID ?? 0;
    public override float logicalAltitude => _parentProxy.logicalAltitude;
    public override float logicalRadius => _parentProxy.logicalRadius;

    public override int sortingOrder
    {
        get => _parentProxy.sortingOrder;
        set => _parentProxy.sortingOrder = value;
    }

    /// <summary>
    /// Kept in the proxy, so a rebuilt site stays where the old view stood.
    /// </summary>
    public override Vector3 logicalPosition
    {
        get => _parentProxy.logicalPosition;
        set => _parentProxy.logicalPosition = value;
    }

    /// <summary>Starts a use of this view: a site's first without a proxy, or a rebuild with the old view's order.</summary>
    public void Init(
        BuildingPresenterProxy? parentProxy,
        BuildingModel model,
        PoolRepository poolRepository,
        PlayerController playerController,
        PlayerControllersRepository playerControllersRepository,
        IBattleEventListener battleEventListener,
        BattleState battleState,
        UISelectionArrowController? uiSelectionController,
        CreateSquadsTask oldTask = default,
        Player oldPlayer = Player.None,
        BuildingSettings? buildingSettings = null
    )
    {
        _damageManager = BattleManager.instance!.damageManager;
        _poolRepository = poolRepository;
        _model = model;
        _battleEventListener = battleEventListener;
        _controller = playerController;
        _battleState = battleState;
        // A rebuild brings its own settings. Without any, the view keeps those it has, and the
        // settings property makes defaults if there are none.
        _settings = buildingSettings ?? _settings;
        // A rebuild hands over the old view's proxy, so whoever holds the proxy keeps a valid
        // reference when the type changes.
        _parentProxy = parentProxy ?? BuildingPresenterProxy.CreateParentProxy(this, battleState, battleEventListener);
        _parentProxy.SetImplementation(this);

        _walls?.Place();
        // The order of these calls matters: SetOwner writes to the token that InitToken sets, and
        // uses the reaction area and HUD that InitVariables prepares.
        InitToken(_parentProxy.token);
        InitVariables(playerControllersRepository, uiSelectionController);
        SetOwner(playerController);
        // PopSquads refuses when oldPlayer is not the new owner, so an order outlives the rebuild
        // only under the same player.
        if (oldTask.isValid)
            PopSquads(oldTask.sourcePosition, oldTask.targetPosition, oldPlayer, oldTask.target);

        // Keep this after InitVariables, whose listeners have to hear of a death first. Skip(1)
        // passes over the first value reported, and Where ignores a return to life.
        model
            .isDead.Skip(1)
            .Where(dead => dead)
            .Subscribe(_ => FallTo(playerControllersRepository.GetPlayerController(Player.Neutral)))
            .AddTo(_compositeDisposable);
        // These subscriptions are not in _compositeDisposable, so Dispose does not end them;
        // OnDisable has to, or a view resting in its pool would go on reacting.
        BattleEvents.OnBattleStart.Subscribe(EnableGoalIndicator);
        BattleEvents.BattlePocketSquadBeginDrag.Subscribe(ShowGoalIndicator);
        BattleEvents.BattlePocketSquadEndDrag.Subscribe(HideGoalIndicator);
    }

    public override bool IsEnemy(ICombatUnitPresenter? target, bool checkIsDead = true) =>
        _parentProxy.IsEnemy(target, checkIsDead);

    public override bool IsAlly(ICombatUnitPresenter? target, bool checkIsDead = true) =>
        _parentProxy.IsAlly(target, checkIsDead);

    /// <summary>
    /// False when the view's object carries no BuildingFactory, and before the first Init, which
    /// looks it up.
    /// </summary>
    public bool TryGetFactory([NotNullWhen(true)] out BuildingFactory? factory) => (factory = _factory) is not null;

    public void Dispose()
    {
        // Clear rather than Dispose, because the next Init of this pooled view adds to the same
        // collection.
        _compositeDisposable.Clear();
        // OnDestroy also comes here, and a view that was never initialised has no model.
        _model?.Dispose();
        ResetCreateSquadsAsync();
    }

    protected override void OnCreate()
    {
        selectionImage.Object.SetActive(true);
        // Subscribed once for the life of the view; PopSquads switches it on and
        // ResetCreateSquadsAsync switches it off.
        _updateCreateSquadsAsync = BattleManager.updater.PassiveSubscribe(
            UpdateRank.BuildingCreateUnit,
            UpdateCreateSquadsAsync
        );
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BattleEvents.OnBattleStart.Unsubscribe(EnableGoalIndicator);
        BattleEvents.BattlePocketSquadBeginDrag.Unsubscribe(ShowGoalIndicator);
        BattleEvents.BattlePocketSquadEndDrag.Unsubscribe(HideGoalIndicator);
    }

    protected override void OnDestroy()
    {
        // Dispose still switches the sending update off, so its token must be destroyed
        // afterwards.
        Dispose();
        _updateCreateSquadsAsync.Destroy();
    }

    private void InitToken(CombatUnitToken proxyToken)
    {
        // The token belongs to the proxy and carries over from the former view, so its radius and
        // sight are replaced with this model's.
        _model.combatUnitToken = token = proxyToken;
        // Drops the former view's Buffable; this view's own puts itself in during an update, once
        // the unit has a token.
        token.SetBuffable(null);
        token.radius = _model.bodyRadius;
        token.SetFogOfWarRadius(_model.fowSightRadius, _model.fowRevealRadius);
    }

    private void InitVariables(
        PlayerControllersRepository playerControllersRepository,
        UISelectionArrowController? uiSelectionController
    )
    {
        var bounds = _arrivalCollider.Bounds;
        // Grows the size by 1 on each axis around the same centre, which is 0.5 on each side: 3 by
        // 3 becomes 4 by 4.
        arrivalColliderBounds = new Bounds(bounds.Center, bounds.Size + new Vector3(ARRIVAL_COLLIDER_BOUNDS_EXPAND));
        // Adds the garrison that the settings ask for. In a rebuild the old building's warriors
        // come on top, when BuildingFactory moves them after Init.
        foreach (var type in SquadModel.warriorsTypes)
            _model.IncreaseSquadUnits(type, settings.GetSquadWarriorsAmount(type));
        // The first value reported is the owner the model already has, which is no capture.
        _model.owner.Skip(1).Subscribe(PlayCaptureFX).AddTo(_compositeDisposable);

        buildingBehaviour?.Init(_parentProxy, _model, _poolRepository, _damageManager, _battleState);
        // The components fetched here with a null check are optional, so a view may lack them; the
        // reaction area is required.
        _factory = Get<BuildingFactory>();
        _factory?.Init(
            _damageManager,
            playerControllersRepository,
            _battleEventListener,
            _poolRepository,
            _battleState,
            uiSelectionController
        );

        // This must hear of a death before the building turns neutral, to leave the ruin with its owner.
        _destroyBuildingOnPlayerChange = Get<DestroyBuildingOnPlayerChange>();
        _destroyBuildingOnPlayerChange?.Init(_model, _poolRepository, _compositeDisposable, _battleEventListener);

        Get<DamageUIController>()?.Init(_parentProxy, _poolRepository, _compositeDisposable);
        GetInChildren<AreaBuffEmitter>()?.Init(_parentProxy);
        _aiReactionArea.Init(_parentProxy, _damageManager);
        CreateHUDIfNeeded();
        // Repeated at each use, because a HUD kept from an earlier use must be set up for the
        // present model and owner.
        _hud?.Init(this);
    }
}
