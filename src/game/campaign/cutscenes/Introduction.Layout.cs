/*
 * Builds the introduction's object tree: a camera with a black background, a canvas, full-size
 * pictures that start hidden, and the shade, caption, page dots and skip button. Build hands these
 * parts to the Introduction component through its fields. A click on the pages turns them, while
 * the skip button looks up the CutScene on the root and ends it.
 */
namespace Hexhold.Campaigns;

public sealed partial class Introduction
{
    public static readonly Template<Introduction> Template = new(Build);

    private static Introduction Build()
    {
        var root = new SceneObject(SceneName);
        var camera = Camera.BuildForUi("StoryCamera", 0);
        camera.Background = Color.Black;
        camera.Object.SetParent(root);
        var canvas = Canvas.Build("Story", camera).Rect;
        canvas.SetParent(root);

        // The story needs the CutScene to report its end, so that is added to the same root within
        // the initialiser.
        var story = root.Add(new Introduction { _cutScene = root.Add<CutScene>() });
        var pages = canvas.AddRect("Pages").Stretch().Solid();
        pages.Add<PointerRelay>().Click += _ => story.TurnPage();
        // Names count from 1 and the array from 0, so "intro_1" is _pictures[0].
        story._pictures =
        [
            .. Enumerable
                .Range(1, PageCount)
                .Select(page => pages.AddImage($"Page{page}", $"pictures/intro_{page}").Stretch().Hidden()),
        ];

        canvas
            .AddImage("Shade", "ui/fade")
            .Tinted(Theme.Navy.WithAlpha(0.95f))
            .Anchor(Align.Bottom)
            .Sized(Screen.Width, 420);
        story._caption = canvas
            .AddParagraph("Caption", "Introduction.Page1", TextStyle.Title with { Size = 42 }, 1720, 130)
            .Anchor(Align.Bottom)
            .At(0, 80);
        var dots = canvas.AddRow("Dots", 12, 8).Anchor(Align.Bottom).At(0, 44);
        story._dots =
        [
            .. Enumerable.Range(1, PageCount).Select(page => dots.AddImage($"Dot{page}", "ui/white").Sized(44, 8)),
        ];

        var skip = canvas
            .AddButton("Skip", "Button.Skip", null, UIColor.Blue, 260, 80)
            .Anchor(Align.TopRight)
            .At(-40, -36);
        skip.Object.Add(new AnalyticsButtonClickEventSender { _buttonId = ButtonIds.CutScene_Skip_Introduction });
        skip.Object.Add<CutSceneSkipButton>();
        return story;
    }
}
