/*
 * Holds the reward, ability and battle parameters and looks up abilities in them. The constructor
 * completes a new object through OnDeserialized, and the serializer calls that again after setting
 * the members, when a text may have brought nulls or partial tables.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Obsolete36.Parameters;

/// <summary>The application's parameters as they were kept before the design data carried them.</summary>
public sealed class AppSettings : IJsonOnDeserialized
{
    public SafeFloat accumulativeRewardModifier = 2;
    public SafeInt32 accumalitveRewardDefault = 20;
    public SafeInt32 shopAdReward = 0;
    public Dictionary<AbilityType, AbilityInfo> abilityInfos = [];
    public BattleSettings battleSettings = new();

    public AppSettings() => OnDeserialized();

    /// <summary>
    /// The array is made on first use and then shared, so callers must not change it.
    /// </summary>
    public static AbilityType[] abilitiesList => field ??= Enum.GetValues<AbilityType>();

    /// <summary>Fills in whatever a text left out.</summary>
    public void OnDeserialized()
    {
        DataResolver.ValidateOrInit(ref abilityInfos!, abilitiesList);
        battleSettings ??= new();
    }

    /// <summary>
    /// A missing key and a key with a null value both end in the exception.
    /// </summary>
    public AbilityInfo GetInfoOf(AbilityType ability) =>
        abilityInfos.GetValueOrDefault(ability)
        ?? throw new KeyNotFoundException("App settings doesn't contains info for ability: " + ability);

    public int GetPriceOf(AbilityType ability) =>
        abilityInfos.GetValueOrDefault(ability)?.price
        ?? throw new KeyNotFoundException("App settings doesn't contains price of ability: " + ability);
}
