/*
 * Supplies RotateNode with the head of the queue, which stays queued; an empty queue gives null,
 * so no turn starts.
 */
namespace Hexhold.Bosses;

/// <summary>Turns to the first queued spot.</summary>
public sealed class RotateToPositionInQueue : RotateNode, IDependencyReceiver<ITargetsQueue<Vector2>>
{
    private ITargetsQueue<Vector2> _queue = null!;

    public void Inject(ITargetsQueue<Vector2> queue) => _queue = queue;

    protected override Vector2? Aim() => _queue.GetTargetsCount() > 0 ? _queue.PeekTarget() : null;
}
