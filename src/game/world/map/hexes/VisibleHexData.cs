namespace Hexhold.WorldMap;

/// <summary>A world hex that exists from the start and takes its terrain from the tile map.</summary>
public sealed class VisibleHexData
{
    public Vector2Int position;
    public int playerID;
}
