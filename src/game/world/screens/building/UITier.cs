namespace Hexhold.WorldScreens;

/// <summary>Shows exactly one of its children.</summary>
public sealed class UITier : Component
{
    /// <summary>The number of the child to show, counted from 1.</summary>
    public int value;

    private int? _value;

    protected override void LateUpdate()
    {
        var tiers = Object.Children;
        if (value == _value || tiers.Count == 0)
            return;
        _value = value = Math.Clamp(value, 1, tiers.Count);
        for (var i = 0; i < tiers.Count; i++)
            tiers[i].SetActive(i + 1 == value);
    }
}
