namespace Hexhold.WorldMap;

/// <summary>A spot that an enemy hero considers: a hex, or a cell that has none yet.</summary>
public sealed class EnemyHeroWaypoint(Vector2Int position, int weight)
{
    public readonly Hex? Hex;

    /// <summary>Used when there is no hex.</summary>
    public readonly Vector2Int Position = position;
    public int Weight = weight;

    public EnemyHeroWaypoint(Hex hex, int weight)
        : this(default(Vector2Int), weight) => Hex = hex;

    public Vector2Int GetPosition() => Hex.IsAlive() ? Hex.position : Position;
}
