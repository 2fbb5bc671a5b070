/*
 * Layers a brass hexagon, a sky-coloured one and the town symbol, shrunk to .74, into a single
 * sprite.
 */
namespace Hexhold.Art;

/// <summary>The program's icon: a keep on a hexagon.</summary>
internal static class WindowIcon
{
    public static readonly SpriteArt Art = new("icon", Frame.Centred(64, 64), Draw, Scale: 2);

    private static Drawing Draw() =>
        Solid(Hexagon(30.5), Brass, 2, Ink)
        + Solid(Hexagon(26), Vertical("#8fd4f4", Water), 1)
        + Symbols.Town().At(0, 0, .74);

    /// <summary>
    /// A three-pointed star whose inner corners lie as far out as its points has six equal sides.
    /// </summary>
    private static Shape Hexagon(double radius) => Star(0, 0, radius, radius, 3);
}
