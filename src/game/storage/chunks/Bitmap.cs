/*
 * Keeps one bit per position, set when busy, and a count of the free ones, so that a full set is
 * recognised without a scan. AddBitCount enlarges the set, SetBusy and SetFree change one position
 * each, and FindFree only looks: the caller must mark what it takes.
 */
namespace Hexhold.Storage;

/// <summary>A set of free and busy positions that finds the lowest free one quickly.</summary>
internal sealed class Bitmap
{
    private const int WordBits = 32;

    private uint[] _bitmap = [];
    private int _bitCount;

    public Bitmap(int bitCount) => AddBitCount(bitCount);

    public int freeCount { get; private set; }

    /// <summary>Every position below this one is busy.</summary>
    public int busyCountFromStart { get; private set; }

    public void AddBitCount(int addBitCount)
    {
        if (addBitCount <= 0)
            return;
        _bitCount += addBitCount;
        freeCount += addBitCount;
        // Rounds up to whole words: 33 positions take (33 + 31) / 32 = 2. Added bits are zero,
        // hence free.
        Array.Resize(ref _bitmap, (_bitCount + WordBits - 1) / WordBits);
    }

    public bool IsBusy(int position) => (_bitmap[position / WordBits] & Bit(position)) != 0;

    public bool IsFree(int position) => !IsBusy(position);

    public void SetBusy(int position)
    {
        if (!IsInRange(position, nameof(SetBusy)) || IsBusy(position))
            return;
        _bitmap[position / WordBits] |= Bit(position);
        freeCount--;
        // Moves one step at most, so the mark is a lower bound: marking 1 and then 0 leaves it at
        // 1, not 2.
        if (position == busyCountFromStart)
            busyCountFromStart++;
    }

    public void SetFree(int position)
    {
        if (!IsInRange(position, nameof(SetFree)) || IsFree(position))
            return;
        _bitmap[position / WordBits] &= ~Bit(position);
        freeCount++;
        busyCountFromStart = Math.Min(busyCountFromStart, position);
    }

    /// <summary>The lowest free position; -1 when all are busy.</summary>
    public int FindFree()
    {
        if (freeCount == 0)
            return -1;
        var word = busyCountFromStart / WordBits;
        while (_bitmap[word] == uint.MaxValue)
            word++;
        // With word 1 holding binary 0111, the inverse has three trailing zeros, giving 1 * 32 + 3
        // = 35.
        return word * WordBits + BitOperations.TrailingZeroCount(~_bitmap[word]);
    }

    private static uint Bit(int position) => 1u << (position % WordBits);

    private bool IsInRange(int position, string operation)
    {
        if (position >= 0 && position < _bitCount)
            return true;
        Log.Error($"{nameof(Bitmap)}.{operation} failed: position={position} is out of range [0, {_bitCount}]");
        return false;
    }
}
