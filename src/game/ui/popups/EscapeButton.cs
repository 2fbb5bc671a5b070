namespace Hexhold.UI;

/// <summary>Marks the button that Escape presses while its popup is in front.</summary>
public sealed class EscapeButton : Component
{
    public void Press()
    {
        var button = Object.Require<Button>();
        if (button.Interactable && (!Tutor.isTutorActive || IsWithinReach))
            button.Press();
    }

    /// <summary>The key must not get past the tutorial's screen where a click would not.</summary>
    private bool IsWithinReach => Pointer.Raycast(Rect.ScreenRect.Center)?.GetInParent<EscapeButton>() == this;
}
