namespace Hexhold.Bosses;

/// <summary>Walks a hero, boss or creature to a point or after an object, facing its way and animating its stride.</summary>
public sealed class CharacterMoveAgent
    : Component,
        IDependencyReceiver<CharacterRotator>,
        IDependencyReceiver<NavMeshAgent2D>,
        IDependencyReceiver<AtlasAnimator>,
        IInitiableBehavior
{
    /// <summary>While set, an order does not start the character moving.</summary>
    public bool isBlocking;
    internal string _movementAnimationName = "MOVE";

    /// <summary>The animation's time scale for each unit of speed.</summary>
    internal float _animationSpeedModifier = 2;
    internal float _agentSpeed;

    private NavMeshAgent2D _navMeshAgent = null!;
    private CharacterRotator _rotator = null!;
    private AtlasAnimator _atlasAnimator = null!;
    private bool _isMoving;
    private SceneObject? _target;
    private UpdateToken _update = null!;

    public Vector2 destination
    {
        get => _navMeshAgent.destination;
        set => _navMeshAgent.destination = value;
    }

    public void Inject(CharacterRotator rotator) => _rotator = rotator;

    public void Inject(NavMeshAgent2D navMeshAgent) => _navMeshAgent = navMeshAgent;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void InitBehavior()
    {
        _isMoving = isBlocking = false;
        _target = null;
        _navMeshAgent.Warp(Position());
        _navMeshAgent.speed = 0;
        _update.enabled = true;
    }

    public new Vector2 Position() => Object.Position.XY;

    public float GetSpeed() => _agentSpeed;

    public void SetSpeed(float speed) => _agentSpeed = speed;

    /// <summary>Sets off, or goes on, toward the present destination.</summary>
    public void Move()
    {
        _atlasAnimator.Play(_movementAnimationName);
        _isMoving = true;
    }

    public void MoveTo(Vector2 position)
    {
        _target = null;
        destination = position;
        MoveUnlessBusy();
    }

    public void MoveTo(SceneObject target)
    {
        _target = target;
        MoveUnlessBusy();
    }

    public void MoveUnlessBusy()
    {
        if (!isBlocking && !_isMoving)
            Move();
    }

    /// <summary>Halts, and leaves the animation state to whoever asked.</summary>
    public void Stop()
    {
        _atlasAnimator.timeScale = 1;
        _navMeshAgent.speed = 0;
        _isMoving = false;
    }

    public bool IsTargetReached() => IsTargetReached(destination);

    public bool IsTargetReached(Vector2 position) =>
        Vector2.DistanceSquared(position, Position())
        <= _navMeshAgent.stoppingDistance * _navMeshAgent.stoppingDistance;

    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.CharacterMoveAgent, UpdateMoveAgent);

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    private void UpdateMoveAgent(UpdateToken token)
    {
        // The altitude is the animator's own: a hero may still be falling in.
        _atlasAnimator.logicalPosition = Position().ToVector3(_atlasAnimator.logicalPosition.Z);
        if (!_isMoving)
            return;
        if (_target.IsAlive())
            destination = _target.Position.XY;
        if (IsTargetReached())
        {
            Stop();
            _atlasAnimator.PlayIdle();
            return;
        }
        _navMeshAgent.speed = _agentSpeed;
        var velocity = _navMeshAgent.velocity;
        if (velocity != Vector2.Zero)
            _rotator.SetLookDirection(velocity);
        _atlasAnimator.timeScale = velocity.Length() * _animationSpeedModifier;
    }
}
