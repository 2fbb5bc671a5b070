namespace Hexhold.UI;

/// <summary>Rocks its object from side to side while it is enabled.</summary>
public sealed class Wobble : Component
{
    private const float Degrees = 11;
    private const float SwingsPerSecond = 1.5f;

    protected override void Update() =>
        Object.LocalAngle = Degrees * MathF.Sin(Time.Unscaled * SwingsPerSecond * MathF.Tau);

    protected override void OnDisable() => Object.LocalAngle = 0;
}
