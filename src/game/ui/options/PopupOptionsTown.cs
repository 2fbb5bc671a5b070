/*
 * Builds the options window: a column of rows for sound, language and sign-in at the top, and two
 * buttons side by side at the bottom. Each AddTo creates its own row and component, so the order
 * of the calls in Build is the order of the rows.
 */
namespace Hexhold.UI;

/// <summary>The options of the world map and the town.</summary>
public sealed class PopupOptionsTown : PopupBase
{
    public static readonly Template<PopupOptionsTown> Template = new(Build);

    private static PopupOptionsTown Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupOptionsTown>("Popup.Options.Title", 920f, 800f);
        var rows = body.AddColumn("Rows", OptionRows.Spacing, OptionRows.Width).Anchor(Align.Top).At(0f, -8f);
        PopupOptions_SoundButtons.AddTo(rows);
        PopupOptions_LanguageSelector.AddTo(rows);
        PopupOptions_SocialButtons.AddTo(rows);

        // Both components must exist before the buttons, which bind to their methods.
        var name = body.Add<PopupOptions_ChangeName>();
        var site = body.Add<PopupOptions_LinkSite>();
        body.AddButton("ChangeName", "Popup.Options.ChangeName", name.OnButtonChangeNameClicked, UIColor.Green, 380f)
            .Anchor(Align.Bottom)
            .At(-200f, 10f);
        body.AddButton("Support", "Popup.Support.Title", site.OnButtonLinkSiteClicked, UIColor.Blue, 380f)
            .Anchor(Align.Bottom)
            .At(200f, 10f);
        return popup;
    }
}
