/*
 * Times a bare scene of a camera, one ground sprite and 500 small sprites that share a single
 * noise texture. The first frame is drawn and presented to get the launch time; then 60 frames run
 * whose result is dropped, before the 300 whose median is reported.
 */
namespace Hexhold.Workbench;

/// <summary>The yardstick: what a bare window costs on this machine, with one full-screen layer and 500 sprites.</summary>
internal sealed class FloorBenchmark : Benchmark
{
    private const int SpriteCount = 500;
    private const float SpritePixels = 72;

    public override string Name => "floor";

    public override bool IsDrawn => true;

    protected override Action[] Launches => [Run];

    private static Sprite Noise(int width, int height, float pixelsPerUnit)
    {
        var texture = new PixelTexture(width, height);
        // The fixed seed gives the same pixels in every run.
        new Random(1).NextBytes(texture.Pixels);
        return Sprite.FromTexture(texture, pixelsPerUnit);
    }

    private void Run()
    {
        SceneObject
            .Create("Camera")
            .Add(
                new Camera
                {
                    Orthographic = true,
                    OrthographicSize = Screen.Height / 2f,
                    Background = Color.Black,
                }
            );
        // The camera shows one unit per screen pixel, so a texture of half the screen's size at
        // 0.5 pixels per unit fills it exactly.
        SceneObject
            .Create("Ground")
            .Add(new SpriteRenderer { Sprite = Noise(Screen.Width / 2, Screen.Height / 2, 0.5f) });
        var figure = Noise(64, 64, 64 / SpritePixels);
        for (var i = 0; i < SpriteCount; i++)
            SceneObject
                .Create("Figure")
                .Add(new SpriteRenderer { Sprite = figure })
                .At(new Vector2(Rng.Value - 0.5f, Rng.Value - 0.5f) * Screen.Size);

        RunFrame(drawn: true);
        Launch.Current.Window!.Present();
        Report("launch_ms", MillisecondsSinceLaunch);
        Measure(60, drawn: true);
        Report("frame_ms", Measure(300, drawn: true).Median);
    }
}
