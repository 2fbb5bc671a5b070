namespace Hexhold.Art;

/// <summary>The covered wagon that carries goods between hexes. It faces right and stands on the origin.</summary>
internal sealed class Caravan : IPainter
{
    private const int IdleFrames = 4;
    private const int MoveFrames = 8;

    private static readonly Color Coat = "#a5673a";

    public IEnumerable<SpriteArt> Sprites() => [.. Poses("front"), .. Poses("back")];

    // A wagon is seen from the side whichever way it goes.
    private static IEnumerable<SpriteArt> Poses(string facing) =>
        [
            .. Enumerable.Range(0, IdleFrames).Select(frame => Pose($"idle_{facing}_{frame}", stride: 0, phase: 0)),
            .. Enumerable
                .Range(0, MoveFrames)
                .Select(frame => Pose($"move_{facing}_{frame}", stride: 1, frame * Tau / MoveFrames)),
        ];

    private static SpriteArt Pose(string name, double stride, double phase) =>
        new($"figures/wagon_grey/{name}", Frame.Standing(110, 60, 14), () => Wagon(stride, phase), Scale: 2.7)
        {
            PixelsPerUnit = 90,
        };

    private static Drawing Wagon(double stride, double phase)
    {
        var hoops = Stroke("M-33 -36q-3 9 -1 20M-20 -36q2 9 1 20", "#c9b48c") + Fill("M-32 -38h12v22h-12Z", Blue);
        var body =
            Architecture.Flag(Blue, 20).At(-40, -32)
            + Cel("M-42 -16Q-46 -36 -38 -37Q-26 -34 -14 -37Q-7 -34 -10 -16Z", "#fff3d8", 3, .9, hoops)
            + Solid(Box(-44, -17, 37, 9, 1), Vertical(Wood, Beam));
        // Two spokes pass in one stride, so the loop closes.
        var wheel = Clutter.Wheel(5.5).Turned(phase / Tau * 90);
        var rig =
            Clutter.StandingHorse(Coat, stride * 30 * Sin(phase)).At(14, 0, .85)
            + Rod("M-10 -11L18 -15", Beam, 1.3)
            + body.At(0, -stride * Abs(Sin(phase)))
            + wheel.At(-35, -6)
            + wheel.At(-16, -6);
        return (Fill(Oval(-5, 1, 46, 9), Cream, .55) + Shadow(-4, 1, 46, 8) + rig.Inked(1.3)).At(4, 0);
    }
}
