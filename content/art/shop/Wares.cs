/*
 * Draws shop goods as layered vector pictures: chests, coins, a purse, a gift and more. The
 * methods are static, keep no state, and sum path-based parts into one Drawing; a later term
 * paints over an earlier one, so the order of the + operands decides what hides what. Standing
 * wares have the origin at their foot and y grows downwards, so heights are negative, while Awning
 * hangs below its origin. Both chests end with ChestBody, and GoldHeap scatters LyingCoin.
 */
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>What the traders lay out. Each stands on the origin and is some sixty units wide.</summary>
internal static class Wares
{
    private static readonly Color Gloom = "#4a2a24";

    /// <summary>
    /// The lid ends at y -28, where the body begins, so the body goes on last and its gold band
    /// hides the joint.
    /// </summary>
    public static Drawing Chest(Color wood) =>
        Piece("M-32 -28V-36Q-32 -52 -14 -52H14Q32 -52 32 -36V-28Z", Light(wood, .1), 3, Straps(-54, 28))
        + ChestBody(wood);

    /// <summary>With its lid thrown back, and the contents standing out of it.</summary>
    public static Drawing OpenChest(Color wood, Drawing contents) =>
        Piece("M-31 -28L-35 -58Q-35 -66 -26 -66H26Q35 -66 35 -58L31 -28Z", wood, 2)
        + Solid("M-27 -28L-30 -56Q-30 -61 -24 -61H24Q30 -61 30 -56L27 -28Z", Vertical("#8a2438", Gloom), 1)
        + contents.At(0, -27)
        + ChestBody(wood);

    /// <summary>
    /// The number of coins follows the radius and is cut to a whole number: a radius of 20 gives
    /// 22.
    /// </summary>
    public static Drawing GoldHeap(double radius) =>
        Cel(
            $"M{-radius} 2Q{-radius * .5} {-radius * .75} 0 {-radius * .7}Q{radius * .5} {-radius * .75} {radius} 2Z",
            Gold,
            2,
            1
        )
        + Repeat(
            (int)(radius * 1.1),
            _ =>
            {
                var x = Between(-.85, .85);
                // Squaring x lowers the ceiling towards the sides, so the coins follow the mound.
                // At x = 0 a coin lies at most .62 of the radius high, under the mound's peak of
                // .7; at x = .8 the limit is .36 * .62, about .22.
                return LyingCoin().At(x * radius, -Between(0, 1) * (1 - x * x) * radius * .62, 1, Between(-25, 25));
            }
        );

    /// <summary>
    /// The darker oval sits .9 lower and shows below the bright one as the coin's thickness.
    /// </summary>
    public static Drawing LyingCoin() =>
        Solid(Oval(0, .9, 4.6, 2.6), "#d08a1e", .6) + Solid(Oval(0, 0, 4.6, 2.5), Vary("#ffd95a"), .6, "#a9671f");

    public static Drawing Purse(Color cloth) =>
        Piece("M-9 -38L-16 -52Q-6 -47 0 -53Q6 -47 16 -52L9 -38Z", Light(cloth, .15), 2)
        + Piece("M-9 -39Q-30 -24 -26 -8Q-24 2 0 2Q24 2 26 -8Q30 -24 9 -39Z", cloth, 4)
        + Rod("M-10 -39Q0 -35 10 -39M8 -38q9 3 9 13", Gold, 2.4, 1.2)
        + Coin().At(-1, -16, .48);

    /// <summary>
    /// The lid's lower edge, y -32, overlaps the box's top at -34, and both ribbons span x -5 to 5
    /// so that they line up. The knot comes last to cover the point where the loops meet.
    /// </summary>
    public static Drawing Gift(Color paper) =>
        Piece(Box(-23, -34, 46, 35, 2), paper, 3, Fill(Box(-5, -34, 10, 36), Gold))
        + Piece(Box(-27, -44, 54, 12, 2), Light(paper, .15), 2, Fill(Box(-5, -44, 10, 12), Light(Gold)))
        + Gear.Paired(Piece("M0 -45Q-10 -64 -20 -56Q-24 -45 0 -45Z", Gold, 2))
        + Piece(Circle(0, -46, 4), Gold, 1);

    public static Drawing Egg(Color shell) =>
        Piece(
            "M0 -34Q14 -32 15 -12Q14 1 0 1Q-14 1 -15 -12Q-14 -32 0 -34Z",
            shell,
            3,
            Repeat(7, _ => Fill(Circle(Between(-11, 11), Between(-28, -4), Between(1.4, 3)), Shade(shell), .7))
        );

    /// <summary>
    /// A straw reaches 8 units either way from its place, so with places up to 34 from the middle
    /// it stays within the bowl's half width of 44.
    /// </summary>
    public static Drawing Nest() =>
        Cel("M-44 -12Q0 0 44 -12Q40 10 0 10Q-40 10 -44 -12Z", Beam, 3, 1)
        + Repeat(
            34,
            _ =>
                Rod("M-8 0Q0 2 8 0", Vary(Thatch, .25), 1.3, .8)
                    .At(Between(-34, 34), Between(-7, 5), 1, Between(-24, 24))
        );

    /// <summary>
    /// The load goes in before the side board, which spans y -24 to -11 and so hides the foot of
    /// whatever stands at -22. The wheels follow the board to lie in front of it.
    /// </summary>
    public static Drawing Cart(Color canvas, Drawing load) =>
        Clutter.StandingHorse("#b9824e").At(52, 0, 1.15)
        + Rod("M20 -15L56 -19", Beam, 1.6)
        + Cel(
            "M-40 -22Q-45 -52 -34 -53Q-22 -50 -10 -53Q-2 -50 -4 -22Z",
            canvas,
            3,
            .9,
            Stroke("M-29 -52q-3 14 -1 30M-15 -52q2 14 1 30", Shade(canvas))
        )
        + load.At(10, -22)
        + Solid(Box(-43, -24, 68, 13, 1.5), Vertical(Wood, Beam))
        + Stroke("M-43 -18H25", Beam, .7)
        + AtEach([(-28, -8), (11, -8)], () => Clutter.Wheel(8.5));

    /// <summary>A puppet theatre, on whose stage a knight meets a dragon.</summary>
    public static Drawing Booth() =>
        Solid(Box(-34, -74, 68, 48), Vertical("#2a3068", "#7a5aa8"))
        + Soldiers.Swordsman(new Pose(Motion.Move, 2, false), Blue).At(-13, -24, .72)
        + Troops.DragonHead().Flipped().At(14, -44, .42)
        + Gear.Paired(Piece("M-35 -75H-14Q-18 -54 -29 -48Q-27 -38 -28 -28H-35Z", Red, 2))
        + Piece(Box(-36, -30, 72, 31, 2), Blue, 3, Repeat(4, i => Fill(Box(-27 + i * 18, -30, 9, 31), Cream, .85)))
        + Piece(Box(-40, -33, 80, 6, 2), Wood, 1.5)
        + Piece("M-41 -72Q-22 -78 0 -94Q22 -78 41 -72V-68H-41Z", Gold, 2)
        + Sun(6).At(0, -79);

    /// <summary>A strip of striped cloth with a scalloped hem, which hangs from the origin to the right.</summary>
    public static Drawing Awning(int stripes, double width, double height, Color color) =>
        Repeat(
            stripes,
            i =>
            {
                var cloth = i % 2 == 0 ? color : Cream;
                // The scallop's depth is taken out of the height, so the lowest point lands on
                // height itself: a width of 20 and a height of 30 give straight sides down to 22.8
                // and an arc of 7.2. The height must exceed .36 of the width.
                var hem = width * .36;
                // The outline takes its colour from the awning on cream stripes too, which keeps
                // the edges alike.
                return Solid(
                        $"M0 0H{width}V{height - hem}A{width / 2} {hem} 0 0 1 0 {height - hem}Z",
                        Vertical((0, Shade(cloth, .3)), (.55, Light(cloth, .12)), (.6, Shade(cloth, .12)), (1, cloth)),
                        width / 40,
                        LineOf(color)
                    )
                    .At(i * width, 0);
            }
        );

    private static Drawing Straps(double top, double height) => Gear.Paired(Solid(Box(-25, top, 7, height), Gold, .9));

    /// <summary>
    /// The gold band spans y -31 to -25, across the seam at -28. In the open chest it also covers
    /// the foot of the contents, which stand at -27.
    /// </summary>
    private static Drawing ChestBody(Color wood) =>
        Piece("M-32 -28H32L29 1H-29Z", wood, 3, Stroke("M-32 -18H32M-32 -9H32", Shade(wood, .4), .8) + Straps(-28, 30))
        + Piece(Box(-34, -31, 68, 6, 2), Gold, 1.2)
        + Piece("M-7 -32H7V-20L0 -14L-7 -20Z", Gold, 1.5)
        + Fill(Circle(0, -25, 2.2) + Box(-1, -25, 2, 6), Ink);
}
