namespace Hexhold.WorldMap;

/// <summary>A designed tile, shared by many cells of a tile map.</summary>
public abstract class MapTileBase
{
    public string name = "";

    public abstract MapType mapType { get; }

    public abstract bool HasErrors();
}
