namespace Hexhold.UI;

/// <summary>Rocks its object from side to side while it is enabled.</summary>
public sealed class Wobble : Component
{
    private const float Degrees = 11;
    private const float SwingsPerSecond = 1.5f;

    private float _swings;

    protected override void Update()
    {
        _swings = Maths.Repeat(_swings + Time.UnscaledDelta * SwingsPerSecond, 1);
        Object.LocalAngle = Degrees * MathF.Sin(_swings * MathF.Tau);
    }

    protected override void OnDisable() => Object.LocalAngle = 0;
}
