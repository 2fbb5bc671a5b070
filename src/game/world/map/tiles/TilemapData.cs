namespace Hexhold.WorldMap;

/// <summary>Design data that belongs to one kind of tile map.</summary>
public abstract class TilemapData(MapType mapType)
{
    public MapType mapType { get; } = mapType;
}
