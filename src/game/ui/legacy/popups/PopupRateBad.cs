/*
 * Collects a written comment to go with a low rating. PopupRate passes the rating through Init,
 * and Send raises the rating event with both.
 */
namespace Hexhold.UI;

/// <summary>Asks what was wrong after a low rating.</summary>
public sealed class PopupRateBad : PopupBase
{
    public static readonly Template<PopupRateBad> Template = new(Build);

    private const int LongestFeedback = 60;

    private TextInput _inputField = null!;
    private int _rate;

    /// <summary>
    /// Has to run before Send, which would otherwise report a rating of 0.
    /// </summary>
    public void Init(int rate) => _rate = rate;

    public void Send()
    {
        AppEventCenter.Invoke<IAppRatingEventHandler>(handler => handler.AppRatingEvent(_rate, _inputField.Text));
        Close();
    }

    /// <summary>
    /// Leaves without raising the event, so a low rating whose form is dismissed goes unreported.
    /// </summary>
    public void OnClose() => Close();

    private static PopupRateBad Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupRateBad>(
            "Popup.Rate.Title",
            1100f,
            470f,
            popup => popup.OnClose()
        );
        body.AddText("Question", "Popup.Rate.Feedback", TextStyle.Body, 900f).Anchor(Align.Top).At(0f, -14f);
        popup._inputField = body.AddInput("Feedback", "", 940f, LongestFeedback).At(0f, 36f);
        body.AddButton("Send", "Popup.Rate.Send", popup.Send).Anchor(Align.Bottom);
        return popup;
    }
}
