/*
 * Writes a raster as QOI bytes and reads them back through the engine's QoiReader, whose tags,
 * header size and slot function the encoder shares. Encode walks the pixels once, folding repeats
 * of the previous pixel into runs and leaving the others to WritePixel, which picks the shortest
 * form that fits. The previous pixel and the table of seen ones must change in step with what a
 * reader rebuilds.
 */
using System.Buffers.Binary;
using Hexhold.Engine;
using static Hexhold.Engine.QoiReader;

namespace Hexhold.Baker;

/// <summary>The QOI image format: lossless, and many times quicker to read and write than PNG.</summary>
internal static class Qoi
{
    /// <summary>
    /// QOI leaves six bits for the run, but lengths 63 and 64 would give the bytes of OpRgb and
    /// OpRgba.
    /// </summary>
    private const int LongestRun = 62;

    private static ReadOnlySpan<byte> EndMarker => [0, 0, 0, 0, 0, 0, 0, 1];

    public static byte[] Encode(Raster raster)
    {
        var pixels = raster.Pixels;
        // Room for the worst case, five bytes for each pixel; the unused tail is cut off on
        // return.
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

    public static Raster Decode(byte[] file)
    {
        using var reader = new QoiReader(new MemoryStream(file));
        var raster = new Raster(reader.Width, reader.Height);
        reader.Read(raster.Pixels);
        return raster;
    }

    private static int WritePixel(Span<byte> output, uint pixel, uint previous, uint[] seen)
    {
        var slot = SlotOf(pixel);
        if (seen[slot] == pixel)
        {
            output[0] = (byte)(OpIndex | slot);
            return 1;
        }
        seen[slot] = pixel;
        var sameAlpha = pixel >> 24 == previous >> 24;
        // The cast keeps the low byte, so differences wrap: from 255 to 0 counts as +1.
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
        // All four channels are written in either case. With an unchanged alpha the returned
        // length leaves out the last byte, and the next write covers it.
        output[0] = sameAlpha ? OpRgb : OpRgba;
        BinaryPrimitives.WriteUInt32LittleEndian(output[1..], pixel);
        return sameAlpha ? 4 : 5;
    }
}
