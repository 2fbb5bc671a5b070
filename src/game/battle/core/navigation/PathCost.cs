namespace Hexhold.BattleCore;

/// <summary>A target and the length of the walk to it.</summary>
public readonly record struct PathCost<T>(T target, float cost);
