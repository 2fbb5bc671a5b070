namespace Hexhold.BattleCore;

/// <summary>How often one side has used each ability.</summary>
public sealed class AbilityUsing
{
    public Dictionary<AbilityType, int> abilitiesCounter { get; } =
        Enum.GetValues<AbilityType>().ToDictionary(ability => ability, _ => 0);
}
