using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Hexhold.Engine;

/// <summary>The baked sprites, by name.</summary>
public static class Sprites
{
    /// <summary>
    /// Must stay above White, whose initialiser reads it: static initialisers run in textual order.
    /// </summary>
    private static readonly Dictionary<string, Sprite> _byName = ReadIndex();
    private static readonly Dictionary<string, Sprite> _standIns = [];
    private static readonly Dictionary<string, Sprite[]> _frames = [];

    /// <summary>A plain white square.</summary>
    public static Sprite White { get; } =
        _byName.TryGetValue("ui/white", out var white) ? CentreOf(white) : Filled("white", 0xffffffff, 8);

    public static IReadOnlyCollection<Sprite> All => _byName.Values;

    /// <summary>The sprite, or a stand-in for a name that is then listed in <see cref="MissingContent"/>.</summary>
    public static Sprite Get(string name)
    {
        if (_byName.TryGetValue(name, out var sprite) || _standIns.TryGetValue(name, out sprite))
            return sprite;
        MissingContent.Report("sprite", name);
        return _standIns[name] = Filled(name, 0x90ff00ff, 48);
    }

    public static bool TryGet(string name, [NotNullWhen(true)] out Sprite? sprite) =>
        _byName.TryGetValue(name, out sprite);

    /// <summary>The sprites "name_0", "name_1" and so on; at least one. The array is shared.</summary>
    public static Sprite[] Frames(string name)
    {
        if (_frames.TryGetValue(name, out var known))
            return known;
        List<Sprite> frames = [Get(name + "_0")];
        while (TryGet($"{name}_{frames.Count}", out var frame))
            frames.Add(frame);
        return _frames[name] = [.. frames];
    }

    private static Dictionary<string, Sprite> ReadIndex()
    {
        var pages = new Dictionary<string, AtlasPage>();
        var sprites = new Dictionary<string, Sprite>();
        foreach (var cells in Content.ReadTable("baked/sprites.tsv"))
        {
            // A page's row must come before the rows of its sprites, or the page lookup throws. A
            // repeated sprite name keeps the last row.
            if (cells[0] == "page")
                pages[cells[1]] = new AtlasPage(
                    Content.PathOf("baked/" + cells[2]),
                    int.Parse(cells[3]),
                    int.Parse(cells[4])
                );
            else
                sprites[cells[1]] = ReadSprite(cells, pages[cells[2]]);
        }
        return sprites;
    }

    // The index measures from the top-left corner of the stored rectangle, y down.
    private static Sprite ReadSprite(string[] cells, AtlasPage page)
    {
        // Flips y around the pivot: size (20, 40) with pivot (10, 30) gives a painted rectangle
        // from (-10, -10) to (10, 30). Uv starts at the stored rectangle's lower edge and has a
        // negative height, so the picture stays upright.
        var (place, size, pivot, frameCorner, frameSize) = (Pair(3), Pair(5), Pair(7), Pair(9), Pair(11));
        var pageSize = new Vector2(page.Width, page.Height);
        return new Sprite
        {
            Name = cells[1],
            Texture = page,
            Painted = new Rect(-pivot.X, pivot.Y - size.Y, size.X, size.Y),
            Frame = new Rect(frameCorner.X - pivot.X, pivot.Y - frameCorner.Y - frameSize.Y, frameSize.X, frameSize.Y),
            Uv = new Rect(place.WithY(place.Y + size.Y) / pageSize, size.WithY(-size.Y) / pageSize),
            Border = new Padding(Number(13), Number(14), Number(15), Number(16)),
            PixelsPerUnit = Number(17),
        };

        float Number(int index) => float.Parse(cells[index], CultureInfo.InvariantCulture);
        Vector2 Pair(int index) => new(Number(index), Number(index + 1));
    }

    // Sampling one point keeps the edges hard at any size.
    private static Sprite CentreOf(Sprite sprite) =>
        new()
        {
            Name = sprite.Name,
            Texture = sprite.Texture,
            Frame = sprite.Frame,
            Painted = sprite.Frame,
            Uv = new Rect(sprite.Uv.Center, Vector2.Zero),
            PixelsPerUnit = sprite.Size.X,
        };

    /// <summary>
    /// The size sets the frame and the pixels per unit alike, so the square spans one world unit
    /// whatever its size.
    /// </summary>
    private static Sprite Filled(string name, uint rgba, float size)
    {
        var texture = new PixelTexture(1, 1);
        BitConverter.TryWriteBytes(texture.Pixels, rgba);
        var frame = new Rect(-size / 2, -size / 2, size, size);
        return new Sprite
        {
            Name = name,
            Texture = texture,
            Frame = frame,
            Painted = frame,
            Uv = new Rect(0, 0, 1, 1),
            PixelsPerUnit = size,
        };
    }
}
