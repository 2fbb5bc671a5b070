/*
 * Holds the armies of a battle and finds them by player. Init rebuilds the lookup and initialises
 * each army in turn, so GetArmyConfig works only after it; Clone runs it on the copy itself.
 */
namespace Hexhold.BattleCore;

/// <summary>The configuration of one battle: an army for each side.</summary>
public sealed class BattleConfig : ConfigObject
{
    public List<ArmyConfig> armies = [];

    private readonly Dictionary<Player, ArmyConfig> _dic_Player_ArmyConfig = [];

    public override void Init()
    {
        // Cleared so that Init can be repeated without reporting its own earlier entries as
        // duplicates.
        _dic_Player_ArmyConfig.Clear();
        foreach (var army in armies.OfType<ArmyConfig>())
        {
            if (!_dic_Player_ArmyConfig.TryAdd(army.player, army))
                throw new GameDesignException($"Duplicate army {army} in {this}");
            army.Init();
        }
    }

    /// <summary>A deep copy that is already initialised.</summary>
    public override BattleConfig Clone()
    {
        // CloneAll returns armies without indexes or building links; the Init below restores them
        // within the copy.
        var copy = new BattleConfig { armies = CloneAll(armies) };
        copy.Init();
        return copy;
    }

    public ArmyConfig GetArmyConfig(Player player) =>
        _dic_Player_ArmyConfig.GetValueOrDefault(player)
        ?? throw new GameDesignException($"Missing army config for player={player} in {this}");

    public override string ToString() => nameof(BattleConfig);
}
