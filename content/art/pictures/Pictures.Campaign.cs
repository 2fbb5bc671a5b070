/*
 * Paints six story pages, each a sum of drawings from the back of the scene to the front.
 * CampaignPages pairs each name with a scene method, and the scenes share the helpers for the
 * crown, the peaks and the striding pose. Order matters twice: a later term covers an earlier one,
 * and terms also take their random numbers from left to right, so a new random part can shift
 * those after it.
 */
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

// The pages that open and end the campaign.
internal sealed partial class Pictures
{
    private static readonly Paint Dawn = Vertical("#3a2450", "#b8485a", "#f8a060");
    private static readonly Paint Evening = Vertical("#4a5aa8", "#e8a0a0", "#fde0a0");

    private static SpriteArt[] CampaignPages() =>
        [
            Page("opening_1", CrownedPeace),
            Page("opening_2", Theft),
            Page("opening_3", Pursuit),
            Page("ending_1", FallenHold),
            Page("ending_2", FreedDragon),
            Page("ending_3", Homecoming),
        ];

    /// <summary>
    /// The scenes give fixed frames, so figures stand still in mid-step; Theft uses 5 for the
    /// cavalry and 2 for the knight.
    /// </summary>
    private static Pose Striding(int frame) => new(Motion.Move, frame, false);

    /// <summary>The Amber Crown in its own light, about the origin.</summary>
    private static Drawing AmberCrown() =>
        Fill(Star(0, 0, 150, 34, 14), Radial(Alpha(Sunlight, .85), Alpha(Sunlight, 0)))
        + Glow(0, 0, 80, 70, "#ffe9a0", .8)
        + Faces.Crown(Gold, "#f08a1c").Inked(2).At(0, 44);

    /// <summary>
    /// Steps of three shuffle which peak covers which: for a count of 5, i from 0 to 4 takes places
    /// 0, 3, 1, 4, 2. The count must be above 1 and no multiple of 3, or places would repeat.
    /// </summary>
    private static Drawing Peaks(double y, int count, double size) =>
        Repeat(
            count,
            i => Mountain(Between(56, 70), Between(84, 112)).At(i * 3 % count * Width / (count - 1), y, size)
        );

    /// <summary>
    /// The dragon is flipped before it is placed, so it mirrors about its own origin and stays at x
    /// = 1040.
    /// </summary>
    private static Drawing CrownedPeace() =>
        Valley(Day, 380)
        + Grove(20, 400, 1260, 28)
        + Roads(
            [
                [(700, 740), (520, 620), (400, 540), (330, 480)],
            ],
            20
        )
        + Settlements.Castle(3, Blue).At(290, 440, 2.7)
        + Settlements.Village(3).At(1000, 490, 2)
        + Extractors.Farm(2).At(720, 470, 1.5)
        + Beasts.Dragon(Striding(1), Blue).Flipped().At(1040, 250, 1.9, -4)
        + AmberCrown().At(640, 190, 1.9);

    /// <summary>
    /// The dark wash comes after the valley and grove but before the rest, so it dims only the land
    /// behind the action.
    /// </summary>
    private static Drawing Theft() =>
        Valley(Dawn, 360)
        + Grove(20, 380, 1260, 24)
        + Fill(Canvas, "#5a1838", .3)
        + Roads(
            [
                [(300, 430), (520, 480), (860, 500), (1300, 490)],
            ],
            22
        )
        + Settlements.Castle(3, Blue).Tinted("#4a3038", .35).At(240, 400, 2.6)
        + AtEach(
            [(150, 300), (320, 250), (250, 380)],
            () => Clutter.Smoke("#4a4050").At(6, -50, 6) + Clutter.Flame().Scaled(4)
        )
        + Column(Red, (720, 490), (-76, -6), 4, 2.8)
        + Soldiers.Cavalry(Striding(5), Red).At(1150, 470, 3.2)
        + Champions.Knight(Striding(2)).At(930, 520, 4.4)
        + AmberCrown().At(925, 310, .8, 12);

    /// <summary>
    /// The road's last point, (1140, 310), meets the castle at (1150, 290), so the two must move
    /// together.
    /// </summary>
    private static Drawing Pursuit() =>
        Valley(Day, 300)
        + Settlements.Castle(2, Red).Tinted("#9cb4dc", .35).At(1150, 290, .9)
        + Grove(640, 330, 1280, 22)
        + Roads(
            [
                [(-20, 540), (400, 520), (820, 440), (1000, 370), (1140, 310)],
            ],
            18
        )
        + Column(Red, (1060, 350), (-26, 12), 3, 1)
        + Column(Blue, (330, 470), (-84, 4), 4, 3)
        + HeroFigures.Warrior.Dressed(1).At(540, 540, .8);

    /// <summary>
    /// The red flag is turned 72 degrees to lie fallen beside the upright blue one. Flags are inked
    /// before they are enlarged, so the line grows too: .6 at a scale of 3.2 becomes 1.92. The
    /// second blue column is built at the origin, flipped, and only then moved, since flipping it
    /// in place would send it to x = -1080.
    /// </summary>
    private static Drawing FallenHold() =>
        Valley(Evening, 400)
        + Peaks(420, 5, 3)
        + Glow(640, 300, 460, 320, "#ffe9a0", .6)
        + Settlements.Castle(3, Red).At(640, 400, 3.3)
        + AtEach([(470, 300), (800, 270)], () => Clutter.Smoke("#6a6078").Scaled(5))
        + Architecture.Flag(Red, 52).Inked(.6).At(850, 500, 3.2, 72)
        + Architecture.Flag(Blue, 52).Inked(.6).At(420, 510, 4.4)
        + Column(Blue, (320, 520), (-82, 4), 4, 3)
        + Column(Blue, (0, 0), (-82, 4), 3, 3).Flipped().At(1080, 530);

    /// <summary>
    /// The rays fade to the same Sunlight at alpha 0, so they vanish without a change of hue.
    /// </summary>
    private static Drawing FreedDragon() =>
        Valley(Evening, 560)
        + Fill(Star(880, 330, 900, 110, 18), Radial(Alpha(Sunlight, .7), Alpha(Sunlight, 0)))
        + Peaks(640, 7, 3)
        + Repeat(9, i => Cloud("#fde8e0").At(i * 170 - 30, Between(560, 680), Between(1.8, 2.6)))
        + Beasts.Dragon(Striding(1), Blue).At(580, 270, 4.6, -10);

    /// <summary>
    /// The confetti comes last, over everything. Each piece is centred on the origin to spin about
    /// its middle, and half a turn covers every slant of a rectangle.
    /// </summary>
    private static Drawing Homecoming() =>
        Valley(Day, 330)
        + Grove(20, 350, 1260, 30)
        + Settlements.Castle(3, Blue).At(640, 400, 2.4)
        + AtEach([(90, 440), (1150, 470)], () => Settlements.Village(2).Scaled(1.9))
        + AtEach([(500, 450), (790, 450)], () => Architecture.Flag(Blue, 52).Inked(.6).Scaled(3.4))
        + HeroFigures.Archer.Dressed(2).At(250, 540, .62)
        + HeroFigures.Necromancer.Dressed(2).At(930, 540, .62)
        + HeroFigures.Warrior.Dressed(2).At(400, 560, .66)
        + AmberCrown().At(640, 100, 1.2)
        + Repeat(
            90,
            _ =>
                Fill(Box(-5, -3, 10, 6), Pick(Gold, Blue, White, Red))
                    .At(Between(0, Width), Between(0, 460), 1, Between(0, 180))
        );
}
