namespace Hexhold.DataFlowGraph;

/// <summary>A building's power to strike back. It has no formula, and is always 0.</summary>
public sealed class PowerCounterattack : PowerNode;
