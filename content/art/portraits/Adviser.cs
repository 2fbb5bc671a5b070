/*
 * Draws a portrait medallion and four interface pictures: a pointing hand, a ripple ring, a beam
 * of light and an arrow. Sprites gives each its name, frame and drawing. Medallion joins a body
 * and the Head below, both put together from parts in Faces and Gear, while the interface pictures
 * do not depend on one another.
 */
using static Hexhold.Art.Faces;
using static Hexhold.Art.Gear;

namespace Hexhold.Art;

/// <summary>The steward who teaches the game, his pointing glove, and the lights of his lessons.</summary>
internal sealed class Adviser : IPainter
{
    private const double Radius = 92;

    private static readonly Color Robe = "#2f6ac0";
    private static readonly Color Cap = "#8e2f4a";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            new("portraits/adviser", new Frame(-100, -122, 200, 228), Medallion, 1.5),
            new("ui/tutor_hand", new Frame(-50, -16, 190, 190), Glove),
            Chrome.Whole(
                "tutor_ripple",
                128,
                128,
                () => Stroke(Circle(0, 0, 54), Ink, 11, .45) + Stroke(Circle(0, 0, 54), Cream, 7)
            ),
            new("ui/tutor_beam", Frame.Standing(128, 256, 32), Beam) { PixelsPerUnit = 14 },
            new("ui/tutor_arrow", Frame.Standing(88, 130, 0), Arrow)
            {
                Border = new Border(0, 70, 0, 24),
                KeepsMargins = true,
                PixelsPerUnit = 40,
            },
        ];

    /// <summary>The bust sits in a brass ring, and the cap's feather rises out of it.</summary>
    private static Drawing Medallion()
    {
        var disc = Circle(0, 6, Radius);
        // The ink is wider than the brass over it, which leaves a dark edge of 2.5 on both sides.
        // The ring reaches 98.5 from the centre, just inside the frame's 100.
        var ring = Stroke(disc, Ink, 13) + Stroke(disc, Brass, 8);
        var chain = Dashed("M-44 46Q0 104 44 46", Gold, 7, .1, 9);
        var fur = Paired(Form("M-16 40Q-40 34 -62 50Q-44 62 -34 92L-22 92Q-26 62 -16 40Z", Cream, 4));
        var body = Shoulders(Robe, chain) + fur;
        // Only the body is clipped to the disc. The head comes after the ring, so cap and feather
        // can cross it. Both are scaled by 1.2; changing one alone would part head from shoulders.
        return Fill(disc, RadialAt((.42, .3), .75, "#bfe6f2", "#5fb0d4", "#3a6fa0"))
            + Clip(disc, body.Inked(2.5).At(0, 4, 1.2))
            + ring
            + Head().Inked(2.5).At(0, -4, 1.2);
    }

    private static Drawing Head()
    {
        var hair = Paired(Form("M-31 -22Q-50 -14 -45 12Q-40 20 -33 12Z", Silver, 3));
        var lens = Circle(-15, -1, 11.5);
        var spectacles =
            Paired(Fill(lens, White, .18) + Stroke(lens, LineOf(Gold), 3.6) + Stroke(lens, Gold, 1.8))
            + Stroke("M-4 -3Q0 -6 4 -3", Gold, 2);
        var feather = Cel(
            "M18 -44C22 -76 46 -94 70 -92C66 -70 50 -50 24 -38Z",
            Cream,
            4,
            1.8,
            Stroke("M22 -42Q40 -74 64 -88", Shade(Cream), 1.5)
        );
        var cap =
            Form("M-34 -28C-62 -34 -52 -66 -6 -66C38 -68 58 -42 34 -28Z", Cap, 7)
            + Form("M-36 -32Q0 -42 36 -32V-21Q0 -31 -36 -21Z", Shade(Cap, .25), 2);
        // The hair lies behind the face, the spectacles over brows and beard, and the feather
        // under the cap, which hides its quill. The negative frown lifts the inner ends of the
        // brows.
        return hair
            + Man(Silver, "#3a7a5a", frown: -9)
            + Beard(Silver, 66)
            + spectacles
            + feather
            + cap
            + Gem(22, -33, 5.5, Gold);
    }

    /// <summary>The tip of the forefinger is the origin.</summary>
    private static Drawing Glove()
    {
        Shape hand =
            "M-11 11Q-11 0 0 0Q11 0 11 11V44Q13 38 21 38Q30 38 31 48Q34 43 41 44Q49 45 50 55"
            + "Q53 51 59 53Q67 55 67 66V88Q67 106 56 118H2Q-8 108 -18 96L-36 72Q-40 62 -32 58Q-25 55 -19 62L-11 72Z";
        var seams = Stroke("M11 44V66M31 48V68M50 55V70M14 86V104M29 86V104M44 86V104", Shade(Cream, .45), 2.4);
        var cuff = Cel(Box(-6, 114, 70, 28, 8), Robe, 5, 2, Stroke("M-6 121H64", Gold, 5));
        // Turning around the origin keeps the fingertip at (0, 0) whatever the angle. The shadow
        // stays outside Inked and gets no outline.
        return (DropShadow(hand, 7, 4) + (Cel(hand, Cream, 7, 2, seams) + cuff).Inked(3.5)).Turned(-24);
    }

    /// <summary>
    /// Widens from 32 at the top to 112 at the foot and fades out upwards. The foot's curve reaches
    /// 22 below the origin, half way to its control point at 44. In this class the name means this
    /// method and not the colour that other painters use.
    /// </summary>
    private static Drawing Beam() =>
        Fill("M-16 -250H16L56 0Q0 44 -56 0Z", Vertical(Alpha(Sunlight, 0), Alpha(Sunlight, .8), Sunlight)).Blurred(3);

    /// <summary>
    /// The gradient runs across the arrow, so the colour does not change along the shaft.
    /// </summary>
    private static Drawing Arrow() =>
        Solid(
            "M0 -126L40 -72H17V-14Q17 -3 0 -3Q-17 -3 -17 -14V-72H-40Z",
            Horizontal(Light(Gold), Gold, Orange),
            4,
            Ink
        );
}
