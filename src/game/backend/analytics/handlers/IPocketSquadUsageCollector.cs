namespace Hexhold.Backend;

/// <summary>Hears of pocket squads spent in battle.</summary>
public interface IPocketSquadUsageCollector
{
    void OnPocketSquadSpent(Player player, WarriorType warriorType, int amount);
}
