namespace Hexhold.Workbench;

/// <summary>When the process dies: at a write of a frame, at the end of that frame if it has fewer writes.</summary>
/// <param name="Share">How much of that write still reaches the file, from 0 to 1.</param>
internal sealed record Moment(int Frame, int Write, double Share);
