namespace Hexhold.WorldMap;

/// <summary>The extent of a tile map, and the cell from which its distances are measured.</summary>
public abstract class TilemapLayerData(MapType mapType) : TilemapData(mapType)
{
    public Vector2Int mapSize { get; init; } = new(30, 30);
    public Vector3Int mapCenter { get; init; } = new(15, 15, 0);
    public Rect mapBounds => new(0, 0, mapSize.X, mapSize.Y);
    public int cellsCount => mapSize.X * mapSize.Y;

    public virtual bool IsBadData(Vector2Int position) => false;

    public virtual bool IsStrictDataChecking() => true;
}
