namespace Hexhold.UI;

/// <summary>Marks the button that Escape presses while its popup is in front; outside popups, while none is open.</summary>
public sealed class EscapeButton : Component
{
    public void Press()
    {
        if (Object.Require<Button>() is { Interactable: true } button)
            button.Press();
    }
}
