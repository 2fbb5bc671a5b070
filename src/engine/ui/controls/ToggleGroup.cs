namespace Hexhold.Engine;

/// <summary>Makes the toggles that name it exclude each other.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a click may switch the chosen toggle off.</summary>
    public bool AllowSwitchOff { get; set; }

    internal List<Toggle> Members { get; } = [];
}
