namespace Hexhold.WorldMap;

/// <summary>An enemy hero who belongs to one hex and roams around it.</summary>
public sealed class EnemyHero(Hex rootHex, Squad heroSquad, HeroPreset heroPreset, double nextUpdateTime)
{
    public readonly Hex RootHex = rootHex;
    public readonly Squad HeroSquad = heroSquad;
    public readonly HeroPreset HeroPreset = heroPreset;

    /// <summary>The world time at which the hero next picks a spot.</summary>
    public double NextUpdateTime = nextUpdateTime;

    /// <summary>The cell that the hero stands on or walks to.</summary>
    public Vector2Int CurrentHexPosition = rootHex.position;
    public readonly Vector2Int[] NeighborPositions = [.. HexTools.GetNeighborPositions(rootHex.position).Values];
}
