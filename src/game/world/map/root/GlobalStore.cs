/*
 * Keeps a list of hexes, filled from outside, and totals that hold only as of the last Init,
 * whereas Find searches the buildings' stores directly.
 */
namespace Hexhold.WorldMap;

/// <summary>The stores of all buildings of one type, summed up.</summary>
public sealed class GlobalStore(BuildType buildType)
{
    public readonly BuildType buildType = buildType;
    public int storeAmount;
    public float storeMax;
    public readonly List<Hex> hexs = [];

    public void Init()
    {
        // Hexes without a building are dropped before summing.
        hexs.RemoveAll(hex => hex.buildType == BuildType.None);
        storeAmount = hexs.Sum(hex => hex.buildMap?.storeAmount ?? 0);
        storeMax = hexs.Sum(hex => hex.buildMap?.storeMax ?? 0);
    }

    public Item? Find(int itemBaseID) =>
        hexs.Select(hex => hex.buildMap?.storeContainer.GetItem(itemBaseID)).FirstOrDefault(item => item is not null);
}
