namespace Hexhold.Bosses;

/// <summary>Whether the first queued unit stands inside the collider in a variable.</summary>
public sealed class IsTargetInsideCollider(string queueKey, string colliderKey) : ConditionNode
{
    private ITargetsQueue<ICombatUnitPresenter>? _queue;
    private Collider2D? _collider;

    public override bool Check() =>
        variables.GetIfNull(queueKey, ref _queue).GetTargetsCount() > 0
        && variables.GetIfNull(colliderKey, ref _collider).OverlapPoint(_queue.PeekTarget().logicalPosition.XY);
}
