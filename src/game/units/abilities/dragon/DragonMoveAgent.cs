/*
 * Moves the dragon each tick by joining two algorithms: one turns the orientation toward the
 * destination, the other makes a step along that orientation. Fly applies the stored step, works
 * out the next one, and passes angle and position to the animator. The tick is subscribed on
 * creation and then only switched by enabling and disabling. DragonPresenter and its states steer
 * through destination, speed and angularSpeed, and read direction back as the heading.
 */
namespace Hexhold.Units;

/// <summary>Flies the dragon along its heading while it banks toward its destination.</summary>
public sealed class DragonMoveAgent : Component
{
    public const float ISOMETRY_Y_COMPRESSION = 1 / EllipseArea.AspectRatio;

    // The movement algorithm counts its heading from +y.
    private const float HeadingBias = -90;

    internal readonly OrientationMovement _movementAlgorithm = new();
    internal readonly SimpleRotation _rotationAlgorithm = new();
    internal AtlasAnimator _atlasAnimator = null!;
    private UpdateToken update = null!;

    public float orientation { get; private set; }
    public float targetAngle => _rotationAlgorithm.targetAngle;

    /// <summary>This frame's step across the field.</summary>
    public Vector2 direction => _movementAlgorithm.direction * new Vector2(1, ISOMETRY_Y_COMPRESSION);

    /// <summary>
    /// Each algorithm keeps a destination of its own, so they are set together and the getter can
    /// read either.
    /// </summary>
    public Vector2 destination
    {
        get => _movementAlgorithm.destination;
        set => _movementAlgorithm.destination = _rotationAlgorithm.destination = value;
    }

    public float speed
    {
        get => _movementAlgorithm.speed;
        set => _movementAlgorithm.speed = value;
    }

    public float acceleration
    {
        get => _movementAlgorithm.acceleration;
        set => _movementAlgorithm.acceleration = value;
    }

    public float angularSpeed
    {
        get => _rotationAlgorithm.angularSpeed;
        set => _rotationAlgorithm.angularSpeed = value;
    }

    public float angularAcceleration
    {
        get => _rotationAlgorithm.angularAcceleration;
        set => _rotationAlgorithm.angularAcceleration = value;
    }

    /// <summary>
    /// Turns at once instead of banking; orientation itself follows in the next Fly.
    /// </summary>
    public void LookTo(Vector2 point) => _rotationAlgorithm.orientation = (point - Position.XY).Angle;

    protected override void OnCreate() =>
        update = BattleManager.updater.PassiveSubscribe(UpdateRank.DragonMoveAgent, Fly);

    protected override void OnEnable() => update.enabled = true;

    protected override void OnDisable() => update.enabled = false;

    protected override void OnDestroy() => update.Destroy();

    private void Fly(UpdateToken tick)
    {
        // A pause would zero the step, and with it the heading that the hunt steers by.
        if (tick.deltaTime == 0)
            return;

        // This step was worked out in the previous tick. A turn made below is read as orientation
        // in the next tick and moves the dragon in the one after.
        Object.Position += direction.ToVector3();
        orientation = _rotationAlgorithm.orientation;
        // An orientation of 90 becomes 0, which the algorithm takes as +y.
        _movementAlgorithm.Update(orientation + HeadingBias, tick.deltaTime);
        _rotationAlgorithm.Update(Position.XY, tick.deltaTime);
        _atlasAnimator.angle = orientation + CharacterRotator.ANIMATOR_ANGLE_BIAS;
        _atlasAnimator.logicalPosition = Position;
    }
}
