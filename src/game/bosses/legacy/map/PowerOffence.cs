namespace Hexhold.DataFlowGraph;

/// <summary>A building's power to attack. It has no formula, and is always 0.</summary>
public sealed class PowerOffence : PowerNode;
