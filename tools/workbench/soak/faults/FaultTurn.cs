namespace Hexhold.Workbench;

/// <summary>What one trial of the fault soak does to the game.</summary>
/// <param name="Before">How the run before it ended.</param>
/// <param name="Fault">How the disk fails, if it does.</param>
/// <param name="Harm">What is done to a file during play, if anything.</param>
/// <param name="IsKilled">The game is killed at the end instead of closed.</param>
internal sealed record FaultTurn(FormerRun Before, Fault? Fault, Harm? Harm, bool IsKilled);

internal enum FormerRun
{
    Closed,
    Killed,

    /// <summary>Killed, after which a file was damaged, so that the start has to restore the spare copy.</summary>
    Damaged,
}
