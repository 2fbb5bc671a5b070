namespace Hexhold.Bosses;

/// <summary>What a node answers to an update. The default value is no status.</summary>
[Flags]
public enum NodeStatus
{
    Failed = 2,
    Finished = 4,
    Running = 8,
}
