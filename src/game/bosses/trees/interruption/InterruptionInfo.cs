namespace Hexhold.Bosses;

/// <summary>The status to force on the interrupters of a key.</summary>
public readonly record struct InterruptionInfo(string key, NodeStatus interruptionStatus);
