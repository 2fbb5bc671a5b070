namespace Hexhold.Engine;

/// <summary>A control. Its whole rectangle takes hits, also while it is disabled.</summary>
public abstract class Selectable : Component, IPointerDownHandler, IPointerUpHandler
{
    private bool _isPressed;

    /// <summary>Raised when the look should change: hovered, pressed, disabled or normal again.</summary>
    public event Action<SelectableState>? StateChanged;

    /// <summary>The control's own switch; <see cref="IsUsable"/> also asks the groups around it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
        }
    } = true;

    /// <summary>Whether it reacts now: it and all alpha groups around it are interactable.</summary>
    public bool IsUsable
    {
        get
        {
            for (var node = Object; node is not null; node = node.Parent)
            {
                if (node.Get<AlphaGroup>() is { Enabled: true, Interactable: false })
                    return false;
            }
            return Interactable && IsActiveAndEnabled;
        }
    }

    public SelectableState State { get; private set; }

    public virtual void OnPointerDown(PointerEvent e) => SetPressed(true);

    public virtual void OnPointerUp(PointerEvent e) => SetPressed(false);

    internal void RefreshState()
    {
        var isHovered = Pointer.HoveredControl == this && IsUsable;
        var state =
            !Interactable ? SelectableState.Disabled
            : !isHovered ? SelectableState.Normal
            : _isPressed ? SelectableState.Pressed
            : SelectableState.Hovered;
        if (state == State)
            return;
        State = state;
        StateChanged?.Invoke(state);
    }

    private protected override void OnRunningChanged(bool isRunning) => SetPressed(false);

    private void SetPressed(bool isPressed)
    {
        _isPressed = isPressed;
        RefreshState();
    }
}
