namespace Hexhold.WorldScreens;

/// <summary>Turns its object slowly about the view axis.</summary>
public sealed class SlowTurn : Component
{
    private const float DegreesPerSecond = 24;

    protected override void Update() => Object.LocalAngle = Maths.Repeat(-Time.Unscaled * DegreesPerSecond, 360);
}
