namespace Hexhold.WorldMap;

/// <summary>Who attacks which hex, and how far the player has come.</summary>
public sealed class BattleGeneratorInput
{
    public Vector2Int hexPosition;
    public int numPlayerHexes;
    public HeroPreset? playerHero;
    public HeroPreset? enemyHero;
}
