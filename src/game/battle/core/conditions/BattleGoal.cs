namespace Hexhold.BattleCore;

/// <summary>Names the goal that the conditions beside it make up, for the interface to tell.</summary>
public sealed class BattleGoal : Component
{
    public WinCondition winCondition { get; init; }
}
