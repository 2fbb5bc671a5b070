namespace Hexhold.Bosses;

/// <summary>A plain queue as a queue of targets; it marks nothing.</summary>
public class TargetsQueueWrapper<T>(Queue<T> queue) : ITargetsQueue<T>
{
    public void EnqueueTarget(T target, string? highlightKey = null) => queue.Enqueue(target);

    public T DequeueTarget(string? highlightKey = null) => queue.Dequeue();

    public T PeekTarget() => queue.Peek();

    public int GetTargetsCount() => queue.Count;

    public void Clear() => queue.Clear();
}
