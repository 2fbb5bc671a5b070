/*
 * Builds a notice with a heading text and an Ok button that closes it through OnClose. It takes
 * neither hero nor item, so its message is the same for every case.
 */
namespace Hexhold.Items;

/// <summary>Says that the hero's level is too low for an item.</summary>
public sealed class PopupMinLevelHero : PopupBase
{
    public static readonly Template<PopupMinLevelHero> Template = new(Build);

    public void OnClose() => Close();

    private static PopupMinLevelHero Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupMinLevelHero>("Popup.MinLevelHero.Title", 900, 440);
        body.AddParagraph("Message", "Popup.MinLevelHero.Message", TextStyle.Heading, 760, 170).Anchor(Align.Top);
        body.AddButton("Ok", "Button.Ok", popup.OnClose).Anchor(Align.Bottom);
        return popup;
    }
}
