namespace Hexhold.Animation;

/// <summary>A shot that flies to the attack target, follows it, and reports exactly once how the flight ended.</summary>
public sealed class AASpawnedProjectile : AimedSpawnedObject
{
    /// <summary>Cells a second, when the spawner sets neither a fly time nor a speed.</summary>
    public float ProjectileSpeed = 5;

    /// <summary>How far shots scatter round the target.</summary>
    public float RandomRadius = 0.5f;
    public MoveParams ProjectileTrajectory = new();

    private Subscription? _eventTargetReached;
    private Vector3 _previousWorldPosition;
    private Vector3 _randomTargetOffset;
    private bool _isReachedTarget;
    private float _startTimeDebug;

    /// <summary>Notified on arrival, and emptied when the projectile stops.</summary>
    public Subscription eventTargetReached => _eventTargetReached ??= new();

    /// <summary>Where the flight ends as things stand.</summary>
    public Vector3 projectileEndPosition => ProjectileTrajectory.EndPosition;

    /// <summary>Replaces the completion callback of a projectile in flight.</summary>
    public bool OverrideProjectileOnCompleteAction(ProjectileOnCompleteActionDelegate? callback)
    {
        if (isPlaying)
            _spawnerRuntimeParams.ProjectileOnCompleteAction = callback;
        return isPlaying;
    }

    public override bool Play()
    {
        if (!TryGetEnds(out var start, out var target))
            return false;
        _randomTargetOffset = (Rng.InsideUnitCircle * RandomRadius).ToVector3();
        PlanFlight(start, target);
        _previousWorldPosition = ToWorld(start);
        // An arc leaves at another angle than the straight line to its end.
        const float FirstStretch = 0.01f;
        Head(ToWorld(ProjectileTrajectory.GetPositionForNormalizedTime(FirstStretch)) - _previousWorldPosition);
        if (!base.Play())
            return false;

        _intLifeTime = int.MaxValue;
        Fly();
        DoSpawn(SpawnOnStart, SpawnOnStartParams);
        _startTimeDebug = Engine.Time.Real;
        _spawnerRuntimeParams.RunProjectileOnStartAction(this);
        return true;
    }

    public override bool Stop()
    {
        base.Stop();
        _eventTargetReached?.Clear();
        _isReachedTarget = false;
        return true;
    }

    protected override void StopComponents()
    {
        Report(default);
        base.StopComponents();
    }

    protected override void UpdateDerived()
    {
        if (_isReachedTarget || isFadingPhase)
            return;
        Fly();
        if (!ProjectileTrajectory.isEndReached)
            return;
        _isReachedTarget = true;
        _eventTargetReached?.Invoke();
        Report(new(true, Engine.Time.Real - _startTimeDebug, liveID));
        DoSpawn(SpawnOnEnd, SpawnOnEndParams);
        _intLifeTime = 0;
    }

    private void Report(ProjectileOnCompleteActionInfo outcome)
    {
        var callbacks = _spawnerRuntimeParams;
        _spawnerRuntimeParams.ProjectileOnCompleteAction = null;
        callbacks.RunProjectileOnCompleteAction(outcome);
    }

    private void PlanFlight(Vector3 start, Vector3 target)
    {
        var end = target + _randomTargetOffset;
        if (_spawner is { projectileFlySpeed: > 0 and var speed })
        {
            // Shots between large units cover only the gap between their bodies.
            var bodies = _spawner.logicalRadius + _attackTargetData.logicalRadius;
            var distance =
                bodies > 0
                    ? Vector2.Distance(_spawner.logicalPosition.XY, target.XY) - bodies
                    : Vector3.Distance(start, end);
            ProjectileTrajectory.InitializeWithMoveSpeedAndFakeDistance(start, end, 0, speed, distance);
        }
        else if (_spawner is { projectileFlyTime: > 0 and var duration })
            ProjectileTrajectory.InitializeWithMoveDuration(start, end, 0, duration);
        else
            ProjectileTrajectory.InitializeWithMoveSpeed(start, end, 0, ProjectileSpeed);
    }

    private void Fly()
    {
        if (!_attackTargetData.isStaticTarget)
            ProjectileTrajectory.EndPosition = _attackTargetData.UpdateTargetAndGetPosition() + _randomTargetOffset;
        logicalPosition = ProjectileTrajectory.GetPosition(Time);
        if (ProjectileTrajectory.Trajectory == TrajectoryTypes.LINEAR)
            return;
        var worldPosition = ToWorld(logicalPosition);
        Head(worldPosition - _previousWorldPosition);
        _previousWorldPosition = worldPosition;
    }

    private void Head(Vector3 movement)
    {
        if (movement.XY != Vector2.Zero)
            _calculatedCurrentAngle = movement.XY.Angle;
    }
}
