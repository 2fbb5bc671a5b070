/*
 * Keeps the latest items and their times in two parallel arrays of fixed size. Callers count from
 * the oldest item at 0, and Slot turns that into an array position by starting at _head and
 * wrapping round. Add, ClearHead and Clear move _head and Count, and the queries walk back from
 * the newest item.
 */
namespace Hexhold.App;

/// <summary>A ring of time-stamped items, oldest first, that overwrites the oldest when full.</summary>
public sealed class TimedRingBuffer<T>
{
    /// <summary>
    /// Shared by all buffers with the same T, so copy a result that must outlive the next query or
    /// Clear.
    /// </summary>
    private static readonly List<T> _tempList = [];

    private readonly T[] _items;
    private readonly float[] _timestamps;
    private readonly bool _useUnscaledTime;
    private int _head;

    public TimedRingBuffer(int capacity, bool useUnscaledTime = false)
    {
        if (capacity < 1)
            throw new ArgumentException("Buffer cannot have negative or zero capacity.", nameof(capacity));
        _items = new T[capacity];
        _timestamps = new float[capacity];
        _useUnscaledTime = useUnscaledTime;
    }

    public int Count { get; private set; }
    public int Capacity => _items.Length;

    public T this[int index]
    {
        get => _items[CheckedSlot(index)];
        set => _items[CheckedSlot(index)] = value;
    }

    public float GetTimestamp(int index) => _timestamps[CheckedSlot(index)];

    public void Add(T item) => Add(item, _useUnscaledTime ? Time.Unscaled : Time.Now);

    public void Add(T item, float time)
    {
        // In a full buffer this wraps to the oldest slot. With capacity 3 and head 1, Slot(3) is 4
        // % 3 = 1, so that item is overwritten and the head moves on to 2.
        var tail = Slot(Count);
        _items[tail] = item;
        _timestamps[tail] = time;
        if (Count == Capacity)
            _head = Slot(1);
        else
            Count++;
    }

    /// <summary>Removes the oldest items.</summary>
    public void ClearHead(int count)
    {
        if (count < 1)
            throw new ArgumentException("Value must be greater than zero", nameof(count));
        if (count > Count)
            throw new ArgumentException($"Cannot clear {count} item(s), buffer {SizeText}");
        // Empties the slots so that the array no longer holds on to removed items. This must
        // happen before _head moves, as Slot counts from it.
        for (var i = 0; i < count; i++)
            _items[Slot(i)] = default!;
        _head = Slot(count);
        Count -= count;
    }

    public void Clear()
    {
        // The timestamps can stay, because nothing beyond Count is read.
        Helper.Clear(_items);
        _tempList.Clear();
        _head = Count = 0;
    }

    public bool HasItemsLaterThan(float time)
    {
        // Checks items in any time order, whereas FindItemsLaterThan stops at the first that is
        // too old.
        for (var i = Count - 1; i >= 0; i--)
            if (_timestamps[Slot(i)] > time)
                return true;
        return false;
    }

    /// <summary>The newer items, oldest first, in a list that the next query of any such buffer overwrites.</summary>
    public List<T> FindItemsLaterThan(float time, Predicate<T>? predicate = null)
    {
        _tempList.Clear();
        // Stopping early requires timestamps that never decrease from oldest to newest, which
        // callers passing their own times to Add must keep to.
        for (var i = Count - 1; i >= 0 && _timestamps[Slot(i)] > time; i--)
            if (predicate?.Invoke(_items[Slot(i)]) ?? true)
                _tempList.Add(_items[Slot(i)]);
        // The walk collected newest first.
        _tempList.Reverse();
        return _tempList;
    }

    private string SizeText => Count == 0 ? "is empty" : $"size is {Count}";

    private int Slot(int index) => (_head + index) % Capacity;

    private int CheckedSlot(int index) =>
        index >= 0 && index < Count
            ? Slot(index)
            : throw new ArgumentOutOfRangeException(nameof(index), $"Cannot access index {index}, buffer {SizeText}");
}
