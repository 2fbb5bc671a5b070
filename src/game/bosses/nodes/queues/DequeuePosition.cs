namespace Hexhold.Bosses;

/// <summary>Drops the first queued spot.</summary>
public sealed class DequeuePosition(string? queueKey = null) : DequeueTarget<Vector2>(queueKey);
