using Hexhold.WorldMap;

namespace Hexhold.Art;

/// <summary>The scale that the world map and the town share: a hex is 120 drawing units and 10 world units wide.</summary>
internal static class WorldArt
{
    public const double UnitsPerWorldUnit = 12;
    public const int Looks = 3;

    /// <summary>A hex seen from above, clockwise from its far corner.</summary>
    public static readonly IReadOnlyList<Point> HexCorners =
    [
        (0, -64),
        (60, -32),
        (60, 32),
        (0, 64),
        (-60, 32),
        (-60, -32),
    ];

    public static readonly Frame BuildingFrame = Frame.Standing(190, 160, 62);

    public static Shape Hexagon(double scale = 1) => Polygon(HexCorners.Select(corner => corner * scale));

    public static SpriteArt MapSprite(string name, Frame frame, Func<Drawing> draw, double scale = 2.3) =>
        new(name, frame, draw, scale) { PixelsPerUnit = scale * UnitsPerWorldUnit, ShrinksToFit = true };

    /// <summary>Set on the map smaller than it is drawn, so that buildings on neighbouring hexes stand clear of each other.</summary>
    public static SpriteArt OnHex(string name, Func<Drawing> draw) =>
        new(name, BuildingFrame, draw, Scale: 2.2) { PixelsPerUnit = 32, ShrinksToFit = true };

    /// <summary>A map building's looks, from the humblest (1) to the grandest.</summary>
    public static IEnumerable<SpriteArt> Growing(BuildType type, Func<int, Drawing> draw) =>
        Enumerable.Range(1, Looks).Select(look => OnHex(NameOf("world", type, look), () => draw(look)));

    public static string NameOf(string atlas, BuildType type, int look) =>
        $"{atlas}/{type.ToString().ToLowerInvariant()}_{look}";

    /// <summary>Structures with their silhouette line, on a yard that widens with the look.</summary>
    public static Drawing Lot(int look, Drawing structures, Color? earth = null) =>
        Clutter.Yard(41 + look * 4, 23 + look * 2, earth) + structures.Inked();

    public static T ByLook<T>(int look, T first, T second, T third) =>
        look switch
        {
            1 => first,
            2 => second,
            _ => third,
        };
}
