/*
 * Holds the burn settings that DragonPursueState.ArmBreath passes to the fire of a breath as it
 * spawns.
 */
namespace Hexhold.Units;

/// <summary>How a dragon's breath burns.</summary>
public sealed class DragonDamageInfo
{
    public float damageAreaRadius = 1;
    public int damageRepeatCount = 6;
    public float damageInitialDelay;
    public float damageRepeatDelay = 0.5f;
    public bool splitDamageBetweenTargets;
}
