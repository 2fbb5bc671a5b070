/*
 * Runs the life of one pooled squad, from Create through march and battle to its return to the
 * pool. Create fills the fields, Init ties model, token, figure and move agent together, and
 * SetDestination sets a goal and starts the march. When the model is emptied, Kill takes the squad
 * out of battle and starts its fall; the update ends that with DestroySquad. Subscriptions of one
 * life gather in compositeDisposable, which LeaveBattle clears. A null _model means that the squad
 * no longer fights.
 */
namespace Hexhold.Units;

/// <summary>Warriors on the march: they walk to a goal, fight what they meet and enter the building there.</summary>
public sealed partial class SquadPresenter : CombatUnitPresenter<SquadModel>
{
    private const float SoulAltitude = 0.5f;

    internal float _arriveDistance = 1;
    internal SceneObject _pivotUI = null!;
    internal SquadMoveAgent _squadMoveAgent = null!;
    internal NavigationHelper _navigationHelper = null!;
    internal Template<SquadUIController>? _squadUITemplate;

    private readonly CompositeDisposable compositeDisposable = [];

    // Made once for the pooled object, as squads come and go by the hundred.
    private readonly Action _onWarriorDead;
    private readonly Action<SquadModel> _onEmptied;
    private readonly Action<Nothing> _kill;

    private SquadModel? _model;
    /// <summary>
    /// A moment on the Time.Now clock, not a duration; null unless the squad is falling.
    /// </summary>
    private float? _fallEndTime;
    private PlayerController _controller = null!;
    private PoolRepository _poolRepository = null!;
    private SquadUIController? _squadUIController;

    public SquadPresenter()
    {
        _onWarriorDead = OnWarriorDead;
        _kill = _ => Kill();

        // Death waits for the end of the frame. The stream would repeat each frame, but Kill calls
        // LeaveBattle, which clears this subscription with the others.
        _onEmptied = _ => compositeDisposable.Add(Streams.EveryEndOfFrame.Subscribe(_kill));
        _targetFilter = TargetFilter;
    }

    /// <summary>Null once the squad has fallen or entered a building.</summary>
    public override SquadModel? concreteModel => _model;
    public override PlayerController controller => _controller;
    public override float logicalAltitude => squadUnit.logicalAltitude;
    public SquadMoveAgent moveAgent => _squadMoveAgent;
    public float arriveDistance => _arriveDistance;
    public DamageManager damageManager { get; private set; } = null!;
    public BattleState battleState { get; private set; } = null!;
    public UnitPresenter squadUnit { get; private set; } = null!;

    /// <summary>The building it came out of; null for mercenaries, pocket squads and waves.</summary>
    public BuildingPresenterProxy? originBuildingProxy { get; private set; }
    public BuildingPresenterProxy? destinationBuildingProxy => _squadMoveAgent.destinationBuilding;

    /// <summary>Puts a squad on the field, idle until it is given a destination.</summary>
    public static SquadPresenter Create(
        DamageManager damageManager,
        SquadModel squadModel,
        PoolRepository poolRepository,
        PlayerController controller,
        Vector2 position,
        BattleState battleState,
        BuildingPresenterProxy? originBuilding = null
    )
    {
        var squad = poolRepository.squadsPool.Pop<SquadPresenter>(position.ToVector3());
        squad._model = squadModel;
        squad._controller = controller;
        squad._poolRepository = poolRepository;
        squad.damageManager = damageManager;
        squad.originBuildingProxy = originBuilding;
        squad.battleState = battleState;
        squad._squadMoveAgent.ForceSetPosition(position);
        // Needs the fields above: the figure reads the controller and damage manager, the move
        // agent the battle state. The squad is registered on the field only when this is done.
        squad.Init(squadModel, poolRepository.GetUnitPool(squadModel.warriorType));
        battleState.RegisterSquadOnField(squad);
        BattleEvents.MapAddUnit.Send(squad.Object.GetOrAdd<Obj>());
        return squad;
    }

    public void SetDestination(ClickableUnit target)
    {
        // The goal goes in before the Move symbol is sent, so that the march does not begin with
        // an old one.
        _squadMoveAgent.InitMoveToTarget(target);
        StartSquadMove();
    }

    public void SetDestination(Vector2 position)
    {
        _squadMoveAgent.InitMoveToPosition(position);
        StartSquadMove();
    }

    /// <summary>Only an idle squad can be started.</summary>
    public void StartSquadMove()
    {
        _squadUIController?.Object.SetActive(true);
        Send(SquadStateSymbol.Move);
    }

    public void PlayGetOutOfBuilding() => squadUnit.PlayGetOutOfBuilding();

    public void Idle(bool preserveAltitude = false) => squadUnit.Idle(preserveAltitude);

    /// <summary>Drops the warriors from the sky once subscribed to; null for a kind that cannot be dropped.</summary>
    public Observable<Nothing>? Fall() => squadUnit.Fall();

    /// <summary>Hides the squad, drops it after a delay and sends it off; the stream tells of the landing.</summary>
    public Observable<Nothing> DropAfter(float delay, Vector2 destination)
    {
        // The pooled object may die and be reused during the delay. Comparing the model tells
        // whether this is still the squad that was to be dropped.
        var dropped = _model;
        Object.SetActive(false);
        return Streams.Timer(delay).SelectMany(_ => Appear()).Do(_ => March());

        Observable<Nothing> Appear()
        {
            // The stream still gives its one value here, so a subscriber is not left waiting for a
            // squad that is gone.
            if (_model != dropped)
                return Observable.ReturnUnit();
            Object.SetActive(true);
            Idle(preserveAltitude: true);
            // A kind that cannot be dropped counts as landed at once.
            return Fall() ?? Observable.ReturnUnit();
        }

        void March()
        {
            // Checked again, as the squad can also be lost during the fall itself.
            if (_model == dropped)
                SetDestination(destination);
        }
    }

    /// <summary>Lets the last warrior fall, then leaves the field.</summary>
    public void Kill()
    {
        // Must run while _model is still set, because it unsubscribes from the model's Emptied
        // event.
        LeaveBattle();
        _squadMoveAgent.speed = 0;
        _squadMoveAgent.ClearAllTasks();

        // The next rank steps over the fallen.
        _squadMoveAgent.navMeshAgent.quality = 0;
        _model?.Dispose();
        _model = null;
        // With a death animation of 1.2 seconds begun at 10, the squad is destroyed in the frame
        // nearest to 11.2.
        _fallEndTime = Time.Now + squadUnit.Kill();
    }

    /// <summary>
    /// Ends a fall, or takes away a living squad. The model is dropped but not disposed, since a
    /// building may own it by now; Kill disposes of it when the squad dies.
    /// </summary>
    public void DestroySquad()
    {
        // After Kill this runs a second time; model and machine are null by then, so their steps
        // are skipped.
        LeaveBattle();
        _model = null;
        _fallEndTime = null;
        _poolRepository.squadsPool.ReturnBackInNextFixedStep(this);
        _squadMoveAgent.ForceSetPosition(Position.XY);
        Object.SetActive(false);
        squadUnit.Dispose();
        _squadMoveAgent.Dispose();
    }

    protected override void OnCreate()
    {
        if (_squadUITemplate is not null)
            _squadUIController = SquadUIController.CreateHidden(_squadUITemplate);
        Object.Name += Id;
        // Subscribed once per pooled object. InitStateMachine enables it for each life.
        _updateStateMachine = BattleManager.updater.PassiveSubscribe(UpdateRank.SquadStateMachine, UpdateStateMachine);
    }

    protected override void OnDestroy()
    {
        compositeDisposable.Dispose();
        _updateStateMachine.Destroy();
        _squadUIController.OrNull()?.Object.Destroy();
    }

    private void Init(SquadModel squadModel, SceneObjectPool unitPool)
    {
        // The token is registered in the first life only and reset for each later one.
        token ??= BattleManager.units.Register(this);
        ResetToken(squadModel, squadModel.bodyRadius);
        token.SetFogOfWarRadius(squadModel.fowSightRadius, squadModel.fowRevealRadius);
        _squadMoveAgent.navMeshAgent.radius = token.radius;
        // Undoes the zero that Kill sets, or a reused squad would be stepped over like the fallen.
        _squadMoveAgent.navMeshAgent.quality = NavMeshAgent2D.BestQuality;

        Get<DamageUIController>()?.Init(this, _poolRepository, compositeDisposable);
        _squadUIController?.Init(
            _pivotUI,
            squadModel.warriorsCount,
            squadModel.lastWarriorArmor,
            squadModel.armorPerWarrior,
            _controller.playerColor,
            compositeDisposable
        );
        _squadMoveAgent.Init(
            this,
            battleState,
            _navigationHelper,
            _controller,
            compositeDisposable,
            squadModel.warriorType
        );
        // Comes after the token is reset, as the figure is placed at the token's position, and
        // before InitEnemyIdentifier, which reads the figure's target filter.
        squadUnit = UnitPresenter.Create(this, squadModel, unitPool, Position);
        squadUnit.Object.SetParent(Object);
        InitEnemyIdentifier(squadModel);

        squadModel.onWarriorDead += _onWarriorDead;
        squadModel.Emptied += _onEmptied;
        // A model may arrive already dead; the handler is then called by hand, and the squad falls
        // at the end of the frame.
        if (squadModel.isDead.Value)
            _onEmptied(squadModel);
        InitStateMachine();
    }

    // A squad that enters a building hands its model over, and must not hear what becomes of it there.
    private void LeaveBattle()
    {
        _model?.Emptied -= _onEmptied;
        squadStateMachine?.ForceClose();
        squadStateMachine = null;
        token.isRevealedForHuman = false;
        // Clear, unlike Dispose, leaves the collection usable for the next life.
        compositeDisposable.Clear();
        _squadUIController?.Object.SetActive(false);
        battleState.UnRegisterSquadOnField(this);
    }

    private void OnWarriorDead()
    {
        var pool = _poolRepository.deadSoulPool;
        // One soul rises for each report of a dead warrior, and it is set up before the event
        // passes it on.
        var soul = pool.Pop<DeadSoul>(Position);
        soul.Init(token.position.ToVector3(SoulAltitude), pool, _controller.playerColor);
        BattleEvents.OnUnitDead.Send(this, soul);
    }
}
