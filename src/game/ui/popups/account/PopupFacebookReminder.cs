/*
 * Offers a sign-in button and a way out, both of which close the window.
 */
namespace Hexhold.UI;

/// <summary>Suggests linking the progress to the social network.</summary>
public sealed class PopupFacebookReminder : PopupBase
{
    public static readonly Template<PopupFacebookReminder> Template = new(Build);

    public void LoginFacebook()
    {
        // No callbacks are passed and the window closes as soon as the call returns, so the
        // outcome of the sign-in is not seen here.
        CoreManager.Instance.ServerManager.LoginFacebook(null, null);
        Close();
    }

    public void ClickClose() => Close();

    private static PopupFacebookReminder Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupFacebookReminder>(
            "Popup.Options.Account",
            880f,
            450f,
            popup => popup.ClickClose()
        );
        body.AddParagraph("Message", "Popup.SignIn.Reminder", TextStyle.Body, 740f, 190f).Anchor(Align.Top);
        body.AddButton("SignIn", "Popup.SignIn", popup.LoginFacebook, UIColor.Blue).Anchor(Align.Bottom);
        return popup;
    }
}
