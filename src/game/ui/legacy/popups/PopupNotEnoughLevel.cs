/*
 * Shows a fixed message with one Ok button that closes it; the text takes no values, so there is
 * no Init to call before showing it.
 */
namespace Hexhold.UI;

/// <summary>Says that the hero's level is too low.</summary>
public sealed class PopupNotEnoughLevel : PopupBase
{
    public static readonly Template<PopupNotEnoughLevel> Template = new(Build);

    private static PopupNotEnoughLevel Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupNotEnoughLevel>("Popup.Message.Title", 880f, 440f);
        body.AddParagraph("Message", "Popup.NotEnoughLevel", TextStyle.Heading, 740f, 180f).Anchor(Align.Top);
        body.AddButton("Ok", "Button.Ok", popup.Close).Anchor(Align.Bottom);
        return popup;
    }
}
