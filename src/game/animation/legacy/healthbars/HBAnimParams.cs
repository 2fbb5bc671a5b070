namespace Hexhold.Animation;

/// <summary>The timing of all health bars, in seconds.</summary>
public sealed class HBAnimParams
{
    public float ExpandTime = 1;

    /// <summary>How far the panel overshoots while it unfolds, in scene units.</summary>
    public float ExpandSize = 0.2f;

    /// <summary>Half-waves of the overshoot; with none the panel unfolds evenly.</summary>
    public int ExpandWaves = 4;
    public float ShrinkDelay = 3.5f;
    public float ShrinkTime = 0.5f;
    public float HighlightTime = 0.5f;

    public int intExpandTime => AATime.ToInt(ExpandTime);
    public int intShrinkDelay => AATime.ToInt(ShrinkDelay);
    public int intShrinkTime => AATime.ToInt(ShrinkTime);
    public int intHighlightTime => AATime.ToInt(HighlightTime);
}
