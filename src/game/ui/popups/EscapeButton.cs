namespace Hexhold.UI;

/// <summary>Marks the button that Escape presses while its popup or screen is in front.</summary>
public sealed class EscapeButton : Component
{
    public void Press()
    {
        if (Object.Require<Button>() is { Interactable: true } button)
            button.Press();
    }
}
