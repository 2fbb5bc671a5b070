/*
 * Carries a dragon through one flight, from the pool and back to it. Create fills the fields and
 * calls Init, which resets the token, timers, label and search filter, builds a fresh state
 * machine and enables the tick last, when all of that is ready. UpdateState then counts the flight
 * time, zeroes the armour when that is up, and updates the current state. The patrol and pursue
 * states use the search methods here to find prey, and the dead state calls OnLeaving on entry and
 * DestroyDragon on arrival.
 */
namespace Hexhold.Units;

/// <summary>The dragon: flies in, circles a point, burns the enemies there and leaves when beaten or out of time.</summary>
public sealed class DragonPresenter : CombatUnitPresenter<DragonModel>
{
    public const float X_OFFSET_START_POINT = 25;
    private const float BodyRadius = 2;

    internal DragonMoveInfo _dragonMoveInfo = new();
    internal DragonDamageInfo _dragonDamageInfo = new();
    internal EllipseArea? _targetingAreaGizmo;
    internal AtlasAnimator _atlasAnimator = null!;
    internal Template<SquadUIController> _squadUiController = null!;
    internal SceneObject _pivotUI = null!;
    internal AudioClip[] _appearSounds = [];
    internal AudioClip[] _disappearSounds = [];
    internal AudioClip[] _screamSounds = [];
    internal CombatUnitMask _targetUnitMask = ~CombatUnitMask.Dragon;

    /// <summary>
    /// One identifier serves both the patrol search and the front search; the radius of 0 only
    /// holds until Search sets it.
    /// </summary>
    private readonly TargetIndentifier<ICombatUnitPresenter> _targetIndentifier = new(searchRadius: 0);
    private readonly CompositeDisposable _subscriptions = [];
    private PoolRepository _poolRepository = null!;
    private DragonModel? _model;
    private PlayerController _controller = null!;
    private PredicatedStateMachine _stateMachine = null!;
    private float _screamElapsedTimeSec;
    private float _timeElapsedSec;
    private float _screamTimeSec;
    private Action? _abilityAreaDestroyCallback;
    private SquadUIController? _squadController;
    private UpdateToken _update = null!;

    public override PlayerController controller => _controller;
    public override DragonModel? concreteModel => _model;
    public override float logicalAltitude => _atlasAnimator.logicalAltitude;
    public override Vector3 logicalPosition => token.position.ToVector3(logicalAltitude);
    public DragonMoveAgent moveAgent { get; private set; } = null!;
    /// <summary>
    /// Everyone outside the dragon's own mask, so neutral units can be targets too.
    /// </summary>
    public PlayerMask targetPlayerMask => ~token.playerMask_READONLY;

    public static DragonPresenter Create(
        DragonModel model,
        PlayerController controller,
        Vector2 patrolPosition,
        PoolRepository poolRepository,
        Action? abilityAreaDestroyCallback
    )
    {
        // The dragon enters from the side its patrol point lies on: an X of -3 starts it at -25,
        // an X of 0 or more at 25.
        var start = new Vector3(patrolPosition.X < 0 ? -X_OFFSET_START_POINT : X_OFFSET_START_POINT, 0, 0);
        var dragon = poolRepository.dragonPool.Pop<DragonPresenter>(start);
        dragon._model = model;
        dragon._controller = controller;
        dragon._dragonMoveInfo.patrolPosition = patrolPosition;
        dragon._abilityAreaDestroyCallback = abilityAreaDestroyCallback;
        dragon._poolRepository = poolRepository;
        // Init reads the controller, patrol position and pool, so they have to be in place by now.
        dragon.Init(model);
        return dragon;
    }

    public List<ICombatUnitPresenter> GetTargetsInPatrolArea() =>
        Search(_dragonMoveInfo.patrolPosition, _dragonMoveInfo.patrolRadius, limit: 0);

    /// <summary>What the breath would hit now, as long as that lies in the patrol area.</summary>
    public ICombatUnitPresenter? GetTargetInFrontArea()
    {
        // With an offset of 3, a dragon at (0, 0) flying along +x looks at (3, 0).
        var front = Position.XY + moveAgent.direction.Normalized * _dragonMoveInfo.frontAreaOffset;
        return
            IsPositionInPatrolArea(front)
            && Search(front, _dragonMoveInfo.frontAreaRadius, limit: 1) is [var target, ..]
            ? target
            : null;
    }

    public bool IsPositionInPatrolArea(Vector2 point) =>
        EllipseArea.Contains(_dragonMoveInfo.patrolPosition, _dragonMoveInfo.patrolRadius, point);

    public bool IsPursue() => GetTargetsInPatrolArea().Count > 0;

    /// <summary>
    /// The destination test matters on the rim: a unit can overlap the area while its centre, which
    /// the dragon flies to, lies outside.
    /// </summary>
    public bool IsPatrol() => !IsPositionInPatrolArea(moveAgent.destination) || !IsPursue();

    public float GenerateScreamTime() =>
        Rng.Range(_dragonMoveInfo.minScreamGenerateTimeSec, _dragonMoveInfo.maxScreamGenerateTimeSec);

    public void ShowTargetingAreaGizmo(Vector2 point, float radius)
    {
        if (_targetingAreaGizmo is null)
            return;
        _targetingAreaGizmo.Object.Position = point.ToVector3();
        _targetingAreaGizmo.Radius = radius;
        _targetingAreaGizmo.Enabled = true;
    }

    public void HideTargetingAreaGizmo() => _targetingAreaGizmo?.Enabled = false;

    public void DestroyDragon()
    {
        _model?.Dispose();
        _model = null;
        // Clear leaves the composite usable for the next flight; after Dispose it would drop new
        // subscriptions at once, so that waits for OnDestroy.
        _subscriptions.Clear();
        _update.enabled = false;
        _poolRepository.dragonPool.ReturnBack(this);
    }

    /// <summary>Gives up the patrol: the aiming area and the health label go.</summary>
    internal void OnLeaving()
    {
        _abilityAreaDestroyCallback?.Invoke();
        _squadController?.Object.SetActive(false);
        SoundManager.PlayRandomSound(SoundTypes.DeathSFX, _disappearSounds);
    }

    protected override void OnCreate()
    {
        // Registered and subscribed once per pooled object; Init renews the token and enables the
        // tick for each flight.
        token = BattleManager.units.Register(this);
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.DragonStateMachine, UpdateState);
        _atlasAnimator.Initialize();
        moveAgent = Object.Require<DragonMoveAgent>();
    }

    protected override void OnDestroy()
    {
        _subscriptions.Dispose();
        _update.Destroy();
    }

    // Empty neutral sites are not worth the fire.
    private static bool IsPrey(ICombatUnitPresenter target) =>
        target.IsValidTarget()
        && target is not BuildingPresenterProxy { token.player_READONLY: Player.Neutral, warriorsAmount.Value: < 1 };

    private void Init(DragonModel model)
    {
        ResetToken(model, BodyRadius);
        token.SetFogOfWarRadius(model.fowSightRadius, revealRadius: 0);
        _screamElapsedTimeSec = _timeElapsedSec = 0;
        _screamTimeSec = GenerateScreamTime();
        moveAgent.LookTo(_dragonMoveInfo.patrolPosition);
        _atlasAnimator.SetSide(_controller.player);
        _atlasAnimator.timeScale = 1;
        _atlasAnimator.PlayMove();
        _targetIndentifier.SetTargetFilter(IsPrey, targetPlayerMask, _targetUnitMask);

        Get<DamageUIController>()?.Init(this, _poolRepository, _subscriptions);
        // The label is made on the first flight and kept; OnLeaving only hides it.
        _squadController ??= SquadUIController.CreateHidden(_squadUiController);
        _squadController.Object.SetActive(true);
        // The first stream works as a head count: armour of 40 gives 1, armour of 0 gives 0.
        _squadController.Init(
            _pivotUI,
            model.armor.Select(armor => armor > 0 ? 1 : 0),
            model.armor,
            model.armorPerDragon,
            _controller.playerColor,
            _subscriptions
        );

        // The states hold this flight's model, so the machine cannot be reused for the next one.
        _stateMachine = BuildStateMachine(model);
        SoundManager.PlayRandomSound(SoundTypes.DeploySFX, _appearSounds);
        _update.enabled = true;
    }

    private PredicatedStateMachine BuildStateMachine(DragonModel model)
    {
        var patrol = new DragonPatrolState(this);
        var pursue = new DragonPursueState(this, model);
        var dead = new DragonDeadState(this);

        // Death comes first: prey on the rim of the area flips the other two back and forth every tick.
        patrol.AddTransition(dead, _ => model.isDead.Value);
        patrol.AddTransition(pursue, _ => IsPursue());
        pursue.AddTransition(dead, _ => model.isDead.Value);
        pursue.AddTransition(patrol, _ => IsPatrol());
        return new PredicatedStateMachine(patrol);
    }

    private List<ICombatUnitPresenter> Search(Vector2 centre, float radius, int limit)
    {
        // Radius, limit and centre are set on each call, since the other search may have changed
        // them. A limit of 0 is passed where the whole area is wanted.
        _targetIndentifier.searchRadius = radius;
        _targetIndentifier.searchLimit = limit;
        return _targetIndentifier.BindPositionTo(centre).targets;
    }

    private void UpdateState(UpdateToken update)
    {
        // Null once DestroyDragon has run, so a late tick does nothing.
        if (_model is null)
            return;

        _timeElapsedSec += update.deltaTime;
        // Running out of time is turned into a loss of armour, so that both ends reach the dead
        // state through model.isDead. The armour is held at zero and the screams stop while the
        // dragon flies off.
        if (_model.isDead.Value || _timeElapsedSec >= _model.actionTime.TotalSeconds)
            _model.armor.Value = 0;
        else
            ScreamNowAndThen(update.deltaTime);
        _stateMachine.UpdateFSM(update.deltaTime);
    }

    private void ScreamNowAndThen(float deltaTime)
    {
        _screamElapsedTimeSec += deltaTime;
        if (_screamElapsedTimeSec < _screamTimeSec)
            return;
        // The wait is drawn anew each time, between 3 and 10 seconds by default, so the screams
        // keep no rhythm.
        _screamElapsedTimeSec = 0;
        _screamTimeSec = GenerateScreamTime();
        SoundManager.PlayRandomSound(SoundTypes.Ambient, _screamSounds);
    }
}
