namespace Hexhold.Items;

/// <summary>Look-ups in lists of items that allocate nothing, since ticking hexes use them every frame.</summary>
public static class ItemLists
{
    /// <summary>The first item of a base id.</summary>
    public static Item? WithBaseID(this List<Item> items, int baseID)
    {
        foreach (var item in items)
            if (item.baseID == baseID)
                return item;
        return null;
    }

    public static int TotalAmount(this List<Item> items)
    {
        var total = 0;
        foreach (var item in items)
            total += item.amount;
        return total;
    }

    /// <summary>One summary row per base id, in the order of first appearance.</summary>
    public static List<ItemDataView> Summarize(IEnumerable<Item> items) =>
        [
            .. items
                .GroupBy(item => item.baseID)
                .Select(kind => new ItemDataView(kind.Key, kind.Sum(item => item.amount), 0)),
        ];
}
