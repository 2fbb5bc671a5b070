namespace Hexhold.WorldMap;

/// <summary>The two hex maps of the world scene.</summary>
public static class MapLayers
{
    public const int World = 0;
    public const int Town = 1;

    /// <summary>The cell where the player's Town stands.</summary>
    public static readonly Vector2Int Home = new(7, 6);
}
