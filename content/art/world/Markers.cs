/*
 * Offers the sprites for the map's markers, some in full colour, such as the smoke, pennants and
 * grave, and some in white. Sprites pairs a name and a frame with a function that draws the piece,
 * written in place or kept in a method below. Y grows downwards, so heights above a marker's foot
 * are negative. In a sum of drawings a later term is painted over an earlier one, so the order of
 * terms matters.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>What the game lays on the map to show its state. The marks on the ground are white, for it to tint.</summary>
internal sealed class Markers : IPainter
{
    private static readonly Color Pole = "#e2b06a";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            OnHex("world/scaffolding", Scaffolding),
            MapSprite(
                "world/smoke",
                Frame.Centred(34, 30),
                () => Cel(Puff(0, 0, 12, 10, 7), "#fbf4e8", 3, 0, shade: .14)
            ),
            MapSprite("world/pennant_blue", Frame.Standing(34, 42, 4), () => Pennant(Blue), 4),
            MapSprite("world/pennant_red", Frame.Standing(34, 42, 4), () => Pennant(Red), 4),
            MapSprite("world/grave", Frame.Standing(44, 34, 10), () => Gravestone(cross: true).Inked(1).Scaled(1.6)),
            MapSprite(
                "world/hex_outline",
                Frame.Centred(136, 144),
                () => Stroke(Hexagon(.94), White, 12).Blurred(3, .6) + Stroke(Hexagon(.94), White, 5),
                2
            ),
            MapSprite("world/hex_fill", Frame.Centred(124, 132), () => Fill(Hexagon(), White), 1.5),
            MapSprite("world/rune", Frame.Centred(76, 76), Rune),
            MapSprite(
                "world/chevron",
                Frame.Centred(28, 28),
                () => Solid("M-9 -10H-1L9 0L-1 10H-9L0 0Z", White, 1.8, "#6a6a78")
            ),
        ];

    /// <summary>Open enough to show the building that it is laid over.</summary>
    public static Drawing Scaffolding()
    {
        // Half the side of the square plan. The uprights stand along the two near sides, x = 25
        // and y = 25, and the far corner gets none.
        const double reach = 25;
        Shape Upright(double x, double y) => Line(Iso(x, y), Iso(x, y, 34));
        var poles =
            Upright(-reach, reach)
            + Upright(0, reach)
            + Upright(reach, -reach)
            + Upright(reach, 0)
            + Upright(reach, reach);
        // These climb from height 2 to 17, the level at which the planks lie, so a change to one
        // height needs the other.
        var braces =
            Line(Iso(-reach, reach, 2), Iso(0, reach, 17))
            + Line(Iso(reach, reach, 2), Iso(reach, 0, 17), Iso(reach, -reach, 2));
        var planks = Fabric.Plain("#ecc484");
        // The first walkway stops at y = 20, where the second begins, so they meet at the near
        // corner without overlapping.
        return (
            Crane(62, BlockPile(1, Stone)).At(44, -2)
            + Block(reach - 5, -reach, 5, 2 * reach - 5, 1.6, planks, z: 17)
            + Block(-reach, reach - 5, 2 * reach, 5, 1.6, planks, z: 17)
            + Rod(braces + Line(Iso(-reach, reach, 29), Iso(reach, reach, 29), Iso(reach, -reach, 29)), Wood, 1.3, 1.2)
            + Rod(poles, Pole, 2, 1.3)
            + Ladder(23).At(-22, 25)
            + BoardPile().At(27, 26, .8)
        ).Inked(1);
    }

    private static Drawing Pennant(Color side) =>
        (
            Rod("M0 0V-36M-12 -33H12", Beam, 1.4, 1)
            + Solid("M-10.5 -33H10.5V-16L0 -10L-10.5 -16Z", Vertical(Light(side, .15), Shade(side, .25)), 1.2, Gold)
            + Solid(Circle(0, -37.5, 1.8), Gold, .6)
        ).Inked(1.2);

    /// <summary>
    /// The ring's outer edge is at 27 + 1.7 = 28.7, so the arrowheads, whose bases lie at 28, join
    /// it. Their tips at 36 stay inside the frame's half-width of 38.
    /// </summary>
    private static Drawing Rune() =>
        Glow(0, 0, 36, 36, White, .3)
        + Stroke(Circle(0, 0, 27), White, 3.4)
        + Dashed(Circle(0, 0, 21), White, 1.6, 5, 6)
        + Repeat(4, i => Fill("M-5 -28L0 -36L5 -28Z", White).Turned(i * 90));
}
