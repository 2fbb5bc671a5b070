namespace Hexhold.UI;

/// <summary>Turns its object steadily, on real time.</summary>
public sealed class Spinner : Component
{
    /// <summary>The pace of rays of light.</summary>
    public const float Slow = -24f;

    public float DegreesPerSecond = -300f;

    // Added up, because the clock grows too coarse for an even turn in a game that stays open for days.
    protected override void Update() =>
        Object.LocalAngle = Maths.Repeat(Object.LocalAngle + Time.UnscaledDelta * DegreesPerSecond, 360f);
}
