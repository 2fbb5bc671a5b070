namespace Hexhold.Units;

/// <summary>The mark on an ability slot.</summary>
public sealed class AbilitySlotIndicator : Component
{
    internal Image _indicator = null!;

    public void SetIndicator(bool isEnabled) => _indicator.Enabled = isEnabled;
}
