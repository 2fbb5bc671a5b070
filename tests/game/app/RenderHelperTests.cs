/*
 * Checks helpers that turn camera pictures into textures and sprites, keep a screen element over a
 * world target, and vary decorations at random. The tests place a square or an object before the
 * shared Eye camera, then inspect pixels, recorded draw captures or positions.
 */
namespace Hexhold.Tests.App;

public sealed class RenderHelperTests : PictureTest
{
    [Fact]
    public void APictureGoesIntoItsNumberedBlockWhereItsSpriteFindsIt()
    {
        var model = Square();
        var maker = SceneObject.Create("Maker").Add<CameraTextureMaker<int>>();
        maker.Init(8, 8, 4, 2, Eye);
        foreach (var (number, color) in new[] { (5, Color.Red), (2, Color.Blue) })
        {
            model.Color = color;
            maker.RenderImageAndAddToTexture(number);
        }

        var atlas = maker.mainTexture;
        // Blocks are counted along rows of four. Number 5 is 4 + 1, the second block of the second
        // row, and holds (0.3, 0.7); number 2 holds (0.6, 0.2), and block 1 stays empty.
        Assert.Equal(
            ["FF0000FF", "0000FFFF", "00000000"],
            [PixelOf(atlas, 0.3f, 0.7f), PixelOf(atlas, 0.6f, 0.2f), PixelOf(atlas, 0.3f, 0.2f)]
        );
        (model.Sprite, model.Color, model.Object.LocalScale) = (maker.GetSprite(5), Color.White, new Vector3(20));
        Assert.Equal(("FF0000FF", false), (Seen(), Eye.Enabled));
    }

    [Fact]
    public void ACameraShownOnASpriteDrawsIntoOneTextureAndNotOntoTheScreen()
    {
        Graphics.Captures = [];
        // Only this square is on the layer that Eye draws, so the viewer doesn't appear in its own
        // picture.
        Square().Object.Layer = 1;
        (Eye.CullingMask, Eye.Background) = (1 << 1, Color.Red);
        var viewer = Square();
        Eye.Object.SetParent(viewer.Object);
        viewer.Object.Add(new RenderTextureToSprite { spriteViewer = viewer });
        var screen = new DrawList();

        for (var frame = 0; frame < 2; frame++)
        {
            Step();
            Graphics.Draw(screen);
        }
        var captures = Graphics.Captures.ToList();
        Graphics.Captures = null;

        Assert.Equal(
            [viewer.Sprite!.Texture, viewer.Sprite.Texture],
            captures.Select(capture => (Texture)capture.Target)
        );
        // Four vertices are the one square, drawn into the texture and not onto the screen.
        Assert.Equal((4, 0), (captures[^1].List.Vertices.Length, screen.Vertices.Length));
        viewer.Object.DestroyNow();
        Assert.True(captures[0].Target.IsReleased);
    }

    [Theory]
    [InlineData(Align.Center)]
    [InlineData(Align.BottomLeft)]
    public void AnElementStaysOverItsTargetWhereverItIsAnchored(Align anchor)
    {
        var canvas = SceneObject.Create("Screen").AddChild(Canvas.Build("Canvas"));
        var target = SceneObject.Create("Target").At(0.25f, -0.1f);
        var mark = canvas.AddRect("Mark").Anchor(anchor).Add(new FollowTarget { cam = Eye, target = target });

        Step();
        // With its target gone, the mark must stay where the first step put it.
        target.DestroyNow();
        Step();

        Assert.Equal(0, Vector2.Distance(new Vector2(1230, 432), mark.Position.XY), 0.01);
    }

    [Fact]
    public void CopiesOfADecorationAreScatteredAndBeginToMoveAtDifferentTimes()
    {
        var copies = Enumerable.Range(0, 20).Select(_ => SceneObject.Create("Grass").Add<Animator>()).ToArray();
        foreach (var copy in copies)
            copy.Object.Add<RandomPlay>().Object.Add<RandomRotate>();

        Seconds(0.5f);
        // The start delays are random, so the wide bounds only require that some copies play and
        // some still wait.
        Assert.InRange(copies.Count(copy => copy.Enabled), 3, 17);
        Seconds(0.6f);

        Assert.All(copies, copy => Assert.True(copy.Enabled && new Rect(-16, -8, 32, 16).Contains(copy.Position.XY)));
        Assert.Equal(copies.Length, copies.DistinctBy(copy => copy.Position).Count());
        // √0.5 is the cosine of 45 degrees, so the tilt stays the same whatever turn a copy was
        // given.
        Assert.All(copies, copy => Assert.Equal(MathF.Sqrt(0.5f), copy.Object.Forward.Z, 0.001));
    }
}
