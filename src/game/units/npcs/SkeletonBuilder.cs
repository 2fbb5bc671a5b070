namespace Hexhold.Units;

/// <summary>Wires a skeleton.</summary>
public sealed class SkeletonBuilder : NPCBuilder;
