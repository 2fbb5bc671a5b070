namespace Hexhold.UI;

/// <summary>A button that greys itself out while it cannot be used.</summary>
public class ImprovedButton : Button
{
    private bool _isGrey;

    public bool interactable
    {
        get => Interactable;
        set
        {
            Interactable = value;
            SetActive(value);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AssignDefaults();
    }

    /// <summary>Makes the look match whether the button can be used now.</summary>
    public void AssignDefaults() => SetActive(Interactable && !_isGrey);

    /// <summary>Switches between the usual and the disabled look, without touching whether the button works.</summary>
    public void SetActive(bool value)
    {
        _isGrey = !value && Interactable;
        Object.GetOrAdd<AlphaGroup>().Grey = !value;
    }
}
