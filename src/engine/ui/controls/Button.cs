namespace Hexhold.Engine;

/// <summary>A control that reports clicks.</summary>
public class Button : Selectable, IPointerClickHandler
{
    public event Action? Clicked;

    public void ClearListeners() => Clicked = null;

    /// <summary>Does what a click does, if the button is usable.</summary>
    public void Press()
    {
        if (IsUsable)
            Clicked?.Invoke();
    }

    public virtual void OnPointerClick(PointerEvent e) => Press();
}
