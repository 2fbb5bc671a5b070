/*
 * Stacks the shared sound buttons in a column, sized by OptionRows, above a Back button.
 */
namespace Hexhold.UI;

/// <summary>The short options of a campaign map.</summary>
public sealed class PopupOptionsMap : PopupBase
{
    public static readonly Template<PopupOptionsMap> Template = new(Build);

    /// <summary>
    /// Despite its name this is the Back button's handler, and it ends the popup through Destroy
    /// rather than Close.
    /// </summary>
    public void OnButtonMainMenuClicked() => Destroy(false);

    private static PopupOptionsMap Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupOptionsMap>("Popup.Options.Title", 920f, 510f);
        PopupOptions_SoundButtons.AddTo(body.AddColumn("Rows", OptionRows.Spacing, OptionRows.Width).Anchor(Align.Top));
        body.AddButton("Back", "Popup.Options.Back", popup.OnButtonMainMenuClicked, UIColor.Blue).Anchor(Align.Bottom);
        return popup;
    }
}
