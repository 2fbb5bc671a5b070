/*
 * Produces the hex records from which a layer starts. GetDefaultHexesData copies the designed
 * hexes and, on the world layer, adds the visible ones around them. The two ring methods instead
 * append drafts around the home cell to a list the caller owns. Cells already present in hexs are
 * skipped throughout, and terrain that is not random comes from the world's tile map.
 */
namespace Hexhold.WorldMap;

/// <summary>The hexes with which one layer starts in a new game.</summary>
public sealed class MapHexData
{
    // The first four entries are the terrains that suit a starting land.
    private const int HomeTerrains = 4;

    /// <summary>
    /// The order matters, as AddRandomHexes draws from the first four only. Over all 11 entries
    /// each home terrain has 2 chances, and Swamp, Water and MountainsImpassable 1 each.
    /// </summary>
    private static readonly HexType[] rndHex =
    [
        HexType.Forest,
        HexType.Mountains,
        HexType.Grassland,
        HexType.Ground,
        HexType.Forest,
        HexType.Mountains,
        HexType.Grassland,
        HexType.Ground,
        HexType.Swamp,
        HexType.Water,
        HexType.MountainsImpassable,
    ];
    /// <summary>
    /// Wood is listed twice, so it comes up in half of the draws, Stone and Iron in a quarter each.
    /// </summary>
    private static readonly int[] rndItem = [ItemIds.Wood, ItemIds.Wood, ItemIds.Stone, ItemIds.Iron];

    public int index;
    public List<HexData> hexs = [];
    public List<VisibleHexData> otherVisibleHexes = [];

    public static HexData HexCreate(int x, int y, HexType type, int playerID) => new(x, y, type, playerID);

    /// <summary>
    /// A cell missing from the tile map throws, so a faulty design stops here instead of yielding a
    /// hex without terrain.
    /// </summary>
    public static HexData CreateHexDataFromSetting(Vector2Int cell, int playerID) =>
        DataManager.worldTilemap.TryGetHexData(cell, out var tile, out _)
            ? HexCreate(cell.X, cell.Y, tile.hexType, playerID)
            : throw new GameDesignException($"The world has no tile at ({cell.X}, {cell.Y})");

    public static HexType GetRandomHexType() => rndHex[Rng.Range(0, rndHex.Length)];

    public List<HexData> GetDefaultHexesData()
    {
        // Clones are handed out so that play changes the copies and the defaults stay as designed.
        var result = hexs.ConvertAll(hex => hex.Clone());
        if (index == MapLayers.World)
            result.AddRange(
                otherVisibleHexes
                    .Where(visible => IsFree(visible.position))
                    .Select(visible => CreateHexDataFromSetting(visible.position, visible.playerID))
            );
        return result;
    }

    /// <summary>Drafts a random starting land: a ring of the player's hexes with goods, and a ring of enemies.</summary>
    public void AddRandomHexes(List<HexData> result)
    {
        foreach (var cell in FreeRing(1))
        {
            var hex = HexCreate(cell.X, cell.Y, rndHex[Rng.Range(0, HomeTerrains)], Owners.Human);
            hex.store.Add(RandomGoods(10, 150));
            // Half of the hexes, on average, receive a second lot of goods.
            if (Rng.Range(0, 2) == 0)
                hex.store.Add(RandomGoods(10, 80));
            result.Add(hex);
        }
        result.AddRange(FreeRing(2).Select(cell => HexCreate(cell.X, cell.Y, GetRandomHexType(), Owners.Enemy)));
    }

    /// <summary>Drafts the same two rings from the designed terrain.</summary>
    public void AddHexRingsFromSetting(List<HexData> result)
    {
        result.AddRange(FreeRing(1).Select(cell => CreateHexDataFromSetting(cell, Owners.Human)));
        result.AddRange(FreeRing(2).Select(cell => CreateHexDataFromSetting(cell, Owners.Enemy)));
    }

    /// <summary>
    /// The upper limit is exclusive, as in the index draw: 10 and 150 give amounts from 10 to 149.
    /// </summary>
    private static ItemData RandomGoods(int least, int limit) =>
        new() { baseID = rndItem[Rng.Range(0, rndItem.Length)], amount = Rng.Range(least, limit) };

    private bool IsFree(Vector2Int cell) => !hexs.Exists(hex => hex.position == cell);

    /// <summary>
    /// Compares with hexs only, not with the list being filled, and is evaluated lazily as the
    /// caller loops.
    /// </summary>
    private IEnumerable<Vector2Int> FreeRing(int radius) =>
        Lib.GetPositionsByRadius(MapLayers.Home, radius).Where(IsFree);
}
