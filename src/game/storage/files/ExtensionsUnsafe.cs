/*
 * Turns texts into bytes and back, either as hexadecimal digits or by viewing the UTF-16 memory of
 * the text directly, and offers small helpers for byte arrays. BlowFish uses the tight form for
 * its texts, so a change to that form would also change what it can read back.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Hexhold.Storage;

/// <summary>Conversions between texts and byte arrays, and splicing of the latter.</summary>
public static class ExtensionsUnsafe
{
    public static byte[] ToByteArrayUnsafe(this string text, StringType type)
    {
        if (type == StringType.Hex)
        {
            // An odd last digit is dropped: "ABC" gives the single byte 0xAB.
            var digits = text.AsSpan(0, text.Length / 2 * 2);
            return digits.ContainsAnyInRange('a', 'f')
                ? throw new FormatException("Hexadecimal digits must be upper case")
                : Convert.FromHexString(digits);
        }
        return text.AsSpan().AsTightBytes().ToArray();
    }

    /// <summary>The text's own memory in the form <see cref="StringType.Tight"/>.</summary>
    public static ReadOnlySpan<byte> AsTightBytes(this ReadOnlySpan<char> text)
    {
        var bytes = MemoryMarshal.AsBytes(text);
        // At most one zero goes, even if more precede it: "ab" is 61 00 62 00 and becomes 61 00
        // 62. The result is a view of the text, not a copy.
        return bytes is [.., 0] ? bytes[..^1] : bytes;
    }

    /// <summary>The text of the first <paramref name="count"/> bytes: of all when negative, and null for 0.</summary>
    public static string? ToStringUnsafe(this byte[] bytes, StringType type, int count) =>
        count == 0 ? null : ToText(bytes.AsSpan(0, count < 0 ? bytes.Length : Math.Min(count, bytes.Length)), type);

    public static string ToStringUnsafe(this byte[] bytes, StringType type) => ToText(bytes, type);

    public static byte[] Append(this byte[] a, byte[] b) => [.. a, .. b];

    public static byte[] Append(this byte[] a, byte b) => [.. a, b];

    public static void Insert(this byte[] target, byte[] source, int start)
    {
        if (target.Length - start < source.Length)
            throw new ArgumentException("Trying to insert a larger array or index exceeded");
        source.CopyTo(target, start);
    }

    public static byte[] Subarray(this byte[] source, int start, int length) =>
        start + length <= source.Length
            ? source[start..(start + length)]
            : throw new ArgumentException("Subarray, started from startIndex goes beyond original array");

    /// <summary>
    /// Two nulls do not count as equal, so a true result also proves that the first array is there.
    /// </summary>
    public static bool EqualsUnsafe([NotNullWhen(true)] this byte[]? a, byte[]? b) =>
        a != null && b != null && a.AsSpan().SequenceEqual(b);

    private static string ToText(ReadOnlySpan<byte> bytes, StringType type) =>
        type == StringType.Hex
            ? Convert.ToHexString(bytes)
            : string.Create(
                (bytes.Length + 1) / 2,
                bytes,
                static (text, source) =>
                {
                    // With an odd number of bytes, the copy leaves the high byte of the last
                    // character unwritten. Clearing first makes it the zero that AsTightBytes
                    // removed: 3 bytes fill 2 characters.
                    text.Clear();
                    source.CopyTo(MemoryMarshal.AsBytes(text));
                }
            );
}
