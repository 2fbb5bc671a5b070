namespace Hexhold.Engine;

/// <summary>The frame clocks, in seconds since the start.</summary>
public static class Time
{
    /// <summary>The length of a fixed step.</summary>
    public const float FixedDelta = 0.02f;

    // A stall moves game time by no more than this, so that nothing tunnels and fixed steps cannot pile up.
    private const float LongestFrame = 1 / 3f;

    private static double _fixedNow;
    private static float _frameDelta;
    private static bool _inFixedStep;

    /// <summary>Game time, which follows <see cref="Scale"/>. Always above zero.</summary>
    public static float Now => (float)(_inFixedStep ? _fixedNow : PreciseNow) + FixedDelta;

    /// <summary>Game time since the last frame; inside a fixed step, that step's length.</summary>
    public static float Delta => _inFixedStep ? FixedDelta : _frameDelta;

    /// <summary>Time that ignores <see cref="Scale"/>.</summary>
    public static float Unscaled => (float)PreciseReal;

    public static float UnscaledDelta { get; private set; }

    /// <summary>Time as it passed outside, pauses included.</summary>
    public static float Real => (float)PreciseReal;

    /// <summary>How fast game time runs. At 0 frames go on without time and fixed steps stop.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The number of frames begun.</summary>
    public static int Frame { get; private set; }

    internal static double PreciseNow { get; private set; }
    internal static double PreciseReal { get; private set; }

    /// <summary>The part of real time that was learned from the calendar.</summary>
    internal static double Slept { get; private set; }

    internal static void BeginFrame(float realDelta)
    {
        Frame++;
        PreciseReal += realDelta;
        UnscaledDelta = MathF.Min(realDelta, LongestFrame);
        _frameDelta = UnscaledDelta * Scale;
        PreciseNow += _frameDelta;
    }

    internal static void PassPaused(float seconds) => PreciseReal += seconds;

    internal static void PassAsleep(double seconds)
    {
        PreciseReal += seconds;
        Slept += seconds;
    }

    /// <summary>Enters the next fixed step that is due, or leaves fixed time when none is.</summary>
    internal static bool NextFixedStep()
    {
        _inFixedStep = _fixedNow + FixedDelta <= PreciseNow + 1e-6;
        if (_inFixedStep)
            _fixedNow += FixedDelta;
        return _inFixedStep;
    }

    internal static void Reset()
    {
        PreciseNow = PreciseReal = Slept = _fixedNow = 0;
        _frameDelta = UnscaledDelta = 0;
        _inFixedStep = false;
        Scale = 1;
        Frame = 0;
    }
}
