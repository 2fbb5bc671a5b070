/*
 * Shows a message and an optional warning in red, and runs an optional callback when the button is
 * clicked.
 */
namespace Hexhold.UI;

/// <summary>A message with one button.</summary>
public sealed class PopupMessage : PopupBase
{
    public static readonly Template<PopupMessage> Template = new(Build);

    private Label _labelMessage = null!;
    private Label? _labelWarning;
    private Action? _callBack;

    /// <summary>
    /// Texts are shown as given and not looked up as keys, so callers pass them already translated.
    /// A missing warning empties its label.
    /// </summary>
    public void Init(string message, string? warning = null, Action? callback = null)
    {
        _labelMessage.Text = message;
        _labelWarning?.Text = warning ?? "";
        _callBack = callback;
    }

    public void ClickClose()
    {
        // The callback follows the call to Close directly and does not wait for OnCloseEnd, unlike
        // the answer of PopupAcceptable. In this class only the Ok button is wired to this method.
        Close();
        _callBack?.Invoke();
    }

    private static PopupMessage Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupMessage>("Popup.Message.Title", 880f, 520f);
        popup._labelMessage = body.AddParagraph("Message", "", TextStyle.Heading, 740f, 150f)
            .Anchor(Align.Top)
            .At(0f, -10f);
        popup._labelWarning = body.AddParagraph("Warning", "", TextStyle.Body with { Color = Theme.BadInk }, 740f, 70f)
            .Anchor(Align.Top)
            .At(0f, -164f);
        body.AddButton("Ok", "Button.Ok", popup.ClickClose).Anchor(Align.Bottom);
        return popup;
    }
}
