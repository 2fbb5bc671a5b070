/*
 * Builds the window where the player types a name and passes it to the profile controller. Build
 * wires the input events: a change decides whether saving is allowed, and Enter ends in the same
 * OnChangeName as the button. Init then sets up the built window, and its flag decides whether the
 * field starts empty or with the current name.
 */
namespace Hexhold.UI;

/// <summary>Edits the player's name.</summary>
public sealed class PopupChangeName : PopupBase
{
    public static readonly Template<PopupChangeName> Template = new(Build);

    private const int ShortestName = 3;
    private const int LongestName = 20;

    private TextInput _inputField = null!;
    private ImprovedButton _buttonChange = null!;
    private SceneObject _buttonClose = null!;
    private ProfileController _profile = null!;

    private string TypedName => _inputField.Text.Trim();

    /// <summary>In the tutorial the player must pick a name, so there is no way out.</summary>
    public void Init(bool isTutorial)
    {
        _profile = CoreManager.Instance.ServerManager.ProfileController;
        _attributes.IsCloseByTap = !isTutorial;
        _buttonClose.SetActive(!isTutorial);
        _inputField.Text = isTutorial ? "" : _profile.Model.Username.Value;
        _inputField.Focus();
        // Comes after the text is filled in, so saving stays off until the player edits, even when
        // the current name is long enough.
        _buttonChange.interactable = false;
    }

    /// <summary>
    /// Counts what is left after trimming, so " ab " has length 2 and keeps the button off, while
    /// "abc" turns it on. The upper limit is given to the input in Build.
    /// </summary>
    public void OnValueChange() => _buttonChange.interactable = TypedName.Length >= ShortestName;

    public void OnChangeName()
    {
        _profile.SetCustomUsername(TypedName);
        Close();
    }

    public void OnClose() => Close();

    private void OnEnterPressed()
    {
        // Enter does not pass through the button, so its state is checked here. The second test
        // stops another Enter during the closing animation from saving again.
        if (_buttonChange.interactable && !IsClosing)
            OnChangeName();
    }

    private static PopupChangeName Build()
    {
        var window = PopupWindow.Framed<PopupChangeName>(
            "Popup.ChangeName.Title",
            880f,
            470f,
            popup => popup.OnClose()
        );
        var (popup, _, body) = window;
        popup._buttonClose = window.CloseButton.Object;
        body.AddText("Question", "Popup.ChangeName.Question", TextStyle.Body, 740f).Anchor(Align.Top).At(0f, -14f);
        popup._inputField = body.AddInput("Name", "Popup.ChangeName.Placeholder", 640f, LongestName).At(0f, 36f);
        popup._inputField.Changed += _ => popup.OnValueChange();
        popup._inputField.Submitted += _ => popup.OnEnterPressed();
        popup._buttonChange = body.AddButton("Change", "Popup.ChangeName.Save", popup.OnChangeName)
            .Anchor(Align.Bottom);
        return popup;
    }
}
