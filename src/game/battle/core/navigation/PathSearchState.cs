namespace Hexhold.BattleCore;

/// <summary>How a path request stands.</summary>
public enum PathSearchState
{
    Completed = 0,
    Pending = 1,
    Failed = 2,
}
