/*
 * Holds the ability figures as plain fields and serves cooldowns and levels from two tables keyed
 * by ability. Init copies the fields into the tables, so a later write to a field shows there only
 * after another Init. ArmyConfig adds the Hero entries after that.
 */
namespace Hexhold.BattleCore;

/// <summary>The stats of an army's mercenaries, arrow volley and dragon.</summary>
public sealed class AbilitiesTTX : ConfigObject
{
    public int mercenariesLevel;
    public int mercenariesCount;
    public float mercenariesCooldown;
    public int arrowsLevel;
    public int arrowsShotDamage;
    public int arrowsShotInterval;
    public int arrowsShotCount;
    public float arrowsCooldown;
    public int dragonLevel;
    public int dragonHealth;
    public int dragonDamage;
    public float dragonCooldown;
    public float dragonActionTime;
    public float dragonFowSightRadius;

    /// <summary>Seconds by ability. The army adds its hero's entry.</summary>
    public Dictionary<AbilityType, float> cooldowns { get; private set; } = [];

    /// <summary>Levels by ability. The army adds its hero's entry.</summary>
    public Dictionary<AbilityType, int> levels { get; private set; } = [];

    public override void Init()
    {
        cooldowns = new()
        {
            [AbilityType.Mercenaries] = mercenariesCooldown,
            [AbilityType.Arrows] = arrowsCooldown,
            [AbilityType.Dragon] = dragonCooldown,
        };
        levels = new()
        {
            [AbilityType.Mercenaries] = mercenariesLevel,
            [AbilityType.Arrows] = arrowsLevel,
            [AbilityType.Dragon] = dragonLevel,
        };
    }

    public override AbilitiesTTX Clone()
    {
        // MemberwiseClone copies references, so the copy needs tables of its own to keep writes
        // apart. They stay empty, and GetCooldown throws, until Init has run.
        var copy = (AbilitiesTTX)MemberwiseClone();
        copy.cooldowns = [];
        copy.levels = [];
        return copy;
    }

    /// <summary>
    /// Rounding to whole milliseconds removes float noise: 0.1f * 1000.0 lands slightly above 100
    /// and becomes 100. An ability without an entry throws.
    /// </summary>
    public TimeSpan GetCooldown(AbilityType abilityType) =>
        TimeSpan.FromMilliseconds(Math.Round(cooldowns[abilityType] * 1000.0));

    public override string ToString() => nameof(AbilitiesTTX);
}
