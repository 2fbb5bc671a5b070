/*
 * Turns a figure gradually, through RotateTo, or at once, through LookAt and SetLookDirection.
 * RotateTo stores a target and enables the update token; UpdateRotation then steps the animator's
 * angle until it faces the target and calls StopRotation. The token's enabled flag is the whole
 * turning state. Inject and OnCreate must come first, as they supply the animator and the token.
 */
namespace Hexhold.Units;

/// <summary>Turns a unit's figure toward a point at a limited speed.</summary>
public sealed class CharacterRotator : Component, IDependencyReceiver<AtlasAnimator>
{
    /// <summary>The animator's angle for a figure that faces +x.</summary>
    public const float ANIMATOR_ANGLE_BIAS = 90;

    internal string _rotationAnimationName = "";
    internal float _angularSpeed = 1;
    private AtlasAnimator _atlasAnimator = null!;
    private Vector2 _rotationTarget;
    private UpdateToken _updateRotation = null!;

    public bool isRotating => _updateRotation.enabled;

    /// <summary>The facing in degrees, counter-clockwise from +x.</summary>
    public float angle => _atlasAnimator.angle - ANIMATOR_ANGLE_BIAS;

    /// <summary>
    /// Gives an animator angle, bias included: +x gives 90 and +y gives 180. A zero vector counts
    /// as +x, since Atan2(0, 0) is 0.
    /// </summary>
    public static float GetDirectionAngle(Vector2 direction) =>
        MathF.Atan2(direction.Y, direction.X) * Maths.Rad2Deg + ANIMATOR_ANGLE_BIAS;

    public void Inject(AtlasAnimator atlasAnimator) => _atlasAnimator = atlasAnimator;

    public void SetAngularSpeed(float speed) => _angularSpeed = speed;

    public void RotateTo(Vector2 target)
    {
        if (_rotationAnimationName.Length > 0)
            _atlasAnimator.Play(_rotationAnimationName);
        _rotationTarget = target;
        _updateRotation.enabled = true;
    }

    public void RotateToAngle(float degrees) => RotateTo(Position.XY + Maths.Direction(degrees));

    public void LookAt(Vector2 target)
    {
        // A turn still running would overwrite the new facing on the next update.
        StopRotation();
        _atlasAnimator.LookAt(target);
    }

    public void SetLookDirection(Vector2 direction)
    {
        StopRotation();
        _atlasAnimator.lookDirection = direction;
    }

    public void StopRotation()
    {
        _updateRotation.enabled = false;

        // The mammoth stamps round on the spot, and nothing else ends that animation.
        if (Name.StartsWith("Mam", StringComparison.Ordinal) && IsActiveAndEnabled)
            _atlasAnimator.Play("IDLE");
    }

    /// <summary>A development aid: shows the facing.</summary>
    public void DebugDraw() => DebugLine.Draw(Position, Position + Maths.Direction(angle).ToVector3(), Color.Red);

    protected override void OnCreate() =>
        _updateRotation = BattleManager.updater.PassiveSubscribe(UpdateRank.CharacterRotator, UpdateRotation);

    protected override void OnDisable() => _updateRotation.enabled = false;

    protected override void OnDestroy() => _updateRotation.Destroy();

    private void UpdateRotation(UpdateToken update)
    {
        // Recomputed on each update, so the aim stays right while the unit moves.
        var wanted = GetDirectionAngle(_rotationTarget - Position.XY);
        var delta = Maths.DeltaAngle(_atlasAnimator.angle, wanted);
        var step = _angularSpeed * update.deltaTime;
        // At 360 degrees a second and 0.02 seconds, a step is 7.2: a delta of -20 shrinks to
        // -12.8, then to -5.6, which is under a step, so the angle snaps to the target instead of
        // swinging past it.
        if (MathF.Abs(delta) >= step)
        {
            _atlasAnimator.angle += MathF.CopySign(step, delta);
            return;
        }
        _atlasAnimator.angle = wanted;
        StopRotation();
    }
}
