namespace Hexhold.Bosses;

/// <summary>Turns to a bearing in degrees; 0 is to the right and 90 up the screen.</summary>
public sealed class RotateToAngle(float angle) : RotateNode
{
    protected override Vector2? Aim() => Rotator.Position.XY + Maths.Direction(angle);
}
