namespace Hexhold.Engine;

/// <summary>What a routine yields to pause. Yielding null waits one frame.</summary>
public abstract class Wait
{
    /// <summary>Resumes after the frame's late updates.</summary>
    public static Wait EndOfFrame { get; } = new Condition(static () => true);

    /// <summary>Resumes after the next fixed step.</summary>
    public static Wait FixedStep { get; } = new Condition(static () => true);

    /// <summary>Asked once a frame, from the frame after the yield.</summary>
    public abstract bool IsOver { get; }

    /// <summary>Waits in game time. The result may be kept and yielded again.</summary>
    public static Wait Seconds(float seconds) => new Duration(seconds, isReal: false);

    /// <summary>Waits in real time. The result may be kept and yielded again.</summary>
    public static Wait RealSeconds(float seconds) => new Duration(seconds, isReal: true);

    /// <summary>Waits until the condition holds.</summary>
    public static Wait Until(Func<bool> condition) => new Condition(condition);

    /// <summary>A span of time; each routine that yields it keeps its own deadline.</summary>
    internal sealed class Duration(float seconds, bool isReal) : Wait
    {
        public override bool IsOver => true;

        public double Now => isReal ? Time.PreciseReal : Time.PreciseNow;

        // Summed frame lengths can fall short of a round duration by a rounding error.
        public double Deadline => Now + seconds - 1e-6;
    }

    private sealed class Condition(Func<bool> isOver) : Wait
    {
        public override bool IsOver => isOver();
    }
}
