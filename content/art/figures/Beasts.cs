/*
 * Draws a bear, a mammoth and a dragon in a given pose. Bear and Mammoth each build a body with
 * its head, describe one leg as a function of its colour, and give both to OnFourLegs, which sets
 * the four legs and applies the walk, the rearing and the fall. Dragon does without that method
 * and moves itself by Phase and Motion. Parts are added from far to near, and the finished sum is
 * inked once, so the silhouette runs round the whole beast and not round each limb.
 */
namespace Hexhold.Art;

/// <summary>The creatures on four legs, and the one with wings.</summary>
internal static class Beasts
{
    public static Drawing Bear(Pose pose)
    {
        Color fur = "#8a5a38";
        // Frames 1 to 4 of an attack show the open jaw; the first frame and those from 5 on keep
        // the mouth shut.
        var roars = pose.Motion == Motion.Attack && pose.Frame is > 0 and < 5;
        Drawing Leg(Color color) =>
            Cel("M-5 -4Q0 -8 5 -4L3.6 9Q7 10 6.6 13H-3.6Q-5 6 -5 -4Z", color, 1.4, .8)
            + Stroke("M4 11.4l.6 1.6M6 11.2l1 1.6", Cream, .7);
        var face =
            Solid("M4 -1.6Q13 -2 13.4 2.4Q12 5.6 4 5Z", "#d8b088", .7)
            + Fill(Oval(12.4, .4, 1.7, 1.3), Ink)
            + (pose.IsDead ? Stroke("M3 -2.6h2.4", Ink, .8) : Fill(Oval(4.4, -2.8, 1, 1.2), Ink));
        var jaw =
            Solid("M3 3L12 4L10 10Q5 10 2 6Z", "#a83838", .7)
            + Fill("M9 4.6L9.8 7L10.8 4.6ZM8 9.2L8.6 7L9.6 9.4Z", White);
        // The face goes under or over the skull according to the view. From behind it is added
        // first, so the skull, which ends at x 9, hides the eye at 4.4 and leaves just the end of
        // the muzzle, which reaches 13.4. The jaw lies under the skull in both views.
        var head =
            Solid(Circle(3, -7.4, 2.6), Shade(fur), .7)
            + When(roars, jaw)
            + When(pose.IsBack, face)
            + Cel(Oval(1, 0, 8, 7.4), fur, 1.6, .8)
            + Solid(Circle(-3.6, -6.2, 2.9), fur, .7)
            + When(!pose.IsBack, face);
        var body =
            Solid(Circle(-21, -21, 2.8), fur, .7)
            + Cel(
                "M-21 -18Q-21 -31 -8 -30Q2 -35 11 -29Q19 -24 15 -13Q10 -7 -2 -8Q-21 -6 -21 -18Z",
                fur,
                3,
                .9,
                Stroke("M-12 -24l-2 3M-6 -26l-2 3M1 -22l-2 3M-9 -16l-2 3M6 -27l-2 3", Shade(fur, .35), .8)
            );
        // The head is part of the body that OnFourLegs lifts, so it rises with the forequarters,
        // and in a fall it turns by up to 22 degrees more.
        return OnFourLegs(pose, Leg, 13, body + head.At(16, -24, 1, pose.Fall * 22), rearing: 34).Inked(1.1);
    }

    public static Drawing Mammoth(Pose pose)
    {
        Color wool = "#8c5634";
        Drawing Leg(Color color) =>
            Cel(
                "M-4.6 -5H4.6L4.2 13H-4.2Z",
                color,
                1.2,
                .5,
                Fill(Circle(-1.6, 12.8, 1.3) + Circle(1.2, 12.8, 1.3) + Circle(3.6, 12.8, 1.1), Costumes.Bone)
            );
        // Fourteen tufts step evenly in x, from -17 to 14.2, while i * 7 % 13 scatters their
        // heights: 0, 7, 1, 8, 2 and so on, added to -27. The pattern looks random but is the same
        // in each frame, so the wool does not flicker.
        var shag = Join(
            Enumerable.Range(0, 14).Select(i => (Shape)$"M{-17 + i * 2.4} {-27 + i * 7 % 13}q-1 2.6 -.4 5")
        );
        var body =
            Rod("M-20 -24Q-25 -21 -24 -14", wool, 1.4, 1)
            + Cel(
                "M-21 -20Q-20 -32 -8 -33Q3 -41 12 -34Q18 -26 16 -10L13 -7L11 -9.6L8 -6L5 -9L1.6 -6L-1 -9L-5 -6L-7.6 -9L-11 -6.4L-14 -9.4L-17.6 -7L-21 -11Z",
                wool,
                3,
                .55,
                Stroke(shag, Shade(wool, .35), .5)
            );
        Drawing Tusk(Color ivory) =>
            Solid("M4 4Q9 14 17 11Q22 8 20.6 0Q18 8.4 13 7.6Q9 7 7 2.4Z", Vertical(White, ivory), .45);
        var curl = pose.Attacking(Sin(pose.Phase) * 1.5, -6, -16, -24, 0, 1, 0);
        // A negative curl lifts the trunk and pushes it forward. At 0 its tip is at (13.6, 19),
        // near the ground once the head is in place; at -24 it is at (18.4, -9.8), above the root.
        var trunk = Rod(
            $"M6 0Q{12 - curl * .2} 6 {10 - curl * .3} {13 + curl * .6}Q{9.4 - curl * .3} {19 + curl} {13.6 - curl * .2} {19 + curl * 1.2}",
            Light(wool, .1),
            3.6,
            1
        );
        var eye = When(
            !pose.IsBack,
            pose.IsDead
                ? Stroke("M3.4 -2.6h2", Ink, .6)
                : Fill(Circle(4.6, -2.6, .85), Ink) + Stroke("M2.8 -4.6L6.4 -3.4", Ink, .6)
        );
        // The far tusk is darker, set off by (3, -1.6) and added first, so that trunk and skull
        // cover its root. The near tusk comes last, in front of both.
        var head =
            Tusk(Shade(Costumes.Bone, .3)).At(3, -1.6)
            + trunk
            + Cel("M-7 2Q-9 -12 1 -12.6Q9 -10 9 1Q7 7 0 7Q-6 7 -7 2Z", wool, 1.6, .55)
            + Solid(Puff(0, -11.4, 4, 2, 7), Shade(wool, .25), .45)
            + Cel("M-2 -6Q-10 -8 -9.6 -1Q-8 6 -2.6 3Z", Shade(wool, .18), 1, .5)
            + eye
            + Tusk(Costumes.Bone);
        return OnFourLegs(pose, Leg, 12, body + head.At(15, -27, 1, pose.Fall * 10), rearing: 22, Shade(wool, .1))
            .Inked(.6);
    }

    /// <summary>In flight, round the middle of its body.</summary>
    public static Drawing Dragon(Pose pose, Color side)
    {
        // The player's is the one on the button; the wings tell the side.
        var scales = side == Blue ? Troops.DragonHide : "#54406a";
        Color belly = "#ffdf98";
        var beat = Cos(pose.Phase);
        Drawing Wing(Color color, Color sails, double reach)
        {
            Shape sail = "M8 0Q16 -22 6 -46Q-18 -52 -46 -40Q-30 -36 -34 -24Q-20 -25 -22 -11Q-12 -14 -10 0Z";
            var wing =
                Cel(sail, sails, 2.5, 1, Stroke("M6 -46L-34 -24M6 -46L-22 -11M6 -46L-9 -2", Shade(color, .2), 1.2))
                + Rod("M7 0Q16 -22 6 -46Q-18 -52 -45 -40", color, 3, 1.6)
                + Solid("M5 -47L11 -54L9 -44Z", Cream, .7);
            // The wing is drawn fully raised and squeezed in height to make it beat. With a reach
            // of 1 the factor runs from 1 at the top to -.56 at the bottom, where the wing hangs
            // mirrored below its root. Factors between -.25 and .25 become .25, because near 0 the
            // wing would shrink to a line.
            var height = (.22 + .78 * beat) * reach;
            return wing.Scaled(1, Abs(height) < .25 ? .25 : height);
        }
        var wag = Sin(pose.Phase) * 4;
        // The fin and the tail use the same wag, up to 4 units either way, so the fin stays on the
        // tip. The near end of the tail has fixed points and stays joined to the body.
        var tail =
            Solid($"M-66 {wag - 3}L-76 {wag - 8}L-72 {wag}L-77 {wag + 6}L-65 {wag + 3}Z", Gold, .9)
            + Cel($"M-16 -8Q-34 -6 -46 2Q-56 {wag + 4} -68 {wag - 1}Q-58 {wag + 12} -44 10Q-30 8 -16 9Z", scales, 2, 1);
        // Each point becomes a small triangle that the body, added later, covers at the base. The
        // row has a gap between x -17 and 26, where the near wing is rooted.
        var spines = Solid(
            Join(
                ((Point[])[(-38, -2), (-28, -6), (-17, -9), (26, -11), (34, -15)]).Select(at =>
                    Polygon(at + (-4, 2), at + (-3, -6), at + (4, 1))
                )
            ),
            Gold,
            .8
        );
        Drawing Claw(double x) =>
            Rod($"M{x} 7L{x - 5} 16L{x - 11} 18", scales, 4.4, 1.8)
            + Stroke($"M{x - 12} 17l-3 2M{x - 11} 20l-2 2.6", Cream, 1.2);
        var body = Cel(
            "M-22 0Q-18 -12 2 -11Q20 -10 28 -13Q36 -19 46 -17L48 -5Q38 -6 30 3Q20 14 0 13Q-18 12 -22 0Z",
            scales,
            3,
            1.1,
            Stroke("M-16 11Q14 20 30 4Q38 -4 47 -4", belly, 8)
                + Dashed("M-16 10Q14 18 29 3Q38 -5 47 -5", Shade(belly, .25), 6, .7, 4)
        );
        // This is the angle of the jaw in degrees, and it also decides about the fire: the glow
        // needs more than 10, so it shows throughout an attack and not at the resting 3.
        var gape = pose.Motion == Motion.Attack ? 24 : 3;
        var jaw = (
            Solid("M0 -1L19 0Q19 4 13 5Q4 7 -2 4Z", Mix(scales, belly, .4), .9)
            + Fill("M9 -.4L10.4 -3.4L12 -.2ZM14.6 -.2L16 -3L17.2 0Z", White)
        ).At(2, 3, 1, gape);
        var head =
            Solid("M1 -7Q-6 -16 -15 -16Q-8 -11 -4 -3ZM-3 -3Q-9 -7 -15 -5Q-8 -3 -4 2Z", Cream, .8)
            + When(gape > 10, Glow(20, 8, 11, 9, Orange, .95))
            + jaw
            + Cel("M-5 0Q-4 -9 5 -9Q11 -8 14 -5L23 -3Q26 1 23 4L2 5Q-4 5 -5 0Z", scales, 1.8, 1)
            + When(
                !pose.IsBack,
                Solid("M5 -5L11 -3L6 -1Z", "#fff06a", .6) + Stroke("M8 -4v2.4", Ink, .9) + Fill(Circle(21, -1, .8), Ink)
            );
        // The far wing goes behind everything and the near one in front. The shift of beat * 2
        // moves the body against the wings: 2 units down when they are up, 2 units up when they
        // are down.
        return (
            Wing(Shade(scales, .3), side, .9).At(14, -7)
            + tail
            + spines
            + body
            + Claw(-8)
            + Claw(16)
            + head.At(46, -12)
            + Wing(scales, Light(side, .3), 1).At(3, -5)
        )
            .At(0, beat * 2)
            .Inked(1.3);
    }

    /// <summary>Walks, rears up before a blow, and sinks down with its legs splayed.</summary>
    private static Drawing OnFourLegs(
        Pose pose,
        Func<Color, Drawing> leg,
        double halfLength,
        Drawing body,
        double rearing,
        Color? legColor = null
    )
    {
        var color = legColor ?? "#7d5032";
        var swing = pose.Motion == Motion.Move ? pose.Stride * 22 : 0;
        // These are fractions of the full rearing angle. For the bear's 34 degrees the peak is 34,
        // and -.08 gives -2.7, a slight dip of the forequarters as the blow lands.
        var rise = pose.Attacking(0, .3, .8, 1, -.08, -.04, 0) * rearing;
        var splay = pose.Fall * 72;
        // Turns the front part about the hind hip and not about the origin: the first At brings
        // the point (-halfLength, -13) to the origin, the second turns it there and puts it back,
        // raised by the bob.
        Drawing Raised(Drawing front) => front.At(halfLength, 13).At(-halfLength, -13 - pose.Bob * .6, 1, -rise);
        // Swing has the same sign for the far hind and near front leg, and the opposite sign for
        // the other two, so diagonal pairs step together. Splay turns hind and front legs opposite
        // ways, which spreads them in a fall. The front legs fold by rise on top of the turn that
        // Raised gives them, and the body comes last to cover the tops of the legs.
        var beast =
            leg(Shade(color)).At(4 - halfLength, -13.5, 1, splay - swing)
            + Raised(leg(Shade(color)).At(halfLength - 1, -13.5, 1, swing - splay - rise))
            + leg(color).At(-halfLength, -13, 1, splay + swing)
            + Raised(leg(color).At(halfLength - 5, -13, 1, -swing - splay - rise * 1.4) + body);
        return beast.At(0, pose.Fall * 8);
    }
}
