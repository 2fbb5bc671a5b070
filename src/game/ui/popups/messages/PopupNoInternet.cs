/*
 * Shows a warning whose title, message and button label can each be replaced. Build fills in the
 * default texts through OverrideText, the same method that callers use later, so whatever they
 * leave out keeps its default. ReconnectOnClose turns the popup into a retry prompt.
 */
namespace Hexhold.UI;

/// <summary>Says that the backend cannot be reached.</summary>
public sealed class PopupNoInternet : PopupBase
{
    public static readonly Template<PopupNoInternet> Template = new(Build);

    private Label _title = null!;
    private Label _message = null!;
    private Label _button = null!;

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = false;
        _attributes.IsOverlay = true;
        _attributes.DisableCameras = false;
    }

    /// <summary>Replaces each text whose argument is not blank.</summary>
    public PopupNoInternet OverrideText(string? title, string? message, string? button)
    {
        // Each pair is judged alone: with (null, "Busy", " ") only the message changes, and the
        // other two labels stay as they are.
        foreach (var (label, text) in new[] { (_title, title), (_message, message), (_button, button) })
        {
            if (!string.IsNullOrWhiteSpace(text))
                label.Text = text;
        }
        return this;
    }

    /// <summary>
    /// Changes only the message, and only for the two listed types; for other types the popup keeps
    /// its current texts.
    /// </summary>
    public PopupNoInternet OverrideTextForLogin(LoginType type) =>
        type switch
        {
            LoginType.Native => OverrideText(null, Texts.Get("Popup.Connect.GooglePlay"), null),
            LoginType.Facebook => OverrideText(null, Texts.Get("Popup.Connect.Facebook"), null),
            _ => this,
        };

    public void ReconnectOnClose()
    {
        _button.Text = Texts.Get("Button.Retry");
        // Tied to the end of the close and not to the button, so the reconnect starts once the
        // popup has gone, whichever way it was closed.
        OnCloseEnd.Subscribe(_ => CoreManager.Instance.ServerManager.Reconnect());
    }

    private static PopupNoInternet Build()
    {
        var window = PopupWindow.Framed<PopupNoInternet>("", 920f, 470f);
        var (popup, _, body) = window;
        window.Ribbon.color = UIColor.Red;
        // The title label belongs to the window frame; keeping it here lets OverrideText reach it
        // like the other two.
        popup._title = window.Title;
        body.AddIcon("Icon", "icons/warning", 130f).Anchor(Align.TopLeft).At(20f, -40f);
        popup._message = body.AddParagraph("Message", "", TextStyle.Body with { Size = 30f }, 620f, 200f, Align.Left)
            .Anchor(Align.TopRight)
            .At(-10f, -5f);
        popup._button = body.AddButton("Ok", "", popup.Close).Anchor(Align.Bottom).Label;
        return popup.OverrideText(
            Texts.Get("Popup.NoInternet.Title"),
            Texts.Get("Popup.NoInternet.Message"),
            Texts.Get("Button.Ok")
        );
    }
}
