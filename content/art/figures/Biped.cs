/*
 * Puts an Outfit together into a figure that stands with its feet at y 0. Pieces poses the parts
 * and lists them from back to front, each tagged with its slot, and Armed works out the arm and
 * the weapon for the outfit's grip. Draw merges that list, inks it and topples it, Rider leaves
 * out the legs, the ink and the fall, and Overlay uses the order and the tags to cut out one slot.
 * An overlay fits its figure because both take the same list and the same Toppled.
 */
namespace Hexhold.Art;

/// <summary>Joints an outfit's pieces together in a pose.</summary>
internal static class Biped
{
    private const double Silhouette = 1.1;

    /// <summary>
    /// A leg is 8.5 long, so from this height the boots stand on y 0. The upper body leans about
    /// the same point.
    /// </summary>
    private static readonly Point Hip = (0, -8.5);

    /// <summary>The pieces that equipment can replace.</summary>
    public enum Slot
    {
        Body,
        Armor,
        Helmet,
        Weapon,
    }

    /// <summary>
    /// The streak is added after inking and toppling, so it gets no silhouette and does not turn
    /// with the figure.
    /// </summary>
    public static Drawing Draw(Outfit outfit, Pose pose, double line = Silhouette) =>
        Toppled(Each(Pieces(outfit, pose, hasLegs: true), piece => piece.Drawing).Inked(line), pose)
        + Streak(outfit, pose);

    /// <summary>From the waist up, for a saddle.</summary>
    public static Drawing Rider(Outfit outfit, Pose pose) =>
        Each(Pieces(outfit, pose, hasLegs: false), piece => piece.Drawing);

    /// <summary>Only one slot's pieces, less whatever hides them, to lay over the same pose of the plain figure.</summary>
    public static Drawing Overlay(Outfit outfit, Pose pose, Slot slot)
    {
        var overlay = Drawing.Empty;
        // Pieces behind the slot's first one cannot hide it and are skipped. From there on, the
        // slot's own pieces are added and the others rub out what they cover. For Armor seen from
        // the front, the torso is added, then head, helmet, weapon and arm are cut from it, and
        // the pauldron goes on last, uncut.
        foreach (var piece in Pieces(outfit, pose, hasLegs: true).SkipWhile(piece => piece.Slot != slot))
            overlay = piece.Slot == slot ? overlay + piece.Drawing.Inked(.7) : overlay.Erased(piece.Drawing);
        return Toppled(overlay, pose);
    }

    /// <summary>A boot hanging from the origin.</summary>
    public static Drawing Leg(Color color, double build = 1) =>
        Solid("M-2 0H2V5.5Q5 6 4.6 8.5H-2.2Z", Horizontal(Light(color, .15), Shade(color, .12)), .7).Scaled(build, 1);

    private static Drawing Toppled(Drawing figure, Pose pose) =>
        figure.At(pose.Fall * 13, -pose.Fall * 3.5, 1, -pose.Fall * 86);

    private static List<(Slot Slot, Drawing Drawing)> Pieces(Outfit outfit, Pose pose, bool hasLegs)
    {
        // Moves the hip to the origin, leans the piece there and puts it back, raised by the bob.
        // Grips other than Swing take .4 of the lean.
        Drawing Upper(Drawing piece) =>
            piece.At(0, -Hip.Y).At(Hip - (0, pose.Bob), 1, pose.Lean * (outfit.Grip == Grip.Swing ? 1 : .4));
        // Keeps the chin on the collar whatever the head's size: the centre is at y -23.5 for size
        // 1 and at -22.4 for .78, always 5 head units above -18.5.
        Drawing OnNeck(Drawing piece) => Upper(piece.At(0, -18.5 - 5 * outfit.HeadSize, outfit.HeadSize));
        var swing = pose.Stride * 28;
        var legs = When(
            hasLegs,
            Leg(Shade(outfit.Legs, .25), outfit.Build).At(Hip + (2, 0), 1, -swing)
                + Leg(outfit.Legs, outfit.Build).At(Hip - (2, 0), 1, swing)
        );
        var (weapon, arm) = Armed(outfit, pose);
        // Turns the burden about the shoulders at y -19. While moving it trails by 4 to 14 degrees
        // and swings twice per cycle, once for each step; otherwise it stirs by 1 degree.
        var burden = Upper(
            outfit
                .Burden.At(0, 19)
                .At(0, -19, 1, pose.Motion == Motion.Move ? 9 + 5 * Sin(2 * pose.Phase) : Sin(pose.Phase))
        );
        var torso = (Slot.Armor, Upper(outfit.Torso));
        (Slot, Drawing)[] head = [(Slot.Body, OnNeck(outfit.Head)), (Slot.Helmet, OnNeck(outfit.Headgear))];
        (Slot, Drawing)[] armed = [(Slot.Weapon, Upper(weapon)), (Slot.Body, Upper(arm))];
        var pauldron = (Slot.Armor, Upper(outfit.Pauldron.At(-2.5, -16.5)));
        // From behind, the weapon and arm come first and the burden and shield cover the torso;
        // from the front this is reversed. Overlay relies on this order too.
        return pose.IsBack
            ?
            [
                .. armed,
                (Slot.Body, legs),
                torso,
                pauldron,
                (Slot.Body, burden.At(2, 0) + Upper(outfit.Shield.At(-5, -13))),
                .. head,
            ]
            : [(Slot.Body, burden + legs + Upper(outfit.Shield.At(6.5, -13.5))), torso, .. head, .. armed, pauldron];
    }

    private static (Drawing Weapon, Drawing Arm) Armed(Outfit outfit, Pose pose)
    {
        var sway = pose.Motion == Motion.Move ? pose.Stride * 7 : Sin(pose.Phase) * 2;
        var (shoulderX, arm, tilt) = outfit.Grip switch
        {
            Grip.Swing => (
                pose.Attacking(-3.5, -3.5, -4, -4, 2, 2, -1),
                pose.Attacking(135 + sway, 170, 205, 225, 5, 35, 85),
                pose.Attacking(-16 + sway, -25, -48, -68, 78, 112, 35)
            ),
            Grip.Thrust => (
                -3,
                pose.Attacking(100 + sway, 120, 150, 165, 15, 25, 70),
                pose.Attacking(-4, 45, 80, 88, 102, 102, 50)
            ),
            Grip.Shoot => (
                2.5,
                pose.Attacking(28 + sway, 5, -14, -20, -22, -14, 10),
                pose.Attacking(22 + sway, 5, -14, -20, -22, -14, 10)
            ),
            _ => (
                2.5,
                pose.Attacking(35 + sway, 0, -35, -55, -5, 5, 20),
                pose.Attacking(6 + sway / 2, 0, -8, -14, 48, 42, 20)
            ),
        };
        // Seen from behind and not attacking, a swung or thrust weapon moves to the other
        // shoulder. This must precede the test for death, which starts from these angles.
        if (pose.IsBack && pose.Motion != Motion.Attack && outfit.Grip is Grip.Swing or Grip.Thrust)
            (shoulderX, arm, tilt) = (3.5, 45 + sway, 16 + sway);
        // The arm sinks by up to 30 degrees but not past 110, and the weapon's tilt fades to 0 as
        // the fall completes.
        if (pose.IsDead)
            (arm, tilt) = (Min(arm + 30 * pose.Fall, 110), tilt * (1 - pose.Fall));

        Point shoulder = (shoulderX, -16);
        var hand = shoulder + Polar(double.DegreesToRadians(arm), 6);
        // The sleeve stops 4.5 units along the 6 to the hand. The minimum of .8 keeps a slight
        // figure's hand at radius 1.52, just enough to reach back over that end.
        var limb =
            Rod(Line(shoulder, shoulder.Towards(hand, .75)), outfit.Sleeve, 3 * outfit.Build, 1.3)
            + Solid(Circle(hand.X, hand.Y, 1.9 * Max(outfit.Build, .8)), outfit.Hand, .6);
        var held = outfit.Grip == Grip.Shoot ? BowString(pose) + outfit.Weapon : outfit.Weapon;
        return (held.At(hand, 1, tilt), limb);
    }

    private static Drawing BowString(Pose pose)
    {
        // The string is drawn back by up to 8 units and then returns to 0, which also removes the
        // arrow, since it is shown only while pull is above 0.
        var pull = pose.Attacking(0, 2, 6, 8, 0, 0, 0);
        var arrow =
            Stroke(Line((-1 - pull, 0), (16 - pull, 0)), "#fff1cf", .9)
            + Fill(Polygon((15 - pull, -1.3), (18.5 - pull, 0), (15 - pull, 1.3)), White);
        return Stroke(Line((-1, -10), (-1 - pull, 0), (-1, 10)), "#fff6e0", .55, .99) + When(pull > 0, arrow);
    }

    private static Drawing Streak(Outfit outfit, Pose pose) =>
        When(pose.IsStriking && outfit.Grip == Grip.Swing, Fill("M4 -39Q29 -38 29 -17Q23 -33 4 -39Z", White, .8));
}
