namespace Hexhold.WorldMap;

/// <summary>The designed record of one cell of the world.</summary>
public sealed class WorldHexData : HexDataBase
{
    public int templateVariant;
    public Player hexOwner;
    public BuildData? building;
    public List<ItemData> resources = [];

    public override bool HasErrors(bool strictCheck) => false;
}
