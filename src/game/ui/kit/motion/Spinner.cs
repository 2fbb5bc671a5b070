namespace Hexhold.UI;

/// <summary>Turns its object steadily, on real time.</summary>
public sealed class Spinner : Component
{
    /// <summary>The pace of rays of light.</summary>
    public const float Slow = -24f;

    public float DegreesPerSecond = -300f;

    protected override void Update() => Object.LocalAngle = Maths.Repeat(Time.Unscaled * DegreesPerSecond, 360f);
}
