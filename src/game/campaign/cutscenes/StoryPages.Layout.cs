/*
 * Builds the object tree that every kind of StoryPages shares and fills the fields that its paging
 * code uses. The pictures lie in one clickable layer, and the shade, caption, dots and skip button
 * in a footer. The type parameter picks the component, so a subclass gets the same layout.
 */
namespace Hexhold.Campaigns;

public partial class StoryPages
{
    /// <summary>The captions are named after the scene and the pictures after the stem, with the page from 1.</summary>
    internal static T Build<T>(string sceneName, string pictureStem, int pageCount, ButtonIds? skipId = null)
        where T : StoryPages, new()
    {
        // The root's name matters beyond this method: ShowPage makes each caption key from it.
        var root = new SceneObject(sceneName);
        var camera = Camera.BuildForUi("StoryCamera", 0);
        camera.Background = Color.Black;
        camera.Object.SetParent(root);
        var canvas = Canvas.Build("Story", camera).Rect;
        canvas.SetParent(root);

        var story = root.Add(new T { _cutScene = root.Add<CutScene>() });
        var pages = canvas.AddRect("Pages").Stretch().Solid();
        pages.Add<PointerRelay>().Click += _ =>
        {
            // A double click would turn away the next page, too, before anybody has seen it.
            if (!Pointer.IsDoubleClick)
                story.TurnPage();
        };
        // Pictures and dots must be equally many, as ShowPage walks both with one index.
        story._pictures =
        [
            .. Enumerable
                .Range(1, pageCount)
                .Select(page => pages.AddImage($"Page{page}", $"pictures/{pictureStem}_{page}").Stretch().Hidden()),
        ];

        // One parent for everything over the pictures lets an interlude hide it all with a single
        // call.
        var footer = canvas.AddRect("Footer").Stretch();
        story._footer = footer;
        footer
            .AddImage("Shade", "ui/fade")
            .Tinted(Theme.Navy.WithAlpha(0.95f))
            .Anchor(Align.Bottom)
            .Sized(Screen.Width, 420);
        story._caption = footer
            .AddParagraph("Caption", $"{sceneName}.Page1", TextStyle.Title with { Size = 42 }, 1720, 130)
            .Anchor(Align.Bottom)
            .At(0, 80);
        var dots = footer.AddRow("Dots", 12, 8).Anchor(Align.Bottom).At(0, 44);
        story._dots =
        [
            .. Enumerable.Range(1, pageCount).Select(page => dots.AddImage($"Dot{page}", "ui/white").Sized(44, 8)),
        ];

        var skip = footer.AddSkipButton(null);
        // Without an id the button still skips, but sends no analytics event.
        if (skipId is { } id)
            skip.Object.Add(new AnalyticsButtonClickEventSender { _buttonId = id });
        skip.Object.Add<CutSceneSkipButton>();
        return story;
    }
}
