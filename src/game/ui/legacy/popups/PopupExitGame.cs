/*
 * Builds a titleless window with a question and two buttons: Yes quits the application, while No
 * only closes the popup.
 */
namespace Hexhold.UI;

/// <summary>Asks whether to leave the game.</summary>
public sealed class PopupExitGame : PopupBase
{
    public static readonly Template<PopupExitGame> Template = new(Build);

    protected override void OnCreate() => _attributes.IsOverlay = true;

    public void OnYes() => Application.Quit();

    public void OnNo() => Close();

    private static PopupExitGame Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupExitGame>(null, 900f, 400f);
        body.AddParagraph("Question", "Popup.ExitGame", TextStyle.Heading, 740f, 180f).Anchor(Align.Top);
        // Both buttons hang from the bottom centre, and the equal offsets of -185 and 185 keep the
        // pair symmetrical about it.
        body.AddButton("No", "Popup.No", popup.OnNo, UIColor.Red).Anchor(Align.Bottom).At(-185f, 0f);
        body.AddButton("Yes", "Popup.Yes", popup.OnYes).Anchor(Align.Bottom).At(185f, 0f);
        return popup;
    }
}
