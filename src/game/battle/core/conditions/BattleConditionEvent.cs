namespace Hexhold.BattleCore;

/// <summary>A side has reached its goal, or has lost.</summary>
public readonly record struct BattleConditionEvent(Player player, bool isWin, bool isDefaultWinCondition);
