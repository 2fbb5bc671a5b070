namespace Hexhold.WorldMap;

/// <summary>The kind of map that a tile or layer belongs to.</summary>
public enum MapType
{
    None = 0,
    World = 1,
    Battle = 2,
    Town = 3,
}
