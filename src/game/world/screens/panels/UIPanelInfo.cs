namespace Hexhold.WorldScreens;

/// <summary>The description that folds out over a popup's main page.</summary>
public sealed partial class UIPanelInfo : Component
{
    private Label _labelDesc = null!;

    public void Init(string textDesc) => _labelDesc.Text = textDesc;

    public void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);
}
