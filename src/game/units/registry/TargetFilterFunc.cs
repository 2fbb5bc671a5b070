namespace Hexhold.Units;

/// <summary>Whether a found unit is a target.</summary>
public delegate bool TargetFilterFunc<in T>(T target);
