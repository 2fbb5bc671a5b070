/*
 * Shows for two sign-in services either a button to link the account or a check mark that it is
 * linked. OnCreate takes the state from LoginStorage; afterwards a click starts the login on
 * ServerManager, and its answer comes back through ShowLink. Button and mark of a service are kept
 * opposite: the button can be pressed only while the mark is hidden.
 */
namespace Hexhold.UI;

/// <summary>The options that link the progress to a sign-in service.</summary>
public sealed class PopupOptions_SocialButtons : Component
{
    private SceneObject _connectedFacebook = null!;
    private SceneObject _connectedNative = null!;
    private Button _buttonFacebook = null!;
    private Button _buttonNative = null!;

    protected override void OnCreate()
    {
        var logins = CoreManager.Instance.LoginStorage;
        ShowLink(_connectedNative, _buttonNative, logins.IsNativeServiceLinked);
        ShowLink(_connectedFacebook, _buttonFacebook, logins.IsFacebookLinked);
    }

    public void LoginNative() => Login(CoreManager.Instance.ServerManager.LoginNative, _connectedNative, _buttonNative);

    public void LoginFacebook() =>
        Login(CoreManager.Instance.ServerManager.LoginFacebook, _connectedFacebook, _buttonFacebook);

    internal static void AddTo(RectObject column)
    {
        var row = column.AddOptionRow("Account", "icons/account");
        // The component comes before its buttons because they bind to its methods. Those read the
        // button and mark fields only on a click, when the assignments below have long been made.
        var options = row.Add<PopupOptions_SocialButtons>();
        (options._buttonNative, options._connectedNative) = AddService(row, "Native", -244f, options.LoginNative);
        (options._buttonFacebook, options._connectedFacebook) = AddService(row, "Social", -20f, options.LoginFacebook);
    }

    private static (Button Button, SceneObject Mark) AddService(RectObject row, string name, float x, Action onClick)
    {
        var button = row.AddButton(name, "Popup.Options." + name, onClick, UIColor.Blue, 216f, 76f)
            .Anchor(Align.Right)
            .At(x, -2f);
        button.Label.FontSize = 26f;
        return (
            button,
            row.AddIcon(name + "Connected", "icons/check", 48f).Anchor(Align.Right).At(x + 12f, 30f).Hidden().Object
        );
    }

    private void Login(Action<Action?, Action?> login, SceneObject mark, Button button) =>
        login(() => ShowLink(mark, button, true), () => ShowLink(mark, button, false));

    private void ShowLink(SceneObject mark, Button button, bool isLinked)
    {
        // A login may answer after the popup has been closed and destroyed; its button and mark
        // are then gone too, so the answer is dropped.
        if (!this.IsAlive())
            return;
        mark.SetActive(isLinked);
        button.Interactable = !isLinked;
    }
}
