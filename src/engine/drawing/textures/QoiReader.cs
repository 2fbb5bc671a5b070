using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Hexhold.Engine;

/// <summary>Reads a QOI picture a few rows at a time, so that neither the file nor its pixels need be in memory whole.</summary>
public sealed class QoiReader : IDisposable
{
    public const int HeaderSize = 14;
    public const uint OpaqueBlack = 0xff000000;
    public const byte OpIndex = 0x00;
    public const byte OpDiff = 0x40;
    public const byte OpLuma = 0x80;
    public const byte OpRun = 0xc0;
    public const byte OpRgb = 0xfe;
    public const byte OpRgba = 0xff;

    private const int LongestOp = 5;

    private readonly Stream _source;
    private readonly byte[] _input = new byte[64 * 1024];
    private readonly uint[] _seen = new uint[64];
    private int _at;
    private int _end;
    private uint _pixel = OpaqueBlack;
    private int _runLeft;

    /// <summary>Takes over the stream and reads its header.</summary>
    public QoiReader(Stream source)
    {
        _source = source;
        source.ReadExactly(_input, 0, HeaderSize);
        Width = BinaryPrimitives.ReadInt32BigEndian(_input.AsSpan(4));
        Height = BinaryPrimitives.ReadInt32BigEndian(_input.AsSpan(8));
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Where the format remembers a pixel that it has seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int SlotOf(uint pixel) =>
        (int)(pixel * 3 + (pixel >> 8) * 5 + (pixel >> 16) * 7 + (pixel >> 24) * 11) & 63;

    /// <summary>Fills the span with the next pixels: RGBA with red in the lowest byte, the top row first.</summary>
    // It runs over millions of pixels during start-up, long before the runtime would get round to optimising it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Read(Span<uint> pixels)
    {
        var (input, seen, at, pixel, run) = (_input, _seen, _at, _pixel, _runLeft);
        while (!pixels.IsEmpty)
        {
            if (run > 0)
            {
                var count = Math.Min(run, pixels.Length);
                pixels[..count].Fill(pixel);
                pixels = pixels[count..];
                run -= count;
                continue;
            }
            if (_end - at < LongestOp)
                at = Refill(at);

            var op = input[at++];
            var low = op & 0x3f;
            if (op < OpDiff)
                pixel = seen[low];
            else if (op < OpLuma)
                pixel = Add(pixel, (low >> 4) - 2, ((low >> 2) & 3) - 2, (low & 3) - 2);
            else if (op < OpRun)
            {
                var next = input[at++];
                pixel = Add(pixel, low - 40 + (next >> 4), low - 32, low - 40 + (next & 15));
            }
            else if (op < OpRgb)
                run = low;
            else
            {
                var withAlpha = BinaryPrimitives.ReadUInt32LittleEndian(input.AsSpan(at));
                pixel = op == OpRgba ? withAlpha : (withAlpha & ~OpaqueBlack) | (pixel & OpaqueBlack);
                at += op == OpRgba ? 4 : 3;
            }
            pixels[0] = seen[SlotOf(pixel)] = pixel;
            pixels = pixels[1..];
        }
        (_at, _pixel, _runLeft) = (at, pixel, run);
    }

    public void Dispose() => _source.Dispose();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Add(uint pixel, int red, int green, int blue) =>
        (pixel & OpaqueBlack)
        | (uint)((byte)(pixel + red) | (byte)((pixel >> 8) + green) << 8 | (byte)((pixel >> 16) + blue) << 16);

    // The end marker of a sound file is longer than any operation, so this never runs dry on one.
    private int Refill(int at)
    {
        var kept = _end - at;
        _input.AsSpan(at, kept).CopyTo(_input);
        _end = kept + _source.ReadAtLeast(_input.AsSpan(kept), LongestOp - kept);
        return 0;
    }
}
