/*
 * Draws one frame of each of six kinds of soldier from a pose and a side's colour. Five of them
 * fill an Outfit and leave posing it to Biped.Draw. Cavalry instead gets a rider from Biped.Rider
 * and sets it on a horse that is drawn and animated here from the pose's Stride, Phase and Fall.
 * No state is kept between frames.
 */
using static Hexhold.Art.Costumes;

namespace Hexhold.Art;

/// <summary>The rank and file, living and not, in a side's colour.</summary>
internal static class Soldiers
{
    public static Drawing Swordsman(Pose pose, Color side) =>
        Biped.Draw(
            new Outfit(Tunic(pose, side), Face(pose, Skin, Beam), Sword(), Grip.Swing)
            {
                Headgear = Plume(side) + Helmet(pose, Steel, Shade(Steel, .4)),
                Shield = KiteShield(side),
            },
            pose
        );

    public static Drawing Archer(Pose pose, Color side) =>
        Biped.Draw(
            new Outfit(Tunic(pose, side), Face(pose, Skin, Beam), Bow("#f6cf80"), Grip.Shoot)
            {
                Headgear = Hood(pose, side) + Feather("#fff3d6"),
                Burden = Quiver(),
                Sleeve = Leather,
            },
            pose
        );

    public static Drawing Mercenary(Pose pose, Color side)
    {
        // The leather tunic shows no side, so the band across it, the helmet and the shield carry
        // the colour.
        var torso =
            Tunic(pose, Leather)
            + Stroke("M-3.8 -18L4.6 -9", side, 2.6)
            + Solid(Puff(0, -18, 5.6, 1.9, 8), "#d8c8a8", .5);
        var head = Face(pose, Skin, Thatch) + Beard(pose, Thatch, 9);
        return Biped.Draw(
            new Outfit(torso, head, Axe(), Grip.Swing)
            {
                Headgear = Horns(Bone) + Helmet(pose, Iron, side),
                Shield = RoundShield(side),
                Sleeve = Skin,
                Build = 1.12,
            },
            pose
        );
    }

    public static Drawing Skeleton(Pose pose, Color side)
    {
        var ribs =
            Rod("M0 -19V-8", Bone, 1.3, 1)
            + Rod(
                "M-3.6 -17.2Q0 -15.6 3.6 -17.2M-3.4 -14.6Q0 -13 3.4 -14.6M-2.6 -12.2Q0 -10.8 2.6 -12.2",
                Bone,
                1.1,
                1
            );
        var rag = Solid("M-4.2 -10H4.2L4.8 -5.4L2.4 -6.8L.4 -4.4L-1.8 -6.8L-4.8 -5.2Z", Shade(side, .15), .6);
        // Build thins the limbs to about half a soldier's and all three limb colours are Bone,
        // which turns the common body into a skeleton.
        return Biped.Draw(
            new Outfit(ribs + rag, Skull(pose, Light(side)), Sword(.95, "#c9a88a", Iron), Grip.Swing)
            {
                Sleeve = Bone,
                Hand = Bone,
                Legs = Bone,
                Build = .55,
            },
            pose
        );
    }

    public static Drawing Undead(Pose pose, Color side)
    {
        Color flesh = "#9dbb86";
        // The flesh is laid over the rags and the bone strokes over the flesh, so it reads as a
        // tear; another order would hide it.
        var rags =
            Solid("M-4.5 -19H4.5L5.8 -6L3.4 -8L1.6 -4.6L-.6 -7.6L-3 -5L-5.8 -6.6Z", Cylinder(Shade(side, .35)), .7)
            + Fill(Oval(1.6, -13.6, 1.7, 2.2), flesh)
            + Stroke("M.4 -14.4h2.4M.4 -12.8h2.4", Bone, .5);
        var head =
            Face(pose, flesh, "#4a4452", "#fff06a")
            + When(!pose.IsBack, Stroke("M2 3.4h3M-3 -3l2.6 1M-2 -3.6v2", Ink, .55));
        var cleaver =
            Rod("M0 2V-5", Beam, 1.4, 1)
            + Solid("M-1 -4V-15H4.6L5 -11L3.8 -10L5 -9V-4Z", Horizontal(Iron, "#d8c0a8"), .6);
        return Biped.Draw(
            new Outfit(rags, head.At(1.2, .8, 1, 8), cleaver, Grip.Swing)
            {
                Sleeve = flesh,
                Hand = flesh,
                Legs = "#55505e",
                Build = .85,
            },
            pose
        );
    }

    public static Drawing Cavalry(Pose pose, Color side)
    {
        var lance =
            Rod("M0 9V-22", "#e6c086", 1.3, 1.1)
            + Solid("M-1.6 -22L0 -28L1.6 -22Z", White, .6)
            + Solid("M0 -21L-8 -18L0 -15Z", side, .6);
        var torso = Tunic(pose, side) + Biped.Leg(Steel).At(1, -8.5, 1, -15);
        var outfit = new Outfit(torso, Face(pose, Skin, Beam), lance, Grip.Thrust)
        {
            Headgear = Plume(side) + Helmet(pose, Steel, Gold),
        };
        // As Fall goes from 0 to 1 the rider slides from (-3, -16) to (-7, -8) and turns 84
        // degrees anticlockwise, backwards on a horse that faces right. Fall peaks at 1.03, a turn
        // of about 86.5 degrees, before it settles.
        var rider = Biped.Rider(outfit, pose).At(-3 - pose.Fall * 4, -16 + pose.Fall * 8, .92, -pose.Fall * 84);
        // Sides other than Blue and Red share the last coat, so a new side needs no change here.
        var coat =
            side == Blue ? (Color)"#f0e4d0"
            : side == Red ? "#8a5a3c"
            : "#a8a4a8";
        // An attack rears the horse by 3, 8 and 11 degrees, then tips it 2 degrees forward on
        // frame 3, the blow. Moving rocks it 3 degrees each way.
        var pitch = pose.Motion == Motion.Move ? Sin(pose.Phase) * 3 : pose.Attacking(0, -3, -8, -11, 2, 1, 0);
        return (Horse(pose, coat, side).At(1, 0, 1.14) + rider).At(0, pose.Fall * 9 - pose.Bob, 1, pitch).Inked(1.1);
    }

    private static Drawing Horse(Pose pose, Color coat, Color cloth)
    {
        Color mane = "#4b3028";
        var swing = pose.Stride * 34;
        // Forelegs have a positive x and hind legs a negative one, so Sign splays them apart as
        // the horse falls: at Fall 1 a foreleg has turned 78 degrees forward and a hind leg 78
        // back.
        Drawing Leg(double x, double angle, Color color) =>
            (
                Solid("M-2.4 -1H2.4L1.3 6L1.6 11H-1.6L-1.4 6Z", color, .7)
                + Solid(Box(-1.8, 9.6, 3.8, 2.2), "#3d2c30", .5)
            ).At(x, -11.5, 1, angle - Sign(x) * pose.Fall * 78);
        var tail = Solid("M0 0Q-9 -2 -9 11Q-4 9 0 4Z", mane, .7)
            .At(-12, -19, 1, pose.Motion == Motion.Move ? 25 + swing / 3 : Sin(pose.Phase) * 6);
        var head =
            Solid(
                "M-5 1Q0 -8 5 -10L6 -13L8 -9.5Q11 -7 15 -2Q15 1.5 11.5 1L7 -1Q6 5 5 8Z",
                Vertical(Light(coat, .25), coat),
                .8
            )
            + Solid("M5.5 -10.5Q-2 -10 -5 0L-1.5 0Q1 -6 5.5 -8Z", mane, .6)
            + When(!pose.IsBack && !pose.IsDead, Fill(Circle(8.6, -5.6, .8), Ink))
            + Stroke("M12 -3L10.5 .5M11 -1Q3 3 -3 -1", Ink, .7);
        // The darker far legs come first, then the tail, the near legs and the body that hides
        // their joints. Unequal factors keep the legs out of step: at a swing of 34 the far
        // foreleg is at -44.2 degrees and the near one at -13.6.
        return Leg(-6, swing * .5, Shade(coat))
            + Leg(10, -swing * 1.3, Shade(coat))
            + tail
            + Leg(-9, swing, coat)
            + Leg(7, -swing * .4, coat)
            + Solid(
                "M-13 -16Q-13 -22 -5 -21H7Q13 -20 12 -13Q10 -9 4 -9.5H-7Q-13 -9.5 -13 -16Z",
                Vertical(Light(coat, .25), coat, Shade(coat, .25)),
                .8
            )
            + head.At(7, pose.IsBack ? -22 : -21, 1, pose.Fall * 55 + Sin(pose.Phase) * 2)
            + Solid("M-10 -21.5H5L6 -9.5Q-2 -7 -11 -9.5Z", Vertical(Light(cloth, .15), Shade(cloth, .15)), .7)
            + Stroke("M-10.3 -10.7Q-2 -8.3 5.4 -10.7", "#ffe9a8", 1.1);
    }
}
