namespace Hexhold.Bosses;

/// <summary>Marks the moments of a node that are of interest when debugging a tree.</summary>
public enum Breakpoint
{
    None = 0,
    OnStart = 2,
    OnFinish = 4,
    OnFail = 8,
}
