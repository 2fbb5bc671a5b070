/*
 * Fills and toggles a description page; Init only sets the contents, so Show must still be called.
 */
namespace Hexhold.WorldScreens;

/// <summary>The description that folds out over a popup's main page.</summary>
public sealed partial class UIPanelInfo : Component
{
    private Image _picture = null!;
    private Label _labelTitle = null!;
    private Label _labelDesc = null!;

    public void Init(string textDesc, Sprite? picture, string? title)
    {
        (_labelDesc.Text, _picture.Sprite, _labelTitle.Text) = (textDesc, picture, title);
        // Only null removes the title's line; an empty string keeps it active.
        _labelTitle.Object.SetActive(title != null);
    }

    public void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);
}
