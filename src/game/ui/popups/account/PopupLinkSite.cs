/*
 * Shows the client's short id as a code to copy and, if the settings hold a site address, a button
 * that opens it. Build reads the address once and uses it for the window's height, the button's
 * visibility and its label. OnCreate fills in the code.
 */
namespace Hexhold.UI;

/// <summary>Shows the player's support code, and the way to the game's site.</summary>
public sealed class PopupLinkSite : PopupBase
{
    public static readonly Template<PopupLinkSite> Template = new(Build);

    private const float ConfirmationFadeTime = 1.5f;

    private Label _codeText = null!;
    private Label _copiedText = null!;
    private Label _linkText = null!;

    /// <summary>
    /// The "#" becomes part of the label, and the label is what gets copied, so the clipboard
    /// receives it too.
    /// </summary>
    protected override void OnCreate() => _codeText.Text = "#" + Hasher.ClientIdShort;

    public void OnCopyToClipboardClicked()
    {
        // Back to transparent first, so that a repeated click shows the confirmation fading in
        // again.
        _copiedText.Color = _copiedText.Color.WithAlpha(0f);
        _copiedText.TweenAlpha(1f, ConfirmationFadeTime).SetUnscaled();
        _codeText.Text.CopyToClipboard();
    }

    /// <summary>
    /// Opens the label's own text, so the label must hold the full address and not a caption.
    /// </summary>
    public void OnLinkClicked() => Application.OpenUrl(_linkText.Text);

    private static PopupLinkSite Build()
    {
        var site = AppSettings.Current.siteAddress;
        // Without a site the link button is hidden, and the window is 110 units shorter.
        var (popup, _, body) = PopupWindow.Framed<PopupLinkSite>(
            "Popup.Support.Title",
            900f,
            site.Length > 0 ? 560f : 450f
        );
        body.AddParagraph("Explanation", "Popup.Support.Text", TextStyle.Body, 760f, 110f).Anchor(Align.Top);
        var code = body.AddPanel("Code", "ui/navy", 420f, 92f).Anchor(Align.Top).At(-160f, -130f);
        popup._codeText = code.AddValue("Text", "", TextStyle.Gold with { Size = 40f }, 380f).At(0f, 2f);
        body.AddButton("Copy", "Popup.Support.Copy", popup.OnCopyToClipboardClicked, UIColor.Blue, 300f)
            .Anchor(Align.Top)
            .At(220f, -130f);
        popup._copiedText = body.AddText(
                "Copied",
                "Popup.Support.Copied",
                TextStyle.Body with
                {
                    Color = Theme.GoodInk.WithAlpha(0f),
                },
                700f
            )
            .Anchor(Align.Top)
            .At(0f, -240f);

        var link = body.AddButton("Link", "", popup.OnLinkClicked, width: 640f).Anchor(Align.Bottom);
        link.Object.SetActive(site.Length > 0);
        popup._linkText = link.Label;
        popup._linkText.Text = site;
        return popup;
    }
}
