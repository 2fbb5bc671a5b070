using Hexhold.Art;

namespace Hexhold.Baker;

/// <summary>The icon that Windows shows for the program's file: a table of PNG pictures in the usual sizes.</summary>
internal static class IconFile
{
    private const int HeaderBytes = 6;
    private const int EntryBytes = 16;

    private static readonly int[] Sizes = [16, 32, 48, 256];

    public static byte[] Of(SpriteArt art)
    {
        var pictures = Array.ConvertAll(Sizes, size => Draw(art, size));
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)Sizes.Length, 0]);
        var start = HeaderBytes + EntryBytes * Sizes.Length;
        for (var i = 0; i < Sizes.Length; i++)
        {
            // 256 is written as 0. One plane, 32 bits a pixel.
            writer.Write([(byte)Sizes[i], (byte)Sizes[i], 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(start);
            start += pictures[i].Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }

    private static byte[] Draw(SpriteArt art, int size) =>
        Painting.Of(art with { Scale = size / art.Frame.Width }).Rasterise().ToPng();
}
