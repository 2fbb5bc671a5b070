/*
 * Queues events between head, the oldest, and tail, the next free slot, reusing the records; Count
 * tells full from empty, since head equals tail in both.
 */
namespace Hexhold.Tutoring;

/// <summary>A ring of reused event records, oldest first, that doubles when it is full.</summary>
public sealed class TutorEventBuffer
{
    public const int InitialCapacity = 64;

    private EventRecord[] array = [];
    private int head;
    private int tail;

    public TutorEventBuffer() => SetCapacity(InitialCapacity);

    public int Count { get; private set; }

    /// <summary>
    /// Wraps around the end: with head 60 of 64 slots, index 5 is slot 1. The index is not checked
    /// against Count.
    /// </summary>
    public EventRecord this[int index] => array[(head + index) % array.Length];

    public void AddEvent(TutorEventTypes type, string? name, Marker? marker, PointerEvent? eventData)
    {
        if (Count == array.Length)
            SetCapacity(2 * Count);
        var record = array[tail];
        (record.EventType, record.EventName, record.Marker, record.BaseEventData) = (type, name, marker, eventData);
        tail = (tail + 1) % array.Length;
        Count++;
    }

    public void SetCapacity(int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(capacity, Math.Max(Count, 1));
        var grown = new EventRecord[capacity];
        // Copying oldest first puts head back at 0. Growing a full 64 to 128 leaves tail at 64.
        for (var i = 0; i < capacity; i++)
            grown[i] = i < Count ? this[i] : new EventRecord();
        (array, head, tail) = (grown, 0, Count % capacity);
    }

    public void ClearHead(int count)
    {
        for (count = Math.Min(count, Count); count > 0; count--, Count--)
        {
            // Resetting lets go of the marker and pointer event.
            array[head].Reset();
            head = (head + 1) % array.Length;
        }
    }
}
