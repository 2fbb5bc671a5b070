/*
 * Assembles the loading screen's object tree: a camera, a canvas it draws, and on that the
 * picture, shade, logo, tip and progress track. Build then hands the parts that change later to
 * the component's fields, and Show and SetProgress work on what is wired here.
 */
namespace Hexhold.UI;

public sealed partial class LoadingScreen
{
    private const float BarThickening = 3f;

    internal static LoadingScreen Build(int cameraDepth)
    {
        var root = new SceneObject("LoadingScreen");
        var camera = Camera.BuildForUi("LoadingCamera", cameraDepth);
        camera.Object.SetParent(root);
        var canvas = Canvas.Build("LoadingCanvas", camera).Rect.Solid();
        canvas.SetParent(root);

        var picture = canvas.AddImage("Picture", "pictures/loading").Stretch();
        canvas
            .AddImage("Shade", "ui/fade")
            .Tinted(Theme.Navy.WithAlpha(0.9f))
            .Anchor(Align.Bottom)
            .Sized(Screen.Width, 400f);
        canvas.AddImage("Logo", "pictures/logo").Anchor(Align.Top).At(0f, -70f);

        var tip = canvas.AddPanel("Tip", "ui/navy", 1320f, 112f).Anchor(Align.Bottom).At(0f, 100f);
        // The track is 848 wide: the bar's full 800 plus its inset of 24 at the left, matched at
        // the right.
        var track = canvas.AddPanel("Track", "ui/pill", BarWidth + 48f, 56f).Anchor(Align.Bottom).At(0f, 34f);
        var bar = track.AddImage("Bar", "ui/white").Tinted(Theme.Good).Anchor(Align.Left).At(24f, 2f).Rect;
        // SetProgress rewrites the bar's size with a height of 6, so the thickening sits in the
        // scale, which it leaves alone: 6 times 3 gives 18.
        bar.LocalScale = new Vector3(1f, BarThickening, 1f);

        return root.Add(
            new LoadingScreen
            {
                Camera = camera,
                progressBar = bar,
                progressText = track.AddValue("Percent", "0%", TextStyle.Light, 200f).At(0f, 2f),
                hintText = tip.AddParagraph("Hint", "", TextStyle.Light with { Size = 30f }, 1240f, 80f).At(0f, 2f),
                _listScreens = [picture.Object],
            }
        );
    }
}
