/*
 * Keeps sixteen flags in one ushort, where each Add shifts the older ones up and drops the oldest,
 * and enumeration runs from oldest to newest.
 */
namespace Hexhold.Storage;

/// <summary>The last sixteen flags added; index 15 is the newest.</summary>
public sealed class ShiftingBitArray16(ushort number = 0) : IEnumerable<bool>
{
    public const int Length = 16;

    private ushort _number = number;

    /// <summary>
    /// Index 15 reads the lowest bit: for the number 5, indexes 13 and 15 are true.
    /// </summary>
    public bool this[int index] => ((_number >> (Length - 1 - index)) & 1) != 0;

    /// <summary>
    /// The cast to ushort cuts off the bit shifted past the top; adding false to 5 gives 10.
    /// </summary>
    public void Add(bool bit) => _number = (ushort)((_number << 1) | (bit ? 1 : 0));

    public bool[] ToArray() => [.. this];

    public ushort ToUInt16() => _number;

    public IEnumerator<bool> GetEnumerator() =>
        Enumerable.Range(0, Length).Select(index => this[index]).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
