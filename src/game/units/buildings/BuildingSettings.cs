namespace Hexhold.Units;

/// <summary>How a building starts a battle: owner, level and garrison.</summary>
public sealed class BuildingSettings
{
    public static readonly int playersCount = Enum.GetNames<Player>().Length;

    public Player initPlayer = Player.Player1;
    public int initLevel = 1;

    /// <summary>The name under which the building's site is registered, if any.</summary>
    public string? marker;

    private readonly float[] attackCostsModifiers = [.. Enumerable.Repeat(1f, playersCount)];
    private readonly float[] defenceCostsModifiers = [.. Enumerable.Repeat(1f, playersCount)];

    /// <summary>By the value of the warrior type; types beyond its end never garrison a building.</summary>
    private readonly int[] amounts = new int[SquadModel.warriorsTypes.Length];

    public static WarriorType GetRandomProducingWarriorType() =>
        Rng.Range(0, 2) == 0 ? WarriorType.Swordsman : WarriorType.Cavalry;

    public int GetSquadWarriorsAmount(WarriorType type) => (int)type < amounts.Length ? amounts[(int)type] : 0;

    public bool HasSquadWarriorType(WarriorType type) => GetSquadWarriorsAmount(type) > 0;

    public int GetWarriorsAmount() => amounts.Sum();

    public void SetAmount(WarriorType type, int value)
    {
        if (value >= 0 && (int)type < amounts.Length)
            amounts[(int)type] = value;
    }

    public float GetAttackModifier(Player player) => attackCostsModifiers[(int)player];

    public float GetDefenceModifier(Player player) => defenceCostsModifiers[(int)player];

    public void SetAttackModifier(Player player, float value) => attackCostsModifiers[(int)player] = value;

    public void SetDefenceModifier(Player player, float value) => defenceCostsModifiers[(int)player] = value;
}
