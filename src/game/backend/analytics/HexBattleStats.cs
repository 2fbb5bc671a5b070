/*
 * Holds the figures of a hex battle as plain counters, one set for the player and one for the
 * enemy, and turns them into JSON for the event that ends the battle. The nested objects exist
 * from the start, so code that counts can add to them without null checks.
 */
namespace Hexhold.Backend;

/// <summary>What both sides brought to a hex battle and used in it.</summary>
public sealed class HexBattleStats
{
    public PlayerData player = new();
    public PlayerData enemy = new();

    public string ToJsonString() => FieldJson.Write(this);

    public sealed class PlayerData
    {
        public HeroData hero = new();
        public AbilityCount usedAbility = new();
        public SquadCount usedSquads = new();
    }

    public sealed class HeroData
    {
        public int type;
        public int level;
        public int power;
    }

    public sealed class AbilityCount
    {
        public int mercenaries;
        public int arrows;
        public int dragon;
        public int hero;
    }

    public sealed class SquadCount
    {
        public int pikemanUnits;
        public int pikemanSquads;
        public int archerUnits;
        public int archerSquads;
        public int cavalryUnits;
        public int cavalrySquads;
    }
}
