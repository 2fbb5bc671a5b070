namespace Hexhold.Bosses;

/// <summary>Drops the head of a queue, if it has one. With a key, the queue is one of the tree's variables.</summary>
public abstract class DequeueTarget<T>(string? queueKey) : BehaviorNode, IDependencyReceiver<ITargetsQueue<T>>
{
    private ITargetsQueue<T>? _queue;

    public void Inject(ITargetsQueue<T> queue) => _queue = queueKey == null ? queue : _queue;

    protected override void StartAction()
    {
        var queue = queueKey == null ? _queue! : variables.GetIfNull(queueKey, ref _queue);
        if (queue.GetTargetsCount() > 0)
            queue.DequeueTarget();
    }
}
