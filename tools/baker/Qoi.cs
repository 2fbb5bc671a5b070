using System.Buffers.Binary;

namespace Hexhold.Baker;

/// <summary>The QOI image format: lossless, and many times quicker to read and write than PNG.</summary>
internal static class Qoi
{
    private const int HeaderSize = 14;
    private const int LongestRun = 62;
    private const uint OpaqueBlack = 0xff000000;
    private const byte OpIndex = 0x00;
    private const byte OpDiff = 0x40;
    private const byte OpLuma = 0x80;
    private const byte OpRun = 0xc0;
    private const byte OpRgb = 0xfe;
    private const byte OpRgba = 0xff;

    private static ReadOnlySpan<byte> EndMarker => [0, 0, 0, 0, 0, 0, 0, 1];

    public static byte[] Encode(Raster raster)
    {
        var pixels = raster.Pixels;
        var output = new byte[HeaderSize + pixels.Length * 5 + EndMarker.Length];
        "qoif"u8.CopyTo(output);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(4), raster.Width);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(8), raster.Height);
        output[12] = 4;
        var length = HeaderSize;
        var seen = new uint[64];
        var previous = OpaqueBlack;
        for (var i = 0; i < pixels.Length; )
        {
            var run = 0;
            while (run < LongestRun && i + run < pixels.Length && pixels[i + run] == previous)
                run++;
            if (run > 0)
            {
                output[length++] = (byte)(OpRun | (run - 1));
                i += run;
                continue;
            }
            length += WritePixel(output.AsSpan(length), pixels[i], previous, seen);
            previous = pixels[i++];
        }
        return [.. output.AsSpan(0, length), .. EndMarker];
    }

    public static Raster Decode(ReadOnlySpan<byte> input)
    {
        var raster = new Raster(
            BinaryPrimitives.ReadInt32BigEndian(input[4..]),
            BinaryPrimitives.ReadInt32BigEndian(input[8..])
        );
        var seen = new uint[64];
        var pixel = OpaqueBlack;
        var at = HeaderSize;
        for (var i = 0; i < raster.Pixels.Length; )
        {
            var op = input[at++];
            var low = op & 0x3f;
            var run = 1;
            if (op >= OpRgb)
            {
                var withAlpha = BinaryPrimitives.ReadUInt32LittleEndian(input[at..]);
                pixel = op == OpRgba ? withAlpha : (withAlpha & ~OpaqueBlack) | (pixel & OpaqueBlack);
                at += op == OpRgba ? 4 : 3;
            }
            else if (op >= OpRun)
                run = low + 1;
            else if (op >= OpLuma)
            {
                var next = input[at++];
                pixel = Add(pixel, low - 40 + (next >> 4), low - 32, low - 40 + (next & 15));
            }
            else if (op >= OpDiff)
                pixel = Add(pixel, (low >> 4) - 2, ((low >> 2) & 3) - 2, (low & 3) - 2);
            else
                pixel = seen[low];
            seen[Slot(pixel)] = pixel;
            raster.Pixels.AsSpan(i, run).Fill(pixel);
            i += run;
        }
        return raster;
    }

    private static int WritePixel(Span<byte> output, uint pixel, uint previous, uint[] seen)
    {
        var slot = Slot(pixel);
        if (seen[slot] == pixel)
        {
            output[0] = (byte)(OpIndex | slot);
            return 1;
        }
        seen[slot] = pixel;
        var sameAlpha = pixel >> 24 == previous >> 24;
        int red = (sbyte)(pixel - previous);
        int green = (sbyte)((pixel >> 8) - (previous >> 8));
        int blue = (sbyte)((pixel >> 16) - (previous >> 16));
        if (sameAlpha && red is >= -2 and < 2 && green is >= -2 and < 2 && blue is >= -2 and < 2)
        {
            output[0] = (byte)(OpDiff | (red + 2) << 4 | (green + 2) << 2 | (blue + 2));
            return 1;
        }
        if (sameAlpha && green is >= -32 and < 32 && red - green is >= -8 and < 8 && blue - green is >= -8 and < 8)
        {
            output[0] = (byte)(OpLuma | (green + 32));
            output[1] = (byte)((red - green + 8) << 4 | (blue - green + 8));
            return 2;
        }
        output[0] = sameAlpha ? OpRgb : OpRgba;
        BinaryPrimitives.WriteUInt32LittleEndian(output[1..], pixel);
        return sameAlpha ? 4 : 5;
    }

    private static int Slot(uint pixel) =>
        (int)(pixel * 3 + (pixel >> 8) * 5 + (pixel >> 16) * 7 + (pixel >> 24) * 11) & 63;

    private static uint Add(uint pixel, int red, int green, int blue) =>
        (pixel & OpaqueBlack)
        | (uint)((byte)(pixel + red) | (byte)((pixel >> 8) + green) << 8 | (byte)((pixel >> 16) + blue) << 16);
}
