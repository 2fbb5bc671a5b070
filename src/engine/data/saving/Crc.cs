using System.Buffers.Binary;

namespace Hexhold.Engine;

/// <summary>CRC-32C, which processors compute in hardware.</summary>
internal static class Crc
{
    /// <summary>The checksum of some bytes, or of those that follow the ones that gave <paramref name="sum"/>.</summary>
    public static uint Of(ReadOnlySpan<byte> bytes, uint sum = uint.MaxValue)
    {
        for (; bytes.Length >= sizeof(ulong); bytes = bytes[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var value in bytes)
            sum = BitOperations.Crc32C(sum, value);
        return sum;
    }
}
