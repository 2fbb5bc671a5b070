/*
 * Paints three square scenes and offers each as a sprite numbered by its place in the list. Each
 * scene is a sum of layers from back to front: a sky over the whole square, then the distance,
 * then the ground and what stands on it. Coordinates start at the top left corner and y grows
 * downwards, so moving a term in the sum changes what hides what.
 */
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>A square picture for each campaign. Its description covers the lower half at times.</summary>
internal sealed class CampaignCovers : IPainter
{
    private const double Size = 400;

    /// <summary>
    /// The index becomes part of the sprite's name, so reordering the list gives a campaign
    /// another's picture. The methods are handed over uncalled, to be run by whoever draws the
    /// sprite.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        new Func<Drawing>[] { North, Isles, Waste }.Select(
            (draw, index) => new SpriteArt($"pictures/campaign_{index}", Frame.FromCorner(Size, Size), draw, 1.3)
        );

    private static Drawing Sky(params Stop[] stops) => Fill(Box(0, 0, Size, Size), Vertical(stops));

    /// <summary>
    /// The ground shapes run from -20 to 420, which keeps the outlines of their sides out of the
    /// square. The road ends at (215, 240), just about on the crest of the meadow, and so seems to
    /// go over it towards the castle.
    /// </summary>
    private static Drawing North() =>
        Sky("#3f86d0", "#cfeaf8", "#fdeec0")
        + AtEach(
            [(40, 190), (360, 185), (130, 200), (290, 205)],
            () => Mountain(Between(70, 90), Between(110, 140), true, "#a8aec8", Lairs.Snow)
        )
        + Cel("M-20 200Q200 130 420 200V420H-20Z", Lairs.Snow, 10, 1.6, shade: .15)
        + Settlements.Castle(3, Red).At(205, 165, 1.25)
        + Cel("M-20 260Q160 215 420 275V420H-20Z", Grass, 12)
        + Roads(
            [
                [(90, 420), (170, 330), (250, 280), (215, 240)],
            ],
            13
        )
        + AtEach([(30, 250), (70, 262), (340, 268), (380, 290), (20, 300)], () => Pine(Pick(Needles)).Scaled(1.3))
        + Soldiers.Cavalry(new Pose(Motion.Move, 2, false), Blue).At(235, 345, 2)
        + AtEach([(140, 360), (85, 385)], () => Soldiers.Swordsman(new Pose(Motion.Move, 1, false), Blue).Scaled(2.1));

    private static Drawing Isles()
    {
        static Drawing Isle(double width) =>
            Fill(Oval(0, 6, width * 1.25, width * .42), Shallows).Blurred(5)
            + Cel(Blob(0, 0, width, width * .3), "#ecd08c", 5);

        // The sun comes before the sea, whose top at 150 cuts off whatever of it reaches lower.
        // The small isle and its mountain are summed before At, so they move together.
        return Sky("#f0884c", "#ffd890", "#fff0c0")
            + Glow(300, 120, 130, 130, Sunlight, .9)
            + Fill(Circle(300, 120, 34), Sunlight)
            + Fill(Box(0, 150, Size, Size - 150), Vertical(Water, Sea))
            + (Isle(48) + Mountain(30, 44, false, "#d89858", "#ecd08c")).At(345, 168)
            + Isle(110).At(115, 200)
            + Settlements.Castle(1, Orange).At(105, 185, 1.15)
            + AtEach([(28, 200), (196, 204)], () => Oak(AutumnLeaves[0]))
            + AtEach([(60, 300), (150, 370), (350, 240), (340, 370)], () => Scenery.Waves(0).Scaled(1.3))
            + Scenery.Waves(3).At(255, 290, 3);
    }

    /// <summary>
    /// Lava is stroked twice along one path, wide and dark, then narrow and bright. The left stream
    /// on the volcano ends at (142, 240), and the one on the ground takes over at (142, 244), so
    /// move them together.
    /// </summary>
    private static Drawing Waste() =>
        Sky("#2a1838", "#a83a48", "#f8a060")
        + Glow(150, 90, 130, 110, "#ff9a40", .8)
        + Clutter.Smoke("#4a4050").At(150, 76, 3.4)
        + Mountain(170, 180, false, "#6a5058", "#5a4450").At(150, 255)
        + Stroke("M150 84q-12 40 6 66t-14 90M153 140q30 30 34 84", "#ffb040", 5)
        + Cel("M-20 262Q200 225 420 255V420H-20Z", "#6a5058", 12)
        + Stroke("M142 244q-50 40 30 70t-40 100", "#f86a28", 15)
        + Stroke("M142 244q-50 40 30 70t-40 100", "#ffd060", 5)
        + AtEach([(50, 320), (330, 310), (270, 380)], () => DeadTree("#3a2c38").Scaled(1.7))
        + Beasts.Dragon(new Pose(Motion.Move, 1, false), Red).Flipped().At(305, 135, 1.3);
}
