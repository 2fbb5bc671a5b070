namespace Hexhold.App.QorinTools;

/// <summary>A queue with the smallest element on top.</summary>
public sealed class PriorityQueue<T>(int capacity, IComparer<T> comparer)
{
    private const int DefaultCapacity = 6;

    private readonly PriorityQueue<T, T> heap = new(capacity < 1 ? DefaultCapacity : capacity, comparer);

    public int Count => heap.Count;

    /// <summary>The default value when the queue is empty.</summary>
    public T? Top => heap.TryPeek(out var top, out _) ? top : default;

    public void Push(T value) => heap.Enqueue(value, value);

    public void Pop() => heap.TryDequeue(out _, out _);
}
