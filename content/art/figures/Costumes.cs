/*
 * Supplies the parts from which outfits are made, as drawings that Biped then poses. Each kind has
 * its own origin: heads and headgear lie round the middle of the head, torsos and capes use the
 * figure's coordinates with the neck near y -19, weapons point up from the hand at the origin, and
 * shields lie round their centre. Parts that take a Pose use it for what changes with the view or
 * with death, and the robe also for its stride. Moving a part's origin would shift it on each
 * figure that wears it.
 */
namespace Hexhold.Art;

/// <summary>Heads, clothes and arms that several figures share, in the places that <see cref="Outfit"/> gives them.</summary>
internal static class Costumes
{
    /// <summary>
    /// The mammoth's tusks and toenails in Beasts use this colour too.
    /// </summary>
    public static readonly Color Bone = "#efe8d2";
    public static readonly Color Iron = "#8b93a6";
    public static readonly Color Mithril = "#9fe6f5";
    public static readonly Color Ginger = "#c96a2c";

    /// <summary>
    /// The hair colour is used only from behind, where a cap of hair covers the skin. From the
    /// front the head stays bald with eyes, so a figure with hair needs Hair as well.
    /// </summary>
    public static Drawing Face(Pose pose, Color skin, Color hair, Color? eyes = null)
    {
        var ball = Solid(Oval(.6, 0, 5.4, 5.2), Linear((0, 0), (1, 1), Light(skin, .15), skin, Shade(skin, .12)), .7);
        return ball
            + (
                pose.IsBack
                    ? Solid(
                        "M-5.2 1Q-5.5 -5.6 .6 -5.5Q5.5 -5.2 5.6 -1.5Q2.5 -1 2 4.6Q-4 6 -5.2 1Z",
                        Vertical(Light(hair, .15), Shade(hair, .15)),
                        .6
                    )
                    : Eyes(pose, eyes ?? Ink)
            );
    }

    /// <summary>
    /// Closed eyes are drawn in Ink whatever the colour. The view is not checked here; Face does
    /// that before it calls.
    /// </summary>
    public static Drawing Eyes(Pose pose, Color color) =>
        pose.IsDead
            ? Stroke("M1 .8h1.8M3.9 .8h1.6", Ink, .7)
            : Fill(Oval(1.8, .6, .75, 1.1) + Oval(4.6, .6, .7, 1.1), color);

    public static Drawing Hair(Pose pose, Color color) =>
        When(
            !pose.IsBack,
            Solid(
                "M-5.2 3Q-7 -6.5 .5 -6.4Q6.2 -6.2 6.2 -1.6Q2 -2 .5 -3.4Q-1 -.5 -2.4 -.5V3.6Z",
                Vertical(Light(color, .2), color),
                .6
            )
        );

    /// <summary>
    /// Length is the y of the tip, measured from the middle of the head. The curves bend one unit
    /// above it, so 8 gives a tip at 8 and bends at 7, and the end stays rounded at other lengths.
    /// </summary>
    public static Drawing Beard(Pose pose, Color color, double length = 8) =>
        When(
            !pose.IsBack,
            Solid($"M-1.4 2.2Q3 2.2 6.1 2.5Q5.8 {length - 1} 2.5 {length}Q-1.2 {length - 1} -1.4 2.2Z", color, .6)
        );

    /// <summary>
    /// The jaw comes first and the cranium covers its upper part down to y 4.2, just above the
    /// teeth at 4.3. In death the sockets stay and only the glow goes out.
    /// </summary>
    public static Drawing Skull(Pose pose, Color glow) =>
        Solid(Box(-.6, 2.5, 5.6, 3.8, 1), Shade(Bone, .1), .6)
        + Solid(Oval(.4, -.6, 5.2, 4.8), Linear((0, 0), (1, 1), White, Bone, Shade(Bone, .2)), .7)
        + When(
            !pose.IsBack,
            Fill(Oval(1, .2, 1.4, 1.6) + Oval(4.2, .2, 1.1, 1.5), Ink)
                + Stroke("M1 4.3v1.6M2.4 4.3v1.6M3.8 4.2v1.6", Ink, .4)
                + When(!pose.IsDead, Fill(Circle(1.2, .3, .6) + Circle(4.3, .3, .55), glow))
        );

    /// <summary>
    /// From the front the rim stops at x -1.5 and leaves the face open; from behind it runs on to x
    /// 4 and covers the head. The band is the same in both views.
    /// </summary>
    public static Drawing Helmet(Pose pose, Color metal, Color band) =>
        Solid(
            pose.IsBack
                ? "M-5.8 4V-2Q-5.5 -8 .3 -8.2Q6.2 -8 6.4 -1.8H4V4Q-1 5.6 -5.8 4Z"
                : "M-5.8 3.5V-2Q-5.5 -8 .3 -8.2Q6.2 -8 6.4 -1.8H-1.5V4Z",
            Cylinder(metal),
            .7
        ) + Stroke("M-5.6 -2H6.2", band, 1.1);

    /// <summary>A closed helmet with a slit to look through.</summary>
    public static Drawing GreatHelm(Pose pose, Color metal, Color band, Color slit) =>
        Solid("M-6 4.5V-3Q-5.5 -8.6 .4 -8.6Q6.4 -8.6 6.8 -3L7.2 3.5Q1 7.4 -6 4.5Z", Cylinder(metal), .7)
        + Stroke("M-5.8 -2.8H6.6", band, 1)
        + When(
            !pose.IsBack,
            Fill("M-.6 -1.2H7V1H4.6V4.6H3V1H-.6Z", Ink)
                + When(!pose.IsDead, Fill(Oval(1.6, -.1, 1, .55) + Oval(5.4, -.1, .9, .55), slit))
        );

    /// <summary>
    /// Scaled about its root before it is moved to the crown of the helmet at y -8, so a larger
    /// plume stays attached.
    /// </summary>
    public static Drawing Plume(Color color, double size = 1) =>
        Solid("M1.5 0Q1 -5 -4 -4Q-8.5 -3 -9 2.5Q-5 -1 -1.5 .4Z", Vertical(Light(color, .25), color), .7)
            .At(0, -8, size);

    public static Drawing Horns(Color color) =>
        Solid(
            "M-4.6 -3.4Q-11.5 -4.5 -9.4 -12.5Q-8.4 -7.4 -3.6 -6.6Z" + "M5.2 -3.6Q11.6 -5 9.6 -12.5Q8.6 -7.6 4 -6.6Z",
            Vertical(Light(color), Shade(color, .12)),
            .6
        );

    /// <summary>
    /// The front outline curves back from the brow to leave the face free, while the one from
    /// behind closes over it.
    /// </summary>
    public static Drawing Hood(Pose pose, Color color) =>
        Solid(
            pose.IsBack
                ? "M6.4 -2.2Q4 -8 -2 -7L-9.5 -7.5Q-6.5 -4 -6.5 0Q-7 6 0 6.2Q4.6 6 4 2Z"
                : "M6.4 -2.2Q4 -8 -2 -7L-9.5 -7.5Q-6.5 -4 -6.5 0Q-7 5 -1 6Q-2.5 -2 6.4 -2.2Z",
            Vertical(Light(color, .3), Shade(color, .15)),
            .7
        );

    public static Drawing Feather(Color color) => Solid("M-1 -5.6Q-6.5 -8 -5 -13Q-.5 -10.5 -1 -5.6Z", color, .5);

    public static Drawing Crown(Color metal, Color gem, double height)
    {
        // Three peaks with two notches between them: a height of 7 puts the outer peaks at y -10,
        // the middle one at -11 and the notches at -6.15. The base stays at -2.6, so the height
        // never changes the fit.
        Shape points =
            $"M-5.6 -2.6L-6.4 {-3 - height}L-3 {-3 - height * .45}L.6 {-4 - height}L3.8 {-3 - height * .45}L6.8 {-3 - height}L6.2 -2.6Z";
        return Solid(points, Cylinder(metal), .6) + Solid(Circle(2, -4, 1), gem, .4);
    }

    public static Drawing Tunic(Pose pose, Color color) =>
        Solid("M-4.5 -19H4.5L5.6 -7Q0 -5 -5.6 -7Z", Cylinder(color), .7)
        + Stroke("M-5 -10.3H5", Beam, 1.5)
        + When(!pose.IsBack, Fill(Box(.5, -11.2, 2, 1.9), Gold));

    public static Drawing Plate(Pose pose, Color metal, Color trim) =>
        Solid("M-5 -19.3H5Q6.4 -14 4.8 -10.4L6 -6.6Q0 -4.6 -6 -6.6L-4.8 -10.4Q-6.4 -14 -5 -19.3Z", Cylinder(metal), .7)
        + Stroke("M-4.7 -10.4H4.7M-5.4 -7.2Q0 -5.4 5.4 -7.2", trim, 1)
        + When(!pose.IsBack, Fill(Star(1.6, -14.8, 2.2, 1.1, 4), trim));

    public static Drawing Robe(Pose pose, Color color, Color trim)
    {
        // Shifts the lower edge with the stride while the shoulders stay. The trim must use the
        // same value: at a stride of 1 the edge runs from x -6.2 to 8.2 and its border from -5.4
        // to 7.5.
        var hem = pose.Stride * 1.2;
        return Solid($"M-4.4 -19.3H4.4L{7 + hem} -2.4Q0 -.4 {-7.4 + hem} -2.4Z", Cylinder(color), .7)
            + Stroke(
                $"M{-6.6 + hem} -3.2Q0 -1.4 {6.3 + hem} -3.2M-4.9 -12H4.9"
                    + (pose.IsBack ? "" : $"M1.6 -18.6L{2.2 + hem} -2.6"),
                trim,
                1
            );
    }

    /// <summary>
    /// Hangs from y -20, close to the point at -19 about which Biped swings a burden, so the top
    /// hardly moves while the hem sways.
    /// </summary>
    public static Drawing Cape(Color color) =>
        Solid(
            "M1 -20Q-9 -20 -13.5 -4.5Q-10 -5.5 -8 -2.8Q-5 -5 0 -3.6Z",
            Linear((0, 0), (1, 1), Light(color, .2), color, Shade(color, .35)),
            .7
        );

    public static Drawing Quiver() =>
        (Stroke("M-1 -6v-3M1 -6v-3.5", White, 1.3) + Solid(Box(-2, -6, 4, 11, 1), Leather, .7)).At(-6, -16, 1, -22);

    /// <summary>
    /// Size changes the radii alone; the shading depth of .8 and the line of .7 stay as they are.
    /// </summary>
    public static Drawing ShoulderPlate(Color metal, double size = 1) =>
        Cel(Oval(0, 0, 3.2 * size, 2.6 * size), metal, .8, .7);

    public static Drawing KiteShield(Color color) =>
        Solid(
            "M-4 -5Q0 -6.5 4 -5V0Q4 4.5 0 6.8Q-4 4.5 -4 0Z",
            Horizontal(Light(color, .2), Shade(color, .15)),
            1.4,
            Ink
        )
        + Stroke("M-3.6 -4.7Q0 -6 3.6 -4.7V0Q3.6 4.2 0 6.3Q-3.6 4.2 -3.6 0Z", "#f3ead4", .8)
        + Fill(Circle(0, -.3, 1.5), Gold);

    /// <summary>
    /// The colour fills two opposite quarters and leaves wood in the others. The boss covers the
    /// point where they meet.
    /// </summary>
    public static Drawing RoundShield(Color color) =>
        Solid(Oval(0, 0, 4.8, 5.6), Wood, .9)
        + Fill("M0 0V-5.2Q4.4 -4.6 4.5 0ZM0 0V5.2Q-4.4 4.6 -4.5 0Z", color)
        + Solid(Circle(0, 0, 1.5), Steel, .5);

    public static Drawing Sword(double size = 1.1, Color? metal = null, Color? guard = null)
    {
        // Without a metal the two halves start from different colours, White and a pale blue; with
        // one, both come from it. The doubled stop at .5 below sets them against each other with a
        // hard ridge.
        var (lit, dark) = (Light(metal ?? White, .4), Shade(metal ?? "#c4d2e4", .12));
        return (
            Solid("M-1.5 -2V-15L0 -18.5L1.5 -15V-2Z", Horizontal((0, lit), (.5, lit), (.5, dark), (1, dark)), .6)
            + Rod("M-3.2 -2H3.2", guard ?? Gold, 1.2, 1)
        ).Scaled(size);
    }

    public static Drawing Axe() =>
        Rod("M0 3V-17", Wood, 1.5, 1.1)
        + Solid("M-1.6 -15.5H1Q4 -16 6 -19.5Q9.6 -13.5 6 -8Q4 -11.5 1 -12H-1.6Z", Horizontal(Iron, White), .6);

    /// <summary>
    /// The string is not part of it: Biped.BowString ties that at (-1, -10) and (-1, 10), just
    /// inside the tips of a bow of size 1, which are at y -11 and 11.
    /// </summary>
    public static Drawing Bow(Color wood, double size = 1) =>
        Rod($"M-1 {-11 * size}Q{9 * size} 0 -1 {11 * size}", wood, 1.7 * size, 1);

    /// <summary>
    /// The head is drawn round its own origin and lands 2 units above the pole's end at -15, so it
    /// must reach down at least that far to look attached.
    /// </summary>
    public static Drawing Staff(Color wood, Drawing head) => Rod("M0 11V-15", wood, 1.5, 1.1) + head.At(0, -17);

    /// <summary>A stone that shines the more, the further a spell has got.</summary>
    public static Drawing Orb(Pose pose, Color color, double radius)
    {
        // Measured in radii of the stone: for a radius of 1.8 the halo is 3.6 at its smallest and
        // 7.56 at the peak of the spell.
        var halo = radius * pose.Attacking(2, 2.2, 2.8, 3.6, 4.2, 2.8, 2.2);
        return When(!pose.IsDead, Glow(0, 0, halo, halo, color, .7))
            + Solid(Circle(0, 0, radius), RadialAt((.35, .3), .7, White, color, Shade(color)), .5);
    }
}
