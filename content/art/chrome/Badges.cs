/*
 * Draws the cells that hold items, the shields, and the small badges and pips. Sprites made with
 * Sliced are laid out from the top-left corner and stretch between their borders, while those made
 * with Whole are laid out round the origin, so a drawing cannot move from one to the other without
 * a shift. The cell variants share one outline, and both shields share another.
 */
using static Hexhold.Art.Chrome;

namespace Hexhold.Art;

/// <summary>Item cells, level badges and shields.</summary>
internal sealed class Badges : IPainter
{
    /// <summary>
    /// An index into Rarities. From this one upwards a cell gets faint rays.
    /// </summary>
    private const int Epic = 3;
    /// <summary>
    /// This index gets its own fiery glow and two sparkles, on top of the rays.
    /// </summary>
    private const int Legendary = 4;

    /// <summary>
    /// Filled, empty and dark cells share this outline, so a cell can change state without its edge
    /// moving.
    /// </summary>
    private static readonly Shape CellOutline = Box(4, 3, 112, 111, 17);

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Enumerable
                .Range(0, Rarities.Count)
                .Select(rarity => Sliced($"cell_{rarity}", 120, 120, 28, () => Cell(rarity))),
            Sliced("cell_empty", 120, 120, 28, EmptyCell),
            Sliced("cell_dark", 120, 120, 28, DarkCell),
            Sliced("cell_selected", 140, 140, 40, Selection),
            Whole("shield_white", 72, 76, () => Shield("#f0f0f0")),
            Whole("shield_field", 72, 76, () => Fill(HeaterShield, Vertical("#ffffff", "#c4c4cc")).Scaled(1.42)),
            Sliced("badge_alert", 40, 40, 19, Alert),
            Whole("badge_level", 84, 84, LevelStar),
            Whole("pip_on", 18, 18, () => Solid(Star(0, 0, 7.5, 5.4, 4), Gold, 1)),
            Whole("pip_off", 18, 18, () => Solid(Star(0, 0, 7.5, 5.4, 4), "#596184", 1)),
        ];

    /// <summary>
    /// Other rarities derive their glow from their own colour, lightened in the middle and shaded
    /// outwards. The rays reach past the well and are clipped to it.
    /// </summary>
    private static Drawing Cell(int rarity)
    {
        var color = Rarities[rarity];
        var well = Box(13, 12, 94, 93, 9);
        Stop[] glow =
            rarity == Legendary
                ? ["#ffc04a", "#d8601c", "#7a2420"]
                : [Light(color, .08), Shade(color, .38), Shade(color, .68)];
        return DropShadow(CellOutline, 3, 1.4, .4)
            + Solid(CellOutline, Vertical(Light(color, .65), Light(color, .15), color), 3, Ink)
            + Solid(well, RadialAt((.5, .45), .72, glow), 1.8, LineOf(color))
            + When(rarity >= Epic, Clip(well, Fill(Star(60, 58, 90, 18, 10), White, .17)))
            + When(rarity == Legendary, Fill(Star(24, 23, 8, 2, 4) + Star(98, 22, 5, 1.4, 4), White));
    }

    /// <summary>
    /// The edge is stroked last, over the inner shadow, to stay crisp.
    /// </summary>
    private static Drawing EmptyCell() =>
        Fill(CellOutline, "#d3b582") + Sunken(CellOutline, "#8a6436", 5, .45) + Stroke(CellOutline, "#a9864f", 2.4);

    /// <summary>
    /// The dashes run 8 units inside the outline on every side, with the corner radius reduced from
    /// 17 to 12.
    /// </summary>
    private static Drawing DarkCell() =>
        Solid(CellOutline, Navy, 3, Ink).Faded(.78) + Dashed(Box(12, 11, 96, 95, 12), "#dfe8ff", 2.4, 9, 9.4, .6);

    /// <summary>
    /// Centred over a 120-unit cell, this 140-unit sprite puts its rim 3 units outside the cell's
    /// outline.
    /// </summary>
    private static Drawing Selection()
    {
        var rim = Box(11, 10, 118, 117, 20);
        return Stroke(rim, "#ffd23e", 12).Blurred(2.5) + Stroke(rim, Ink, 8) + Stroke(rim, "#fff8d0", 4.5);
    }

    /// <summary>
    /// Spans 38 by 40 units round the origin; callers scale it to the sprite.
    /// </summary>
    private static Shape HeaterShield => "M-19 -17Q-6 -17 0 -21Q6 -17 19 -17V2Q19 12 0 19Q-19 12 -19 2Z";

    private static Drawing Shield(Color color)
    {
        var shield = HeaterShield;
        var face = Vertical(Light(color, .2), color, Shade(color, .35));
        return (DropShadow(shield, 3, 1.2) + Stroke(shield, Ink, 6) + Solid(shield, face, 2.6, "#fff3d0")).Scaled(1.52);
    }

    /// <summary>
    /// Centred on (20, 20) because Sliced draws from the corner. Borders of 19 leave 2 units to
    /// stretch.
    /// </summary>
    private static Drawing Alert() =>
        Solid(Circle(20, 20, 18), Vertical("#ff7a5a", "#d42a2a"), 3, Ink)
        + Stroke(Circle(20, 20, 15.2), "#ffe0c8", 1.8);

    private static Drawing LevelStar() =>
        DropShadow(Star(0, 0, 37, 30, 8), 2, 1.2)
        + Solid(Star(0, 0, 37, 30, 8), Brass, 3, Ink)
        + Solid(Circle(0, 0, 24), NavyFace, 1.6);
}
