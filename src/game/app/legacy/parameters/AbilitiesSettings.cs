/*
 * Holds the ability parameters, which arrive through the constructor both in code and from JSON,
 * so a value missing from a text falls back to the parameter's default. The serializer pairs
 * parameters with members by name, so the two have to be renamed together. Fields without a
 * parameter start empty or at 0.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Obsolete36.Parameters;

/// <summary>The parameters of the abilities. Whatever is not given, here or in a text, has its default.</summary>
[method: JsonConstructor]
public sealed class AbilitiesSettings(
    Dictionary<AbilityType, float>? cooldowns = null,
    int mercenariesSquadSize = 10,
    int arrowsDamageByOneShot = 1,
    int arrowsOneShotTime = 1,
    int arrowsShotsCount = 1,
    int dragonArmor = 90,
    int dragonDamage = 90,
    float dragonActionTimeSec = 10,
    float dragonActionSecIncreaseByLevel = 1,
    int dragonArmorIncreaseByLevel = 7,
    int dragonDamageIncreaseByLevel = 20
)
{
    public const float DEFAULT_COOLDOWN_SEC = 2;

    /// <summary>
    /// In this initializer the argument is the constructor's parameter, not the field, so null is
    /// replaced before the field is set.
    /// </summary>
    public Dictionary<AbilityType, float> cooldowns = Completed(cooldowns);
    public Dictionary<AbilityType, int> levels = [];
    public int mercenariesSquadSize = mercenariesSquadSize;
    public int mercenariesArmor;
    public int mercenariesDamage;
    public int arrowsDamageByOneShot = arrowsDamageByOneShot;
    public int arrowsOneShotTime = arrowsOneShotTime;
    public int arrowsShotsCount = arrowsShotsCount;
    public int dragonArmor = dragonArmor;
    public int dragonDamage = dragonDamage;
    public int dragonArmorIncreaseByLevel = dragonArmorIncreaseByLevel;
    public int dragonDamageIncreaseByLevel = dragonDamageIncreaseByLevel;
    public float dragonActionTimeSec = dragonActionTimeSec;
    public float dragonActionSecIncreaseByLevel = dragonActionSecIncreaseByLevel;

    public float GetPureCooldownValue(AbilityType abilityType) => cooldowns[abilityType];

    private static Dictionary<AbilityType, float> Completed(Dictionary<AbilityType, float>? given)
    {
        // A given dictionary is completed in place: its own cooldowns stay, even 0, and each
        // missing ability gets 2 seconds.
        DataResolver.ValidateOrInit(ref given, _ => DEFAULT_COOLDOWN_SEC);
        return given!;
    }
}
