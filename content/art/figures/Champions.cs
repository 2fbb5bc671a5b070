/*
 * Draws three bosses by filling in an Outfit for each and passing it to Biped.Draw, which poses
 * and inks it. Their parts come from Costumes, whose members are used here without the class name,
 * or from paths written in place. The pose also goes to those parts, because faces and trimmings
 * differ from behind or in death.
 */
using static Hexhold.Art.Costumes;

namespace Hexhold.Art;

/// <summary>The bosses that walk on two legs. They are drawn at a soldier's size and enlarged, so their lines are finer.</summary>
internal static class Champions
{
    /// <summary>
    /// Half the width that Biped uses by default, so at twice the size it looks as thick as a
    /// soldier's line.
    /// </summary>
    private const double Silhouette = .55;

    public static Drawing Giant(Pose pose)
    {
        Color hide = "#c9a27c";
        Color hair = "#5a4036";
        // The skull on the belt gets Ink as its glow, the colour of its sockets, so its eyes stay
        // dark while the giant lives.
        var torso =
            Cel(
                "M-6.4 -19.4Q0 -22 6 -19Q10 -13 7.4 -8Q0 -5 -7 -8Q-9 -14 -6.4 -19.4Z",
                hide,
                1.6,
                .5,
                When(!pose.IsBack, Stroke("M0 -15.6Q3 -14 6.4 -15.8M3.6 -11.2v.4", Shade(hide, .45), .45))
            )
            + Stroke("M-5 -19L6.6 -9.6", Leather, 1.5)
            + Cel(
                "M-7.4 -9.6Q0 -7.6 7.8 -9.6L7.4 -4.6L4.6 -5.8L2.6 -3.4L0 -5.4L-3 -3.6L-4.8 -5.8L-7.6 -4.6Z",
                "#8a6238",
                .8,
                .5,
                Fill(Oval(-3, -6.8, 1, .7) + Oval(3.6, -7, 1.1, .7), hair)
            )
            + When(!pose.IsBack, Skull(pose, Ink).At(2.4, -9, .3));
        var features =
            Stroke("M.2 -1.6L2.8 -.8M3.8 -.8L6 -1.6", hair, 1)
            + Solid(Oval(4.2, 2, 1.7, 1.3), Shade(hide, .1), .4)
            + Solid("M.6 5.2L1 2.8L2 5.2ZM5 5L5.8 2.8L6.2 4.8Z", White, .3);
        // The tuft comes first so that the face covers its lower edge, and the ear last so that it
        // lies over the beard. There is no call to Hair: from behind, Face paints the back of the
        // head in the hair colour by itself.
        var head =
            Solid(Puff(-1, -5.4, 3, 2, 6), hair, .5)
            + Face(pose, hide, hair)
            + Beard(pose, hair, 8.6)
            + When(!pose.IsBack, features)
            + Solid(Oval(-3.6, .6, 1.2, 1.7), hide, .5);
        // Drawn round the grip, with the handle ending at y 3 and the head up at -18, because
        // Biped sets a weapon's origin in the hand.
        var club =
            Cel(
                "M-1 3L-1.4 -6Q-4.2 -13 -3 -18Q0 -21 3.2 -18Q4.4 -13 1.4 -6L1 3Z",
                "#96622f",
                1,
                .5,
                Stroke("M-4 -11.4H4", Iron, 1.3)
            )
            + Solid("M3.4 -17L6.2 -16.4L3.7 -14.6ZM-3.2 -16L-6 -15L-3.3 -13.6ZM-.8 -19.4L.4 -22L1.4 -19.4Z", Bone, .35);
        return Biped.Draw(
            new Outfit(torso, head.At(1.6, .6), club, Grip.Swing)
            {
                Sleeve = hide,
                Hand = hide,
                Legs = Shade(hide, .12),
                Build = 1.4,
                HeadSize = .78,
            },
            pose,
            Silhouette
        );
    }

    public static Drawing IceMage(Pose pose)
    {
        Color ice = "#9fe2ff";
        // Hair and Beard draw nothing from behind, where Face takes over. At a head size of .85
        // the beard's 13 units end near y -11.7, about level with the line across the robe at -12.
        var head = Face(pose, "#cfe4f4", White, "#1668c8") + Hair(pose, White) + Beard(pose, White, 13);
        // Two stops at .5 give the shard a hard edge down its middle, light on the left and dark
        // on the right.
        var crystal =
            Orb(pose, ice, 1.8)
            + Solid("M0 -7L2.6 -1.6L0 3L-2.6 -1.6Z", Horizontal((0, White), (.5, ice), (.5, Water), (1, Sea)), .4);
        var torso = Robe(pose, "#3f8fd6", White) + Solid(Puff(0, -18.4, 6, 2, 9), White, .4);
        return Biped.Draw(
            new Outfit(torso, head, Staff("#dcecf8", crystal), Grip.Cast)
            {
                Headgear = Crown(ice, White, 7),
                Burden = Cape("#cfeaff"),
                Sleeve = "#3f8fd6",
                Hand = "#cfe4f4",
                Legs = Navy,
                HeadSize = .85,
            },
            pose,
            Silhouette
        );
    }

    public static Drawing Knight(Pose pose)
    {
        Color plate = "#555a74";
        Color blood = "#b82838";
        var spikes = Solid("M-2.6 -1.4L-4.4 -5.4L-.6 -2.6ZM0 -2.8L.4 -6.4L2 -2.4Z", Steel, .35);
        // The glowing line is added after Sword has been scaled, so its length is in final units:
        // it ends at -17, well below the tip at 18.5 * 1.3, about 24 units up.
        var sword = Sword(1.3, "#aab0c8", blood) + Stroke("M0 -5V-17", "#ff6a50", .45);
        // The head is empty because the closed helm hides it. Horns and plume come before the
        // helm, and the spikes before the shoulder plate, so that their roots are covered.
        return Biped.Draw(
            new Outfit(Plate(pose, plate, Gold), Drawing.Empty, sword, Grip.Swing)
            {
                Headgear = Horns("#c8c0b8") + Plume(blood, 1.1) + GreatHelm(pose, plate, Gold, "#ff6a50"),
                Shield = KiteShield("#33304a").Scaled(1.15),
                Burden = Cape(blood),
                Pauldron = spikes + ShoulderPlate(plate, 1.2),
                Sleeve = plate,
                Hand = Shade(plate),
                Legs = plate,
                Build = 1.15,
                HeadSize = .8,
            },
            pose,
            Silhouette
        );
    }
}
