namespace Hexhold.BattleCore;

/// <summary>Counts each side's ability uses for the statistics at the end of the battle.</summary>
public sealed class PlayerActionsObserver : IBattleEventListener
{
    private readonly Dictionary<Player, AbilityUsing> playersAbilityUsing = Enum.GetValues<Player>()
        .Distinct()
        .ToDictionary(player => player, _ => new AbilityUsing());

    public AbilityUsing GetAbilityUsingForPlayer(Player player) => playersAbilityUsing[player];

    public void OnAbilityUsing(AbilityType ability, Player actor) =>
        playersAbilityUsing[actor].abilitiesCounter[ability]++;
}
