namespace Hexhold.BattleCore;

/// <summary>Which side a change of owner credits: the one that lost the building or the one that took it.</summary>
public enum ActionStrategy
{
    Lose = 0,
    Capture = 1,
}
