/*
 * Supplies the pieces from which portraits and heroes' heads are put together, in one coordinate
 * system, so that they fit without being moved. Man and Woman give a complete face through the
 * shared Head and Eyes, and the caller adds hair, beards and headgear with +. The order is the
 * caller's task: Shoulders, LongHair and Plume go before the face, and coverings such as Fringe,
 * Hood and Helm after it. Symmetrical parts are drawn at negative x and mirrored by Gear.Paired.
 */
namespace Hexhold.Art;

/// <summary>The parts of a face seen from the front, 66 units wide, with the origin between the eyes.</summary>
internal static class Faces
{
    public static readonly Color Ginger = "#c96a2c";
    public static readonly Color Silver = "#eceaf2";

    /// <summary>A three-toned shape with the line of a portrait.</summary>
    public static Drawing Form(Shape shape, Color color, double depth = 5, Drawing? detail = null) =>
        Cel(shape, color, depth, 2, detail);

    /// <summary>
    /// The neck starts at y 26, above the chin at about 38, so the face must be added afterwards to
    /// cover its upper end.
    /// </summary>
    public static Drawing Shoulders(Color cloth, Drawing? detail = null, Color? skin = null) =>
        Form("M-72 90Q-70 46 -30 40H30Q70 46 72 90Z", cloth, 7, detail)
        + Cel("M-14 26V42Q0 56 14 42V26Z", Shade(skin ?? Skin, .15), 3, 2);

    /// <summary>
    /// A positive frown drops the inner ends of the brows and a negative one lifts them; the left
    /// brow is turned and then mirrored. The nose is mixed from the same skin as the face, so
    /// another skin colour carries through.
    /// </summary>
    public static Drawing Man(Color brows, Color? eyes = null, Color? skin = null, double frown = 0) =>
        Head("M-33 -12Q-33 -42 0 -42Q33 -42 33 -12V8Q30 38 0 39Q-30 38 -33 8Z", skin ?? Skin)
        + Eyes(eyes ?? "#2a6a8a")
        + Gear.Paired(Solid("M-11 0Q-2 -7 9 0V4Q-2 -1 -11 0Z", Shade(brows, .15), 1).At(-15, -12, 1, frown))
        + Solid(
            "M-4 2Q-9 14 -4 16Q0 18 4 16Q9 14 4 2",
            Mix(skin ?? Skin, "#ee8868", .35),
            1.4,
            Shade(skin ?? Skin, .55)
        )
        + Solid("M-11 24Q0 27 11 24Q8 33 0 33Q-8 33 -11 24Z", "#fff6ea", 1.5, "#5a2620");

    /// <summary>
    /// Shares Head and Eyes with Man, but the face is 62 wide and the eyes are stretched by 1.12 in
    /// height only.
    /// </summary>
    public static Drawing Woman(Color brows, Color eyes, Color? skin = null, Color? lips = null) =>
        Head("M-31 -12Q-31 -41 0 -41Q31 -41 31 -12V4Q27 29 0 37Q-27 29 -31 4Z", skin ?? Skin)
        + Eyes(eyes).Scaled(1, 1.12)
        + Gear.Paired(Stroke("M-24 -12Q-16 -17 -7 -13", Shade(brows), 2.2) + Stroke("M-22 -2l-4 -3", Ink, 2))
        + Stroke("M-3 13Q0 15.5 3 13", Shade(skin ?? Skin, .5), 1.6)
        + Solid("M-9 22Q-3 20 0 22Q3 20 9 22Q5 29 0 29Q-5 29 -9 22Z", lips ?? "#d8505a", 1)
        + Stroke("M-7 23Q0 26 7 23", Cream, 1.3);

    /// <summary>A full beard that ends <paramref name="length"/> below the eyes, with the mouth showing.</summary>
    public static Drawing Beard(Color hair, double length = 62) =>
        Form(
            $"M-34 6Q-26 18 -16 16H16Q26 18 34 6Q40 32 26 46L21 42Q15 {length - 6} 0 {length}Q-15 {length - 6} -21 42L-26 46Q-40 32 -34 6Z",
            hair,
            5,
            Stroke("M-22 28q0 8 4 12M-7 42q1 8 5 13M9 40q0 7 -3 12M24 28q0 6 -3 10", Shade(hair, .4), 1.5)
        )
        + Solid("M-10 25Q0 28 10 25Q7 34 0 34Q-7 34 -10 25Z", "#fff6ea", 1.5, "#5a2620")
        + Moustache(hair);

    /// <summary>
    /// A beard covers the mouth that Man drew, so Beard paints a mouth again and then adds this
    /// over it. A caller that uses Beard needs no second moustache.
    /// </summary>
    public static Drawing Moustache(Color hair) =>
        Cel(
            "M0 16Q-14 11 -21 20Q-25 24 -29 22Q-22 32 -10 26L0 22L10 26Q22 32 29 22Q25 24 21 20Q14 11 0 16Z",
            Light(hair, .12),
            2,
            1.6
        );

    /// <summary>Goes behind the head and shoulders.</summary>
    public static Drawing LongHair(Color hair) =>
        Form(
            "M0 -48Q-44 -48 -43 0Q-42 28 -52 52Q-30 64 0 50Q30 64 52 52Q42 28 43 0Q44 -48 0 -48Z",
            Shade(hair, .12),
            6
        );

    /// <summary>
    /// Comes down both sides of the face to y 6 and leaves the middle open, so it works only when
    /// added after the face.
    /// </summary>
    public static Drawing Fringe(Color hair) =>
        Form(
            "M-35 6Q-44 -46 0 -47Q44 -46 35 6Q30 -16 10 -27Q-6 -14 -29 -15Z",
            hair,
            4,
            Stroke("M8 -40Q-4 -26 -22 -24M16 -38Q28 -30 32 -16", Shade(hair), 1.4)
        );

    /// <summary>Hangs from the left temple.</summary>
    public static Drawing Braid(Color hair, Color ribbon) =>
        Form("M-36 62l-7 14h14Z", hair, 2)
        + Repeat(5, i => Cel(Oval(-35 + i % 2 * 2 - 1, 56 - i * 11, 7.5 + i * .3, 8), hair, 2.5, 1.6))
        + Solid(Box(-42, 60, 12, 5, 2), ribbon, 1.4);

    /// <summary>The part of a hood that frames the face; it is drawn over it.</summary>
    public static Drawing Hood(Color cloth, Color trim)
    {
        // Runs anticlockwise while the hood's outer edge runs clockwise, so joining the two cuts a
        // hole through which the face shows.
        Shape opening = "M0 -33Q-30 -26 -33 6Q-30 34 0 48Q30 34 33 6Q30 -26 0 -33Z";
        // The strokes along the opening hide the cut edge. The first is 6 wide under one of 3.4,
        // which leaves a line of 1.3 on each side.
        return Form("M0 -62Q46 -50 47 10Q50 44 0 60Q-50 44 -47 10Q-46 -50 0 -62Z" + opening, cloth, 5)
            + Stroke(opening, LineOf(trim), 6)
            + Stroke(opening, trim, 3.4);
    }

    /// <summary>An open helmet with a brow band and cheek plates.</summary>
    public static Drawing Helm(Color metal, Color trim) =>
        Gear.Paired(Form("M-43 -20L-29 -18Q-31 4 -26 18Q-36 22 -43 12Z", metal, 3))
        + Form(
            "M-42 -20C-45 -48 -22 -62 0 -64C22 -62 45 -48 42 -20Z",
            metal,
            9,
            Stroke("M-32 -36Q-27 -50 -14 -54", White, 4, .9)
        )
        + Cel("M-5 -67Q0 -72 5 -67L7 -24H-7Z", trim, 2.5)
        + Cel("M-45 -28Q0 -39 45 -28V-16Q20 -23 6 -21L0 -14L-6 -21Q-20 -23 -45 -16Z", trim, 3, 1.8)
        + Gear.Paired(Fill(Circle(-36, -23.5, 1.6) + Circle(-22, -26, 1.6), Shade(trim, .55)));

    /// <summary>
    /// The root lies around y -54, where the dome of Helm covers it, so the plume has to be added
    /// before the helmet.
    /// </summary>
    public static Drawing Plume(Color color) =>
        Cel(
            "M-4 -54C-16 -92 22 -110 54 -96C76 -86 86 -64 88 -40Q76 -46 72 -54Q72 -38 64 -26Q58 -42 50 -50Q48 -42 42 -38Q34 -60 12 -50Z",
            color,
            6,
            2,
            Stroke("M6 -62Q20 -92 52 -82M18 -62Q38 -76 60 -58", Light(color, .4), 2)
        );

    /// <summary>
    /// The height moves the three points fully and the notches between them by only .4 of it. At 30
    /// the outer tips stand at y -54, the middle one at -62 and the notches at -40. At 5 they stand
    /// at -29, -37 and -30, so the band painted over them hides nearly all and little more than a
    /// circlet remains.
    /// </summary>
    public static Drawing Crown(Color metal, Color gem, double height = 30) =>
        Form(
            $"M-35 -26L-41 {-24 - height}L-21 {-28 - height * .4}L0 {-32 - height}L21 {-28 - height * .4}L41 {-24 - height}L35 -26Q0 -36 -35 -26Z",
            metal,
            4
        )
        + Cel("M-37 -31Q0 -41 37 -31V-22Q0 -32 -37 -22Z", metal, 2)
        + Gear.Gem(0, -34, 5, gem)
        + Gear.Paired(Gear.Gem(-22, -30, 3, gem));

    public static Drawing Horns(Color color) =>
        Gear.Paired(Form("M-36 -24Q-70 -28 -58 -72Q-52 -48 -28 -46Z", color, 4));

    /// <summary>
    /// The brim comes first so that the cone stands on it. The band is detail of the cone and not a
    /// layer of its own.
    /// </summary>
    public static Drawing PointedHat(Color cloth, Color band) =>
        Form("M-62 -20Q0 -52 62 -20Q40 -10 0 -20Q-40 -10 -62 -20Z", Shade(cloth, .15), 3)
        + Form(
            "M-32 -30Q-20 -60 2 -76Q24 -82 40 -64Q24 -68 20 -60Q28 -46 32 -30Q0 -22 -32 -30Z",
            cloth,
            5,
            Stroke("M-32 -34Q0 -26 32 -34", band, 8)
        );

    /// <summary>
    /// The ears come first and the outline covers their inner halves, so one pair serves the
    /// different widths of Man and Woman.
    /// </summary>
    private static Drawing Head(Shape outline, Color skin) =>
        Gear.Paired(Cel(Oval(-33, 4, 6, 9), skin, 2, 1.8))
        + Cel(outline, skin, 5, 2, Gear.Paired(Glow(-20, 12, 10, 7, "#f0705a", .55)), light: .3, shade: .18);

    /// <summary>
    /// The highlights are left out of the mirroring. At x -16 and 13 each lies 1.5 to the left of
    /// its pupil, at -14.5 or 14.5, so both eyes catch the light from the same side.
    /// </summary>
    private static Drawing Eyes(Color iris) =>
        Gear.Paired(
            Solid("M-22 -2Q-16 -9 -8 -1Q-10 5 -15 5Q-21 5 -22 -2Z", White, 1, "#8a5040")
                + Fill(Oval(-14.5, -.5, 4.2, 4.8), iris)
                + Fill(Oval(-14.5, -.5, 2.2, 2.7), Ink)
                + Stroke("M-23 -2Q-16 -9 -8 -1.5", Ink, 2)
        ) + Fill(Circle(-16, -2.4, 1.4) + Circle(13, -2.4, 1.4), White);
}
