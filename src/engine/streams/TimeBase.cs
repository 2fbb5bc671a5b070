namespace Hexhold.Engine;

/// <summary>The clock that a timer follows.</summary>
public enum TimeBase
{
    /// <summary>Game time, checked once a frame.</summary>
    Scaled,

    /// <summary>Real time, checked once a frame.</summary>
    Real,

    /// <summary>Game time, checked in each fixed step.</summary>
    Fixed,
}
