namespace Hexhold.Units;

/// <summary>A value that adds up freely and reads within bounds, so that stacked buffs undo exactly.</summary>
public sealed class ClampedFloat(float value, float min, float max)
{
    public float unclamped = value;
    private readonly float _min = min;
    private readonly float _max = max;

    public float clamped => Math.Clamp(unclamped, _min, _max);
}
