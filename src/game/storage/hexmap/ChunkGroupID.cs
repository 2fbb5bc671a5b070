namespace Hexhold.Storage;

/// <summary>The chunk groups of the hex-map save, one for each kind of record.</summary>
public enum ChunkGroupID
{
    UniqueChunks = 0,
    UserBagItems = 1,
    UserCraftedItems = 2,
    WorldHexes = 10,
    WorldSquads = 11,
    WorldEnemyHeroes = 12,
    TownHexes = 20,
    TownSquads = 21,
}
