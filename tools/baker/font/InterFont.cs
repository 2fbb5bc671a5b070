using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>One weight of the game's typeface, taken from the resource archive of the package that carries it.</summary>
/// <param name="growth">The share of the font size by which every stem is thickened.</param>
internal sealed class InterFont(SKTypeface typeface, float growth)
{
    private static readonly Dictionary<string, byte[]> Files = ReadArchive();

    // The package stops at bold, so the heaviest weight is grown from it.
    public static readonly InterFont ExtraBold = new(Load("Inter-Bold.ttf"), .022f);
    public static readonly InterFont SemiBold = new(Load("Inter-SemiBold.ttf"), 0);

    public SKFont Sized(float size) =>
        new(typeface, size)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
        };

    public float Advance(char character, float size)
    {
        using var font = Sized(size);
        return font.MeasureText(character.ToString()) + growth * size / 2;
    }

    /// <summary>The character's outline, without overlaps, with the pen at <paramref name="x"/> on the baseline.</summary>
    public SKPath Outline(char character, float size, float x = 0)
    {
        using var font = Sized(size);
        using var glyph = font.GetTextPath(character.ToString(), new SKPoint(x + growth * size / 4, 0));
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = growth * size,
            StrokeMiter = 2,
        };
        using var rim = growth > 0 ? pen.GetFillPath(glyph, 16) : null;
        using var merged = rim is null ? glyph.Simplify() : glyph.Op(rim, SKPathOp.Union);
        return merged.ToWinding() ?? new SKPath(merged);
    }

    private static SKTypeface Load(string file) => SKTypeface.FromData(SKData.CreateCopy(Files[file]));

    // The archive is the library's only resource: its length, the length of its index, the index, the data.
    private static Dictionary<string, byte[]> ReadArchive()
    {
        using var library = new PEReader(typeof(InterFont).Assembly.GetManifestResourceStream("inter")!);
        var resources = library.PEHeaders.CorHeader!.ResourcesDirectory;
        var archive = library.GetSectionData(resources.RelativeVirtualAddress).GetContent(0, resources.Size).ToArray();
        using var reader = new BinaryReader(new MemoryStream(archive, sizeof(int), archive.Length - sizeof(int)));
        var dataStart = 2 * sizeof(int) + reader.ReadInt32();
        reader.ReadInt32(); // the version
        Dictionary<string, byte[]> files = [];
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (name, offset, size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            files[Path.GetFileName(name)] = archive.AsSpan(dataStart + offset, size).ToArray();
        }
        return files;
    }
}
