/*
 * Compares a button above it with its own flag in LateUpdate and switches its children when the
 * button's state has changed; without a button it destroys its object.
 */
namespace Hexhold.UI;

/// <summary>Shows its children exactly while the button above it cannot be used.</summary>
public sealed class UIButtonDisabled : Component
{
    public Button? button;
    public bool isDisabled;

    protected override void OnCreate()
    {
        button = GetInParent<Button>(true);
        if (button == null)
            Object.Destroy();
        else
            Show(false);
    }

    protected override void LateUpdate()
    {
        // The flags are opposites while the children are up to date, so unequal values mean
        // nothing to do.
        if (button == null || isDisabled != button.Interactable)
            return;
        isDisabled = !isDisabled;
        Show(isDisabled);
    }

    public void Show(bool value)
    {
        foreach (var child in Object.Children)
            child.SetActive(value);
    }
}
