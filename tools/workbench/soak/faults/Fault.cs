namespace Hexhold.Workbench;

/// <summary>When a disk fails during a launch, and for how long.</summary>
/// <param name="Call">The first call to fail, counted from the start of the phase.</param>
internal sealed record Fault(FaultPhase Phase, int Call, FaultSpan Span);

internal enum FaultPhase
{
    Start,
    Save,
    Spare,
    Quit,
}

internal enum FaultSpan
{
    Once,

    /// <summary>Nothing can be written until the phase has ended, as on a full disk on which room is then made.</summary>
    FullForAWhile,

    /// <summary>Nothing at all works from then on.</summary>
    ForGood,
}
