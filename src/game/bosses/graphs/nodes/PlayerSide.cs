namespace Hexhold.DataFlowGraph;

/// <summary>A player as seen by the one whose graph it is. Nobody counts as neutral or as a friend.</summary>
public enum PlayerSide
{
    My = 0,
    Neutral = 1,
    Enemy = 2,
    Friend = 3,
}
