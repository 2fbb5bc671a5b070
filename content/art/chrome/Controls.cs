/*
 * Draws buttons, round buttons, bars and their fills, the slider knob and the scroll thumb.
 * Sprites runs InColor over Chrome's list of colours, so a colour added there gains both button
 * sizes, a round button and a bar fill, named after it. Controls that come in one colour are
 * listed singly.
 */
using static Hexhold.Art.Chrome;

namespace Hexhold.Art;

/// <summary>Buttons, switches, sliders and bars.</summary>
internal sealed class Controls : IPainter
{
    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Colors.SelectMany(tone => InColor(tone.Name, tone.Color)),
            Whole("round_navy", 160, 160, () => Disc(72, "#4a5680")),
            Whole("round_rim", 160, 160, () => Stroke(Circle(0, 0, 66), Ink, 15) + Stroke(Circle(0, 0, 66), Brass, 9)),
            Whole("close", 96, 96, () => Disc(42, Red) + Rod("M-14 -14L14 14M14 -14L-14 14", Cream, 9, 6)),
            Whole(
                "plus",
                48,
                50,
                () => Key(-20, -22, 40, 41, Green, 12) + Stroke("M-9 -3.5H9M0 -12.5V5.5", White, 4.6)
            ),
            Sliced("bar", 48, 30, 14, () => Solid(Box(1.3, 1.3, 45.4, 27.4, 13), Trough, 2.4, Ink)),
            Sliced("fill_white", 40, 24, 11, () => Fill(Box(0, 0, 40, 24, 11), Vertical(White, "#f0f0f0", "#bcbcc8"))),
            Whole("slider_knob", 56, 60, Knob),
            Sliced("scroll_thumb", 16, 48, 7, () => Solid(Box(1, 1, 14, 46, 6), Horizontal("#f7d070", "#c98a2c"), 2)),
        ];

    /// <summary>
    /// The bottom border is larger than the others because Key has a lip there, .42 of its radius:
    /// 8.8 units for the large button and 5.5 for the small one. Stretching must not reach it.
    /// </summary>
    private static IEnumerable<SpriteArt> InColor(string name, Color color) =>
        [
            Sliced($"button_{name}", 160, 96, new Border(34, 34, 34, 40), () => Key(3, 2, 154, 87, color, 21)),
            Sliced($"button_small_{name}", 64, 56, new Border(20, 20, 20, 24), () => Key(3, 2, 58, 48, color, 13)),
            Whole($"round_{name}", 160, 160, () => Disc(72, Shade(color, .08))),
            Sliced($"fill_{name}", 40, 24, 11, () => BarFill(color)),
        ];

    /// <summary>
    /// Has the same box and borders as fill_white, so the two are interchangeable in a bar.
    /// </summary>
    private static Drawing BarFill(Color color) =>
        Fill(Box(0, 0, 40, 24, 11), Vertical(Light(color, .4), color, Shade(color, .2)))
        + Stroke("M9 6.5H31", White, 3.2, .5);

    /// <summary>
    /// The inner face runs from dark at the top to light at the bottom, against the usual shading,
    /// which makes it look hollow.
    /// </summary>
    private static Drawing Knob() =>
        DropShadow(Circle(0, -1, 24), 3, 1.4)
        + Solid(Circle(0, -1, 24), Brass, 3, Ink)
        + Solid(Circle(0, -1, 15), Vertical("#e0a030", "#ffe9a0"), 1.5, "#9a6420");
}
