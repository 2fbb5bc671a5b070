namespace Hexhold.WorldMap;

/// <summary>The designed record of one cell of a tile map.</summary>
public abstract class HexDataBase
{
    public abstract bool HasErrors(bool strictCheck);
}
