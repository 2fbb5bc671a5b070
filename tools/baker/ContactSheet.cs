/*
 * Paints all sprites, groups them by the folder part of their names and writes one PNG for each
 * group, with the groups running in parallel. Write rasterises a group through the cache, places
 * the cells in rows from left to right, and draws them only when the layout has given the sheet's
 * height. A Cell crops its sprite to the painted part, shrinks it if needed and decides whether to
 * mark it as cut off.
 */
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>Labelled sprites side by side, for looking them over. Paint that reaches its frame's edge is boxed in red.</summary>
internal static class ContactSheet
{
    private const int SheetWidth = 1920;
    private const int Gap = 8;
    private const int LabelHeight = 16;
    /// <summary>
    /// Two sprites of this width fit in a row: 8 + 940 + 8 + 940 = 1896, within 1920.
    /// </summary>
    private const float LargestSide = 940;

    /// <summary>One sheet for each folder of sprite names.</summary>
    public static void WriteAll(string folder, BakeCache cache)
    {
        Directory.CreateDirectory(folder);
        // A name "a/b/c" goes to group "a/b" and file "a_b.png". The slice needs a slash in each
        // name.
        var groups = Painting.PaintAll("").GroupBy(painting => painting.Art.Name[..painting.Art.Name.LastIndexOf('/')]);
        Parallel.ForEach(
            groups,
            group => Write([.. group], Path.Combine(folder, group.Key.Replace('/', '_') + ".png"), cache)
        );
    }

    public static void Write(List<Painting> paintings, string file, BakeCache cache)
    {
        using var font = InterFont.SemiBold.Sized(12);
        // AsOrdered keeps the cells in the order of the paintings although they are rasterised in
        // parallel.
        var cells = paintings
            .AsParallel()
            .AsOrdered()
            .Select(painting => new Cell(painting, painting.Rasterise(cache)))
            .ToList();
        List<(Cell Cell, SKPoint Place)> layout = [];
        var pen = new SKPoint(Gap, Gap);
        float bottom = Gap;
        foreach (var cell in cells)
        {
            var width = Max(cell.Size.Width, font.MeasureText(cell.Label));
            if (pen.X + width > SheetWidth)
                pen = new SKPoint(Gap, bottom);
            layout.Add((cell, pen));
            pen.X += MathF.Ceiling(width) + Gap;
            // The lowest edge so far, where the next row starts. A cell 100 high at 8 gives 8 +
            // 100 + 16 + 8 = 132.
            bottom = Max(bottom, pen.Y + MathF.Ceiling(cell.Size.Height) + LabelHeight + Gap);
        }
        var sheet = Raster.Drawn(
            SheetWidth,
            (int)bottom,
            canvas =>
            {
                canvas.Clear(new SKColor(0x86, 0xa8, 0x62));
                foreach (var (cell, place) in layout)
                    cell.Draw(canvas, place, font);
            }
        );
        File.WriteAllBytes(file, sheet.ToPng());
    }

    private sealed class Cell(Painting painting, Raster raster)
    {
        private readonly SKRectI _part = raster.PaintedBounds();

        public string Label => painting.Art.Name[(painting.Art.Name.LastIndexOf('/') + 1)..];

        public SKSize Size
        {
            get
            {
                // Shrinks but never enlarges: a longer side of 1880 gives 0.5. With both sides 0
                // the float division gives infinity, so the scale stays 1.
                var scale = Min(1, LargestSide / Max(_part.Width, _part.Height));
                return new SKSize(_part.Width * scale, _part.Height * scale);
            }
        }

        public void Draw(SKCanvas canvas, SKPoint place, SKFont font)
        {
            using var image = raster.ToImage();
            using var paint = new SKPaint { IsAntialias = true, Color = IsCutOff() ? SKColors.Red : SKColors.Black };
            var area = SKRect.Create(place + new SKPoint(0, LabelHeight), Size);
            canvas.DrawImage(image, _part, area, new SKSamplingOptions(SKFilterMode.Linear));
            canvas.DrawText(Label, place.X, place.Y + font.Size, SKTextAlign.Left, font, paint);
            paint.Style = SKPaintStyle.Stroke;
            if (IsCutOff())
                canvas.DrawRect(area, paint);
        }

        private bool IsCutOff()
        {
            // Art that keeps its margins, has a border or lies in an atlas that does not trim is
            // never marked.
            if (painting.Art.KeepsMargins || painting.Art.Border != default || !Atlas.Of(painting.Art.Name).Trims)
                return false;
            // Only a top byte above 48 counts as paint, so a faint fringe at the edge is not
            // reported.
            bool IsPainted(int x, int y) => raster.Pixels[y * raster.Width + x] >> 24 > 48;
            return Enumerable.Range(0, raster.Width).Any(x => IsPainted(x, 0) || IsPainted(x, raster.Height - 1))
                || Enumerable.Range(0, raster.Height).Any(y => IsPainted(0, y) || IsPainted(raster.Width - 1, y));
        }
    }
}
