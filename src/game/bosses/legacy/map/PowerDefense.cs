namespace Hexhold.DataFlowGraph;

/// <summary>A building's power to defend itself. It has no formula, and is always 0.</summary>
public sealed class PowerDefense : PowerNode;
