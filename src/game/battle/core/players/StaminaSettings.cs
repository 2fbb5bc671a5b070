namespace Hexhold.BattleCore;

/// <summary>How many sendings a side can save up, and how fast they come back.</summary>
public sealed class StaminaSettings(int maxStamina, float staminaCooldown)
{
    public int maxStamina = maxStamina;

    /// <summary>Points per second in design data; seconds per point in the copy that a player model holds.</summary>
    public float staminaCooldown = staminaCooldown;

    public StaminaSettings()
        : this(0, 0f) { }
}
