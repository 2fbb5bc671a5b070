/*
 * Decides at each update where the hero walks. UpdateController lets death, immobility, a player's
 * order, a pending path search and a guard pause each end the update early, and only then checks
 * the target and looks for another. Search asks three finders in order of rank, each on its own
 * timer, and new targets are set through Pursue. Choosing among several distant enemies is
 * asynchronous, and _isAsyncFinding holds back further choices until it ends.
 */
namespace Hexhold.Units;

/// <summary>Walks the hero to what matters most: enemies at hand, attackers of own buildings, the nearest foe.</summary>
public sealed partial class HeroCharacterController : Component, IDependencyReceiver<BattleState>
{
    public const float FIND_LOCAL_TARGET_INTERVAL = 0.2f;
    public const float FIND_BUILDING_OFFENCER_INTERVAL = 0.7f;
    public const float FIND_ENEMY_BUILDING_OR_BOSS_INTERVAL = 1;
    public const float BUILDING_OFFENCE_DURATION = 1;

    internal HeroPresenter _presenter = null!;
    internal NavigationHelper _helper = null!;
    internal CombatUnitIdentifier _targetIdentifier = null!;

    internal float _spawnAnimationTime = 1.5f;

    private readonly List<ICombatUnitPresenter> _tempOffencers = new(32);
    /// <summary>
    /// Scratch list that a finder clears and fills for PursueNearestEnemy. The asynchronous search
    /// receives it too, and no finder touches it while that search is pending.
    /// </summary>
    private readonly List<CombatUnitPresenter> _tempEnemies = new(32);
    private BattleState _battleState = null!;
    private State _state;
    private bool _isAsyncFinding;
    private IDisposable? _asyncSearch;
    private bool _isSpawn;
    private float _immobilizeDuration;
    private ICombatUnitPresenter? _target;
    /// <summary>
    /// Tells the life that was chosen from a later life of the same pooled unit.
    /// </summary>
    private uint _targetLiveID;
    private UpdateToken _update = null!;
    private IncrementalTimer _timerFindLocalTarget = new(FIND_LOCAL_TARGET_INTERVAL);
    private IncrementalTimer _timerFindBuildingOffencer = new(FIND_BUILDING_OFFENCER_INTERVAL);
    private IncrementalTimer _timerFindEnemyBuildingOrBoss = new(FIND_ENEMY_BUILDING_OR_BOSS_INTERVAL);

    public enum State
    {
        NoTargets,
        MovingToLocalTarget,
        MovingToEnemyBuildingOrBoss,
        MovingToBuildingOffencer,
    }

    public CharacterMoveAgent moveAgent => field ??= Object.Require<CharacterMoveAgent>();

    private Vector2 HeroPosition => _presenter.token.position;
    /// <summary>
    /// The side is checked again each time because a building can be captured while the hero is on
    /// its way.
    /// </summary>
    private bool HasLivingTarget => _target.IsTargetAlive(_targetLiveID) && _presenter.IsEnemy(_target);

    public void Inject(BattleState battleState) => _battleState = battleState;

    public void ImmobilizeForSeconds(float duration)
    {
        // Replaces the time left instead of adding to it: 2 seconds given while 5 remain leaves 2.
        _immobilizeDuration = duration;
        moveAgent.Stop();
    }

    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.HeroCharacterController, UpdateController);

    protected override void OnEnable()
    {
        // A new life begins immobile for the length of its spawn animation.
        _immobilizeDuration = _spawnAnimationTime;
        _isSpawn = true;
        _update.enabled = true;

        // The last life may have ended in the middle of a search.
        _asyncSearch?.Dispose();
        _isAsyncFinding = false;
        _target = null;
        _state = State.NoTargets;
        ForgetOrder();
        PrepareSearches();
    }

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    private void UpdateController(UpdateToken update)
    {
        if (_presenter.concreteModel.isDead.Value)
            return;

        // The hero's attack strategy refuses to strike while the token is disabled. As this comes
        // before the countdown, the update that uses up the last of the time still disables it,
        // and the next one enables it.
        _presenter.token.enabled = _immobilizeDuration <= 0;
        if (_immobilizeDuration > 0)
        {
            _target = null;
            _immobilizeDuration -= update.deltaTime;
            return;
        }
        if (_isSpawn)
        {
            _isSpawn = false;
            _presenter.atlasAnimator.PlayIdle();
        }
        if (hasOrder)
        {
            FollowOrder(update.deltaTime);
            return;
        }
        _guardSecondsLeft -= update.deltaTime;
        // The walk already under way goes on meanwhile; only new choices wait.
        if (_isAsyncFinding || _guardSecondsLeft > 0)
            return;

        if (!HasLivingTarget)
            LoseTarget();
        // A target found close by is kept until it dies or stops being an enemy; only a hero with
        // a distant target or none keeps searching.
        if (_state != State.MovingToLocalTarget)
            Search(update.deltaTime);
        if (_target is not null)
            moveAgent.MoveTo(_target.token.transform);
    }

    private void Search(float deltaTime)
    {
        // A finder that succeeds ends the search, and the timers below it are then not advanced in
        // this update.
        if (_timerFindLocalTarget.IsTriggered(deltaTime) && FindLocalTarget())
            return;
        if (_timerFindBuildingOffencer.IsTriggered(deltaTime) && FindBuildingOffencer())
            return;
        if (_timerFindEnemyBuildingOrBoss.IsTriggered(deltaTime))
            FindEnemyBuildingOrBoss();
    }

    private bool FindLocalTarget()
    {
        if (_targetIdentifier.targets.NearestTo(HeroPosition) is not { } nearest)
            return false;
        // Only a strictly nearer unit takes over. If the nearest is already the target, the
        // distances are equal, and the finders of lower rank still get their turn.
        if (_target is not null && SquaredDistanceTo(nearest) >= SquaredDistanceTo(_target))
            return false;

        Pursue(nearest, State.MovingToLocalTarget);
        return true;
    }

    private bool FindBuildingOffencer()
    {
        _tempEnemies.Clear();
        foreach (var building in _battleState.Buildings)
        {
            var memory = building.concreteModel.offencersRingBuffer;
            if (building.controller != _presenter.controller || !memory.HasOffencers(BUILDING_OFFENCE_DURATION))
                continue;

            memory.GetAliveOffencers(BUILDING_OFFENCE_DURATION, _tempOffencers);
            // Each building adds at most one offender, the nearest in a straight line; the length
            // of the way is compared only afterwards.
            if (_tempOffencers.NearestTo(HeroPosition) is CombatUnitPresenter offencer)
                _tempEnemies.Add(offencer);
        }
        return PursueNearestEnemy(State.MovingToBuildingOffencer);
    }

    private void FindEnemyBuildingOrBoss()
    {
        var isInFog = BattleManager.instance!.IsPlayerInFogOfWar(_presenter.controller.player);
        _tempEnemies.Clear();
        foreach (var clickable in _battleState.ClickableUnits)
        {
            // Hidden units are passed over only if the hero's player is subject to the fog.
            var isUnseen = isInFog && clickable.unit.token.visibilityForHuman == FogOfWarGrid.Visibility.Hidden;
            if (!isUnseen && _presenter.IsEnemy(clickable.unit) && clickable.unit is CombatUnitPresenter enemy)
                _tempEnemies.Add(enemy);
        }
        PursueNearestEnemy(State.MovingToEnemyBuildingOrBoss);
    }

    /// <summary>Goes for the collected enemy with the shortest way to it; false when none was collected.</summary>
    private bool PursueNearestEnemy(State state)
    {
        if (_tempEnemies.Count == 0)
            return false;

        // The present target competes as well, so the hero turns away from it only for a shorter
        // way.
        if (_target is CombatUnitPresenter current && !_tempEnemies.Contains(current))
            _tempEnemies.Add(current);
        // A single candidate needs no path search.
        if (_tempEnemies is [var only])
        {
            Pursue(only, state);
            return true;
        }

        // Must be set before Subscribe: a search that ends at once clears the flag inside that
        // call, and setting it afterwards would block the hero's choices for good.
        _isAsyncFinding = true;
        _helper.Init();
        _asyncSearch = _helper
            .FindNearestObjectFromPoint(HeroPosition, _tempEnemies)
            .Subscribe(nearest => Pursue(nearest, state), _ => _isAsyncFinding = false);
        // Also true when the search has only begun, which keeps the finders of lower rank from
        // starting another.
        return true;
    }

    private void Pursue(ICombatUnitPresenter target, State state)
    {
        // Finding the same unit again leaves the state and the timers as they are.
        if (target == _target)
            return;

        _target = target;
        _targetLiveID = target.liveID;
        _state = state;
        // The search that found the target keeps its timer's course; the other two are reset.
        if (state != State.MovingToLocalTarget)
            _timerFindLocalTarget.Reset();
        if (state != State.MovingToBuildingOffencer)
            _timerFindBuildingOffencer.Reset();
        if (state != State.MovingToEnemyBuildingOrBoss)
            _timerFindEnemyBuildingOrBoss.Reset();
    }

    private void LoseTarget()
    {
        // This method runs at each update without a target, so preparing the timers outside this
        // check would defeat their intervals. After a real loss, the searches are made ready at
        // once.
        if (_target is not null)
        {
            PrepareSearches();
            // A fallen unit's object goes on to its pool and its next life; the hero must not follow it there.
            moveAgent.MoveTo(moveAgent.destination);
        }
        _target = null;
        _state = State.NoTargets;
    }

    private void PrepareSearches()
    {
        _timerFindLocalTarget.PrepareToTrigger();
        _timerFindBuildingOffencer.PrepareToTrigger();
        _timerFindEnemyBuildingOrBoss.PrepareToTrigger();
    }

    private float SquaredDistanceTo(ICombatUnitPresenter unit) =>
        Vector2.DistanceSquared(HeroPosition, unit.token.position);
}
