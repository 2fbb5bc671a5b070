/*
 * Asks a question and keeps the answer in a field until the popup has gone. Both buttons go
 * through Answer, which records the choice and starts closing; the subscription made in Init reads
 * the field when the close ends. The setup methods return the popup, so calls can be chained after
 * Init.
 */
namespace Hexhold.UI;

/// <summary>
/// A yes-or-no question. The answer is reported once the popup has closed; any way out but yes is no.
/// </summary>
public sealed class PopupAcceptable : PopupBase
{
    public static readonly Template<PopupAcceptable> Template = new(Build);

    private Label _text = null!;
    private Label _buttonText = null!;
    private SceneObject _buttonClose = null!;
    private SceneObject _buttonDecline = null!;
    private bool _isAccepted;

    protected override void OnCreate()
    {
        _attributes.IsOverlay = true;
        _attributes.IsUnique = false;
    }

    /// <summary>With <paramref name="localize"/>, both texts are keys.</summary>
    public PopupAcceptable Init(string? text, string? buttonText, bool localize, Action<bool>? onAccepted)
    {
        // Stays false unless Accept runs, which is why closing in some other way counts as a no.
        _isAccepted = false;
        if (!string.IsNullOrEmpty(text))
            _text.Text = localize ? Texts.Get(text) : text;
        // A null or empty argument keeps the label from Build, so the button still says the
        // "Popup.Yes" text.
        if (!string.IsNullOrEmpty(buttonText))
            _buttonText.Text = localize ? Texts.Get(buttonText) : buttonText;
        // The lambda reads the field when the close ends, not now, so it sees the answer given
        // later. Each call to Init adds one more subscription.
        OnCloseEnd.Subscribe(_ => onAccepted?.Invoke(_isAccepted));
        return this;
    }

    public PopupAcceptable CloseByTap(bool enable)
    {
        _attributes.IsCloseByTap = enable;
        return this;
    }

    /// <summary>Leaves only the accepting button.</summary>
    public PopupAcceptable HideCloseButton(bool hide)
    {
        _buttonClose.SetActive(!hide);
        _buttonDecline.SetActive(!hide);
        return this;
    }

    public PopupAcceptable AddSize(float addWidth, float addHeight)
    {
        // Only grows the window: each negative amount counts as zero, so (-50, 80) adds nothing to
        // the width and 80 to the height.
        Rect.SizeDelta += Vector2.Max(Vector2.Zero, new Vector2(addWidth, addHeight));
        return this;
    }

    public void Accept() => Answer(true);

    public void Decline() => Answer(false);

    private void Answer(bool isAccepted)
    {
        // Ignores a press during the closing animation, so the first answer stands.
        if (IsClosing)
            return;
        _isAccepted = isAccepted;
        Close();
    }

    private static PopupAcceptable Build()
    {
        var window = PopupWindow.Framed<PopupAcceptable>(null, 900f, 440f);
        var (popup, _, body) = window;
        popup._buttonClose = window.CloseButton.Object;
        popup._text = body.AddParagraph("Question", "", TextStyle.Heading, 0f, 0f).Stretch(30f, 20f, 30f, 120f);
        var buttons = body.AddRow("Buttons", 30f, Kit.ButtonHeight).Anchor(Align.Bottom);
        // Kept in a field, like the frame's close button, because HideCloseButton has to switch
        // both off together.
        popup._buttonDecline = buttons.AddButton("Decline", "Popup.No", popup.Decline, UIColor.Red).Object;
        popup._buttonText = buttons.AddButton("Accept", "", popup.Accept).Label;
        popup._buttonText.Text = Texts.Get("Popup.Yes");
        return popup;
    }
}
