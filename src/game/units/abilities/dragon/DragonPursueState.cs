/*
 * Hunts inside the patrol area, steering at one pursued target and attacking when something stands
 * in front. Each update sets the speed, checks that the target still lives and overlaps the area,
 * ends an attack whose time is up, looks for prey when not attacking, and then aims at the target.
 * Two searches feed it: the front area, whose find is attacked at once, and the wider choice made
 * after the target is lost. The fire itself is armed in ArmBreath when the animation spawns the
 * breath.
 */
namespace Hexhold.Units;

/// <summary>A dragon that lines up on its prey and breathes fire on whatever comes in front of it.</summary>
public sealed class DragonPursueState : PredicatedState
{
    public const int MAX_TARGETS_TO_ANALYZE = 10;

    private readonly DragonPresenter _dragon;
    private readonly DragonModel _model;
    private readonly DragonMoveInfo _info;
    private readonly OnSpawnActionDelegate _onBreathSpawned;
    private LiveToken _pursuedTarget;
    private IncrementalTimer _attackAnimationTimer;
    private IncrementalTimer _frontAreaSearchTimer;
    private float _lastValidTargetTime;
    private bool _isAttacking;

    public DragonPursueState(DragonPresenter dragon, DragonModel model)
    {
        _dragon = dragon;
        _model = model;
        _info = dragon._dragonMoveInfo;
        // Kept in a field so that attacks share one delegate instead of allocating a new one each
        // time.
        _onBreathSpawned = ArmBreath;
    }

    private DragonMoveAgent Agent => _dragon.moveAgent;

    public override void OnEnter()
    {
        _pursuedTarget = LiveToken.Empty;
        _frontAreaSearchTimer.Reset();
        _isAttacking = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        AdjustSpeed();
        var hasPrey =
            !_pursuedTarget.IsDead()
            && _pursuedTarget.token.OverlapEllipseArea(_info.patrolPosition, _info.patrolRadius);
        if (hasPrey)
            _lastValidTargetTime = Time.Now;
        if (_isAttacking && _attackAnimationTimer.IsTriggered(_info.attackTimeSec, deltaTime))
            EndAttack();
        if (!_isAttacking)
            hasPrey |= TryFindPrey(hasPrey, deltaTime);
        // Without prey the old destination stays, and the dragon flies on toward it.
        if (hasPrey)
            Agent.destination = _pursuedTarget.token!.position;
    }

    /// <summary>
    /// Death can cut an attack short, before EndAttack has restored the time scale.
    /// </summary>
    public override void OnExit() => _dragon._atlasAnimator.timeScale = 1;

    /// <summary>A development aid: joins the dragon to its prey.</summary>
    public void DrawTargetingGizmo()
    {
        if (_pursuedTarget.IsDead())
            return;
        var from = AASettings.LogicalSpace.LogicalToWorldPosition(_dragon.logicalPosition);
        DebugLine.Draw(from, _pursuedTarget.token.position.ToVector3(), Color.White);
    }

    // Slow and nimble on the approach, fast and wide when swinging round again.
    private void AdjustSpeed()
    {
        var alignment = Vector2.Dot(Agent.direction.Normalized, (Agent.destination - _dragon.Position.XY).Normalized);
        // With the default settings, dead ahead gives alignment 1 and away 0, so speed 0.025 and
        // angular speed 1. Abeam gives 0 and 0.5, so 0.0375 and 0.75. Right behind gives -1 and 1,
        // so 0.05 and 0.5.
        var away = Maths.InverseLerp(1, -1, alignment);
        Agent.speed = Maths.Lerp(_info.minSpeed, _info.maxSpeed, away);
        Agent.angularSpeed = Maths.Lerp(_info.maxAngularSpeed, _info.minAngularSpeed, away);
    }

    private bool TryFindPrey(bool hasPrey, float deltaTime)
    {
        ICombatUnitPresenter? prey = null;
        // On a tick when this timer fires, only the front is searched; the wider choice waits for
        // a tick in between.
        if (_frontAreaSearchTimer.IsResetOrTriggered(_info.frontAreaSearchInterval, deltaTime))
        {
            prey = _dragon.GetTargetInFrontArea();
            if (prey is not null)
                StartAttack();
        }
        else if (!hasPrey && Time.Now - _lastValidTargetTime >= _info.pursuedTargetSearchInterval)
        {
            prey = ChooseTarget();
        }

        if (prey is not null)
            _pursuedTarget = new LiveToken(prey);
        return prey is not null;
    }

    /// <summary>Of a sample of the targets, the one straightest ahead that leaves room for a dive.</summary>
    private ICombatUnitPresenter? ChooseTarget()
    {
        var targets = _dragon.GetTargetsInPatrolArea();
        var isSampling = targets.Count > MAX_TARGETS_TO_ANALYZE;
        var heading = Agent.direction.Normalized;
        ICombatUnitPresenter? best = null;
        var bestScore = float.NegativeInfinity;
        // Scores ten targets at most, which bounds the cost in a crowded area; an empty list skips
        // the loop and gives null.
        for (var last = Math.Min(targets.Count, MAX_TARGETS_TO_ANALYZE) - 1; last >= 0; last--)
        {
            var index = isSampling ? Rng.Range(0, last) : last;
            var target = targets[index];
            if (isSampling)
                targets.RemoveAt(index);

            var offset = target.token.position - _dragon.Position.XY;
            // The first one scored is taken at any distance, so that prey is still found when all
            // of it is near; later ones closer than minDistanceToAttack are passed over.
            if (best is not null && offset.Length() < _info.minDistanceToAttack)
                continue;
            var score = Vector2.Dot(offset.Normalized, heading);
            if (score > bestScore)
                (best, bestScore) = (target, score);
        }
        return best;
    }

    private void StartAttack()
    {
        _attackAnimationTimer.Reset();
        _isAttacking = true;
        var animator = _dragon._atlasAnimator;
        // An attack time of 2 gives a scale of 0.5, so the animation stretches along with the
        // timer in OnUpdate.
        animator.timeScale = 1 / _info.attackTimeSec;
        animator.SetOnSpawnAction(_onBreathSpawned);
        animator.PlayAttackOnce();
    }

    private void EndAttack()
    {
        _isAttacking = false;
        _dragon._atlasAnimator.timeScale = 1;
        // A reset timer answers on its next query, so the front is searched again in this same
        // update.
        _frontAreaSearchTimer.Reset();
    }

    private void ArmBreath(AASpawnedObject breath)
    {
        // Spawned objects without a repeater have no fire to arm and are left alone.
        if (breath.Get<AoeImpactorRepeater>() is not { } fire)
            return;

        var burn = _dragon._dragonDamageInfo;
        fire.Init(
            _dragon,
            _dragon._targetUnitMask,
            _dragon.targetPlayerMask,
            _model.damage,
            burn.splitDamageBetweenTargets,
            burn.damageInitialDelay
        );
        fire.SetRepeat(burn.damageRepeatCount, burn.damageRepeatDelay);
        fire.Radius = burn.damageAreaRadius;
    }
}
