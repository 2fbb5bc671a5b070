namespace Hexhold.Bosses;

/// <summary>Attacks queued spots.</summary>
public sealed class AttackPositionInQueue(string attackKey)
    : AttackTargetInQueue<Vector2, AttackToPositionStrategy>(attackKey);
