/*
 * Chains 64-bit XxHash3 hashes: each With hashes the raw bytes of its argument with the hash so
 * far as the seed, so the result depends on the order of the calls as well as on the data, and Of
 * starts such a chain from seed zero.
 */
using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Hexhold.Baker;

/// <summary>A hash of everything that goes into a baked thing; its key in the <see cref="BakeCache"/>.</summary>
internal readonly record struct Fingerprint(ulong Value)
{
    public static Fingerprint Of(string text) => default(Fingerprint).With(text);

    public static Fingerprint Of(params ReadOnlySpan<double> numbers) => default(Fingerprint).With(numbers);

    public Fingerprint With(string text) => WithBytes(MemoryMarshal.AsBytes(text.AsSpan()));

    public Fingerprint With(params ReadOnlySpan<double> numbers) => WithBytes(MemoryMarshal.AsBytes(numbers));

    public Fingerprint With(Fingerprint other) => WithBytes(MemoryMarshal.AsBytes([Value, other.Value]));

    public override string ToString() => Value.ToString("x16");

    private Fingerprint WithBytes(ReadOnlySpan<byte> bytes) => new(XxHash3.HashToUInt64(bytes, unchecked((long)Value)));
}
