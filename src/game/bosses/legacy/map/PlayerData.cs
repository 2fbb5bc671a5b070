namespace Hexhold.DataFlowGraph;

/// <summary>A player as a value on a wire.</summary>
public sealed record PlayerData(Player player);
