/*
 * Stores finished pages as one block of bytes for the cache and restores them. Write and Read must
 * agree field by field, since the format has no tags or version: a change to one needs the same
 * change in the other.
 */
namespace Hexhold.Baker;

/// <summary>A finished page: its image, and for each sprite on it the table's cells that follow the page number.</summary>
internal sealed record PackedPage(int Width, int Height, byte[] Image, List<(string Name, string Cells)> Sprites)
{
    public static byte[] Write(IReadOnlyList<PackedPage> pages)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var page in pages)
        {
            writer.Write(page.Width);
            writer.Write(page.Height);
            writer.Write(page.Image.Length);
            writer.Write(page.Image);
            writer.Write(page.Sprites.Count);
            foreach (var (name, cells) in page.Sprites)
            {
                writer.Write(name);
                writer.Write(cells);
            }
        }
        return stream.ToArray();
    }

    public static List<PackedPage> Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        List<PackedPage> pages = [];
        // No page count is stored, so pages are read until the bytes run out.
        while (reader.BaseStream.Position < bytes.Length)
        {
            // Arguments are evaluated from left to right, which matches the order of writing; the
            // innermost read takes the image's length before its bytes.
            var page = new PackedPage(reader.ReadInt32(), reader.ReadInt32(), reader.ReadBytes(reader.ReadInt32()), []);
            for (var left = reader.ReadInt32(); left > 0; left--)
                page.Sprites.Add((reader.ReadString(), reader.ReadString()));
            pages.Add(page);
        }
        return pages;
    }
}
