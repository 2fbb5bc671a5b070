namespace Hexhold.Bosses;

/// <summary>A queue of targets that can fill itself, and marks them on the field if it has a highlighter.</summary>
public abstract class BossTargetProcessor<T> : Component, ITargetsQueue<T>
    where T : notnull
{
    protected readonly Queue<T> _targetsQueue = new();

    protected virtual Highlighter<T>? highlighter => null;

    /// <summary>Queues up to so many more targets, best first.</summary>
    public abstract void PrepareTargets(int targetsCount, string? highlightKey);

    public void EnqueueTarget(T target, string? highlightKey = null)
    {
        _targetsQueue.Enqueue(target);
        if (!string.IsNullOrEmpty(highlightKey))
            highlighter?.AddHighLight(target, highlightKey);
    }

    public T DequeueTarget(string? highlightKey = null)
    {
        var target = _targetsQueue.Dequeue();
        if (!string.IsNullOrEmpty(highlightKey))
            highlighter?.RemoveHighLight(target, highlightKey);
        return target;
    }

    public int GetTargetsCount() => _targetsQueue.Count;

    public T PeekTarget() => _targetsQueue.Peek();

    /// <summary>Empties the queue; the marks stay.</summary>
    public void ClearQueue() => _targetsQueue.Clear();
}
