/*
 * Builds the icons for parameters, buffs and grades, largely by reusing pictures from the
 * equipment, goods and building classes, so a change to a sword or helmet there shows here too.
 * Sprites is the whole table: each row gives a name and a function that draws it. Many rows go
 * through Marked, which shrinks the main picture to .88 and sets a second one at .52 in the lower
 * right corner. The mark is inked before it is shrunk, so its 2.5 outline ends up about 1.3 wide.
 */
using static Hexhold.Art.Gear;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The icons of parameters, buffs and building grades.</summary>
internal sealed class Qualities : IPainter
{
    /// <summary>
    /// Shared by the plus, the upward arrow, the recovering heart and the ground of the influence
    /// radius, which therefore change colour together.
    /// </summary>
    private static readonly Color Gain = "#7ed63e";

    /// <summary>
    /// AtEach draws places in the order given and does not sort them, so the squad's front helmet,
    /// at y = 11, must stay last to overlap the two behind. The grades run from 1 to 3, the three
    /// values that GradeStar has colours for.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Parameter("produceamount", () => Marked(Clutter.Sack().At(0, 22, 4.4), Plus())),
            Parameter("produceinterval", () => Marked(Cog(), Goods.Hourglass())),
            Parameter(
                "health",
                () => Piece(WarriorGear.Heart, "#ee4654", 4, Gleam("M-17 -7Q-16 -14 -10 -14")).Scaled(1.15)
            ),
            Parameter("attack", () => WarriorGear.Sword(2)),
            Parameter("attackinterval", () => Marked(WarriorGear.Sword(2), Clock())),
            Parameter("attackdistance", () => Target() + Arrow(Blue).At(12, -12, .66, 135)),
            Parameter("movespeed", WingedBoot),
            Parameter("timeactive", Goods.Hourglass),
            Parameter("timerecovering", () => Marked(Piece(WarriorGear.Heart, Gain, 4).Scaled(1.15), Clock())),
            Parameter("staminamax", () => Marked(Bolt(), Plus())),
            Parameter("crit", () => Piece(Star(0, 0, 29, 15, 8), "#ff7a2a") + Fill(Star(0, 0, 17, 8, 8), "#ffe873")),
            Parameter(
                "squadsize",
                () => AtEach([(-14, -9), (14, -9), (0, 11)], () => WarriorGear.Helmet(1).Scaled(.62))
            ),
            Parameter(
                "squadsmax",
                () => Architecture.Flag(Red, 22).At(-8, 16, 1.7) + Architecture.Flag(Blue, 19).At(-22, 27, 1.9)
            ),
            Parameter("power", Fist),
            Parameter("fireshotdamage", () => Arrow(Red).At(-3, 6, 1, -35) + Clutter.Flame().At(8, 4, 1.7)),
            Parameter("resurrectionskeleton", () => Marked(Skull().Scaled(1.1), Up())),
            Parameter(
                "radiusinfluence",
                () =>
                    Piece(Oval(0, 11, 28, 16), Gain)
                    + Dashed(Oval(0, 11, 20, 10), Cream, 2, 3, 4.4)
                    + Architecture.Flag(Blue, 20).At(-2, 12, 1.6)
            ),
            Parameter("storecapacity", () => Clutter.Barrel().At(0, 21, 4)),
            Parameter("combatconstructioncost", () => Marked(Hammer(), Coin())),
            Icon("buff_defence", () => WarriorGear.Shield(2)),
            Icon("buff_attackspeed", () => Marked(WarriorGear.Sword(2), Bolt())),
            Icon("buff_unitsproducetime", () => Marked(WarriorGear.Helmet(2), Up())),
            Icon("buff_movespeed", WingedBoot),
            Icon(
                "buff_freeze",
                () => Repeat(6, i => Stroke("M0 0V-26M-7 -22L0 -15L7 -22", "#b8ecff", 4).Turned(i * 60))
            ),
            .. Enumerable.Range(1, 3).Select(grade => Icon($"grade_{grade}", () => GradeStar(grade))),
        ];

    /// <summary>
    /// Adds the param_ prefix, so rows give the bare name; buffs and grades call Icon directly with
    /// their full names.
    /// </summary>
    private static SpriteArt Parameter(string name, Func<Drawing> draw) => Icon($"param_{name}", draw);

    /// <summary>A picture with a smaller one at its lower right.</summary>
    private static Drawing Marked(Drawing picture, Drawing mark) =>
        picture.At(-3, -3, .88) + mark.Inked(2.5).At(14, 14, .52);

    /// <summary>
    /// Both bars are in one path, so Rod lays the whole outline first and no line cuts across the
    /// middle. At Marked's .52 the arms span about 19 units.
    /// </summary>
    private static Drawing Plus() => Rod("M-18 0H18M0 -18V18", Gain, 14);

    private static Drawing Up() => Piece("M-11 25V0H-25L0 -27L25 0H11V25Z", Gain, 4);

    /// <summary>
    /// Serves both as a main picture, for stamina, and as a small mark, for attack speed, so it has
    /// to read at both sizes.
    /// </summary>
    public static Drawing Bolt() => Piece("M7 -29L-19 4H-2L-8 29L19 -8H3Z", "#ffd23e");

    /// <summary>
    /// The stroke of 6 on radius 16 covers 13 to 19, leaving cream bands on either side of it. The
    /// centre is moved down and left, away from the arrow that comes in at the upper right.
    /// </summary>
    private static Drawing Target() =>
        Piece(Circle(-2, 2, 25), Cream, 3, Stroke(Circle(-2, 2, 16), Red, 6) + Fill(Circle(-2, 2, 6), Red));

    /// <summary>
    /// A single boot with no shading, not a pair; the wing comes last to lie over it.
    /// </summary>
    private static Drawing WingedBoot() => Boot(Leather, "#e2c08a", 0).At(2, 1, 1.1) + Wing(White).At(-5, 7, 1.2);

    /// <summary>
    /// Four fingers, each 10.5 wide, start at x = -21 and end at 21, exactly the width of the palm.
    /// Their tops are at -22, -24, -24 and -22, so the middle two stand higher. The thumb is drawn
    /// last because it hides the fingers' lower ends.
    /// </summary>
    private static Drawing Fist() =>
        Piece(Box(-13, 12, 26, 15, 3), Gold, 2)
        + Piece("M-21 -12H21V4Q20 14 11 16H-11Q-21 12 -21 2Z", Steel)
        + Repeat(4, i => Piece(Box(i * 10.5 - 21, -25 + Abs(i - 1.5) * 2, 10.5, 22, 5), Steel, 2))
        + Piece(Box(-24, -4, 26, 11, 5.5), Steel, 2);

    /// <summary>
    /// The grade picks only the colour; the shape is the same for all three.
    /// </summary>
    private static Drawing GradeStar(int grade) =>
        Piece(Star(0, 2, 29, 14.5), ByTier<Color>(grade, "#f0a85c", "#e8eefa", Gold), 2);
}
