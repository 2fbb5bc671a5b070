namespace Hexhold.BattleCore;

/// <summary>Points gained or lost by a side toward the battle's goal.</summary>
public readonly record struct PointEventInfo(int addedPoints, Player player);
