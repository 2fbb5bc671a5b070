namespace Hexhold.Bosses;

/// <summary>Looks toward some point in the middle of the field.</summary>
public sealed class RandomRotationNode : RotateNode
{
    private const float Radius = 10;

    protected override Vector2? Aim() => Rng.InsideUnitCircle * Radius;

    protected override void EndAction(NodeStatus outcome) => Rotator.StopRotation();
}
