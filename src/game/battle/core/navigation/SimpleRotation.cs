/*
 * Each update aims at the destination, moves the turning speed toward its limit and turns the
 * heading by at most one step.
 */
namespace Hexhold.BattleCore;

/// <summary>Turns a heading toward a destination the short way round. An angle of 0 points along +x.</summary>
public sealed class SimpleRotation
{
    private float _velocity;

    public float angularSpeed { get; set; } = 1f;
    public float angularAcceleration { get; set; } = 0.05f;
    public Vector2 destination { get; set; }
    public float orientation { get; set; }
    public float targetAngle { get; private set; }

    public void Update(Vector2 currentPosition, float deltaTime)
    {
        var offset = destination - currentPosition;
        targetAngle = MathF.Atan2(offset.Y, offset.X) * Maths.Rad2Deg;
        // Above the limit the speed falls again, so it hovers around angularSpeed.
        _velocity += (_velocity > angularSpeed ? -angularAcceleration : angularAcceleration) * deltaTime;
        var turn = Maths.DeltaAngle(orientation, targetAngle);
        var step = _velocity * deltaTime;
        // A remaining turn smaller than the step is taken whole, which avoids swinging past the
        // target.
        orientation += MathF.Abs(turn) < step ? turn : Maths.Sign(turn) * step;
    }
}
