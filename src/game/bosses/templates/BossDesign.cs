namespace Hexhold.Bosses;

/// <summary>The numbers of one boss, from the game's data.</summary>
public sealed class BossDesign
{
    public HeroTTX stats = new();

    /// <summary>The garrison by which the computer weighs the boss.</summary>
    public int warriors = 10;

    /// <summary>Rage, speeds, sight, and the cooldown, damage and radius of each attack.</summary>
    public Dictionary<string, float> parameters = [];

    public static Dictionary<BossType, BossDesign> All =>
        field ??= DataFile.Read<Dictionary<BossType, BossDesign>>("data/battle/bosses.json", new DataBinder());

    public float RadiusOf(string attack) => parameters[attack + "_RADIUS"];
}
