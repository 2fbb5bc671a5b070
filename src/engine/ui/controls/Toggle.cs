namespace Hexhold.Engine;

/// <summary>A control that a click switches on and off.</summary>
public class Toggle : Selectable, IPointerClickHandler
{
    private bool _isOn;

    /// <summary>Raised by clicks and by code, also when the group switches this toggle off.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, notify: true);
    }

    /// <summary>Of a group's toggles at most one is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            field?.Members.Add(this);
        }
    }

    /// <summary>Active only while the toggle is on.</summary>
    public SceneObject? Checkmark
    {
        get;
        set
        {
            field = value;
            field?.SetActive(_isOn);
        }
    }

    /// <summary>Switches without raising <see cref="Changed"/>, here or in the rest of the group.</summary>
    public void SetWithoutNotify(bool isOn) => Set(isOn, notify: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        // A double click would switch it back.
        if (IsUsable && !Pointer.IsDoubleClick && !(IsOn && Group is { AllowSwitchOff: false }))
            IsOn = !IsOn;
    }

    private void Set(bool isOn, bool notify)
    {
        if (_isOn == isOn)
            return;
        _isOn = isOn;
        if (isOn && Group is not null)
        {
            Group.Members.RemoveAll(member => member.IsDestroyed);
            foreach (var other in Group.Members.FindAll(member => member != this))
                other.Set(false, notify);
        }
        Checkmark?.SetActive(isOn);
        if (notify)
            Changed?.Invoke(isOn);
    }
}
