using System.Runtime.InteropServices;
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>Premultiplied RGBA pixels, red in the lowest byte, the top row first.</summary>
internal sealed class Raster(int width, int height)
{
    public int Width => width;

    public int Height => height;

    public uint[] Pixels { get; } = new uint[width * height];

    private SKImageInfo Info => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public static Raster Drawn(int width, int height, Action<SKCanvas> draw)
    {
        var raster = new Raster(width, height);
        using var bitmap = new SKBitmap(raster.Info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        draw(canvas);
        MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).CopyTo(raster.Pixels);
        return raster;
    }

    /// <summary>The smallest rectangle round all that is painted, with one clear pixel to spare where there is room.</summary>
    public SKRectI PaintedBounds()
    {
        int left = width,
            top = height,
            right = 0,
            bottom = 0;
        for (var y = 0; y < height; y++)
        {
            var row = Pixels.AsSpan(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            (left, right) = (Min(left, first), Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Min(top, y), y + 1);
        }
        return right == 0
            ? new SKRectI(0, 0, 1, 1)
            : new SKRectI(Max(0, left - 1), Max(0, top - 1), Min(width, right + 1), Min(height, bottom + 1));
    }

    /// <summary>Copies a part of another raster to (x, y) and repeats its edges outwards, so that filtering finds no seam.</summary>
    public void Paste(Raster source, SKRectI part, int x, int y, int extrusion)
    {
        for (var row = -extrusion; row < part.Height + extrusion; row++)
        {
            var sourceRow = part.Top + Clamp(row, 0, part.Height - 1);
            var from = source.Pixels.AsSpan(sourceRow * source.Width + part.Left, part.Width);
            var to = Pixels.AsSpan((y + row) * width + x - extrusion, part.Width + 2 * extrusion);
            to[..extrusion].Fill(from[0]);
            from.CopyTo(to[extrusion..]);
            to[^extrusion..].Fill(from[^1]);
        }
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(Info, MemoryMarshal.AsBytes(Pixels.AsSpan()));

    public byte[] ToPng()
    {
        using var image = ToImage();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
