/*
 * Arranges items on pages, each an array of item ids with 0 for an empty cell; the items
 * themselves stay in the container's list and are found through GetItem. AddItemToFilters first
 * tries to merge into a pile, and otherwise settles the id, writes it to the pages and adds the
 * item to the list. Removal clears the cells before the item leaves the list. Moving and sorting
 * only rearrange ids on the current page. A page absent from mapFilterItems behaves as one with no
 * cells.
 */
namespace Hexhold.Items;

public abstract partial class PagedContainer
{
    /// <summary>As a cell's index: the first empty one.</summary>
    public const int AnyCell = -1;

    /// <summary>
    /// Wider than GroupPagesOf: equipment passes for Craft, though it is not placed there by its
    /// group. Pages not named here, such as Head, accept nothing.
    /// </summary>
    public static bool CheckItemByFilter(Item item, FilterType page) =>
        (page, item.itemInfo.group)
            is
                (FilterType.Craft or FilterType.Recipes, ItemGroup.Equipment or ItemGroup.Materials)
                or
                (FilterType.Materials, ItemGroup.Materials)
                or
                (FilterType.Equipment or FilterType.Disassembly, ItemGroup.Equipment)
                or
                (FilterType.Abilities, ItemGroup.Abilities);

    /// <summary>
    /// The cell after index must exist, so the highest valid index is the length minus two.
    /// </summary>
    public static void SwapIndex(int[] cells, int index) => Swap(cells, index, index + 1);

    public void AddItemToMapFilter(Item item, int index)
    {
        foreach (var page in GroupPagesOf(item))
            AddItemToMapFilter(item.ID, page, index);
    }

    public void AddItemToMapFilter(Item item, FilterType page, int index) => AddItemToMapFilter(item.ID, page, index);

    /// <summary>Writes over the cell, or takes the first empty one when the page has no such cell.</summary>
    public void AddItemToMapFilter(int itemID, FilterType page, int index)
    {
        var cells = CellsOf(page);
        // An id occurs on a page once at most through this method: an item already there keeps its
        // cell, and the requested index is ignored.
        if (cells.Contains(itemID))
            return;
        // AnyCell and an index past the end both lead to the first empty cell. On a full page the
        // search gives -1 and nothing is written.
        if (!Has(cells, index))
            index = Array.IndexOf(cells, MapFilterItems.Empty);
        if (index >= 0)
            cells[index] = itemID;
    }

    public Item AddItemToFilters(Item item) => AddItemToFilters(item, FilterType.None, AnyCell);

    /// <summary>Adds to the list, the item's group pages and a cell of one more page; returns the item that holds it.</summary>
    public Item AddItemToFilters(Item item, FilterType page, int index)
    {
        // The amount went into an existing pile, so no cell changes, and callers must go on with
        // the returned pile instead of the item they passed.
        if (AddToPile(item) is { } pile)
            return pile;
        // May give the item a new id, so it has to come before any cell is written.
        Identify(item);
        foreach (var groupPage in GroupPagesOf(item))
        {
            // Read before the cell is overwritten, so that the former occupant can move to an
            // empty cell. For AnyCell this is 0.
            var displaced = IdAt(groupPage, index);
            AddItemToMapFilter(item.ID, groupPage, index);
            if (GetItem(displaced) != null)
                AddItemToMapFilter(displaced, groupPage, AnyCell);
        }
        var cells = CellsOf(page);
        if (Has(cells, index))
        {
            cells.AsSpan().Replace(item.ID, cells[index]);
            cells[index] = item.ID;
        }
        return AddItem(item, isStack: true)!;
    }

    public void RemoveItemFromFilters(Item? item)
    {
        if (item is null)
            return;
        // The id is read for the cells first, while the item is still in the list.
        RemoveItemFromMapFilters(item.ID);
        RemoveItem(item);
    }

    public void RemoveItemFromFilters(FilterType page, int index) => RemoveItemFromFilters(GetItemByIndex(page, index));

    public void RemoveItemFromMapFilters(int itemID)
    {
        // Goes through all pages and not just the group's, since an item may also have been put on
        // one extra page.
        foreach (var page in mapFilterItems.Values)
            page.list.AsSpan().Replace(itemID, MapFilterItems.Empty);
    }

    public void MoveItem(Item? item, int indexTo)
    {
        // An item that is not on the current page gives -1, which the other overload ignores.
        if (item != null)
            MoveItem(Array.IndexOf(CellsOf(currentFilter), item.ID), indexTo);
    }

    /// <summary>Swaps two cells of the current page.</summary>
    public void MoveItem(int indexFrom, int indexTo)
    {
        var cells = CellsOf(currentFilter);
        if (Has(cells, indexFrom) && Has(cells, indexTo))
            Swap(cells, indexFrom, indexTo);
    }

    public Item? GetItemByIndex(FilterType page, int index) => ItemOf(IdAt(page, index));

    /// <summary>What one screenful of a page shows, with null for each empty cell.</summary>
    public List<Item?> GetItemsByFilter(FilterType page, int pageIndex, int pageSize) =>
        [.. IdsOnScreen(page, pageIndex, pageSize).Select(ItemOf)];

    /// <summary>
    /// Looks at the stored ids without resolving them to items.
    /// </summary>
    public bool PageNotEmpty(FilterType page, int pageIndex, int pageSize) =>
        IdsOnScreen(page, pageIndex, pageSize).Any(id => id != MapFilterItems.Empty);

    /// <summary>The cell of that very piece of equipment, or of the pile that a material belongs to; else -1.</summary>
    public int GetIndexByItem(FilterType page, Item item) =>
        Array.FindIndex(
            CellsOf(page),
            id =>
                ItemOf(id) is { } held
                && item.itemInfo.group switch
                {
                    ItemGroup.Equipment => held.ID == item.ID,
                    ItemGroup.Materials => held.baseID == item.baseID && held.rarenessType == item.rarenessType,
                    _ => false,
                }
        );

    public int GetAmountNewItems(FilterType page) => CellsOf(page).Count(id => ItemOf(id) is { isNew: true });

    public void ClearNewItems(FilterType page)
    {
        // The flag belongs to the item, so clearing it here also lowers the count on the other
        // pages that show it.
        foreach (var id in CellsOf(page))
            ItemOf(id)?.isNew = false;
    }

    /// <summary>Sorts the current page; equal items keep their order.</summary>
    public void SortItems()
    {
        // Materials and equipment on one page have no total order, which a library sort would insist on.
        var cells = CellsOf(currentFilter);
        var isSorted = false;
        // The pass limit guarantees an end even if the order runs in a circle. Take materials A
        // (base id 1, rareness 1) and B (base id 2, rareness 3) and equipment E of rareness 2: A
        // precedes B by id, B precedes E and E precedes A by rareness.
        for (var pass = 0; pass < cells.Length && !isSorted; pass++)
        {
            isSorted = true;
            for (var i = 0; i < cells.Length - 1; i++)
            {
                // The comparison must stay strict: if equal items counted as going before each
                // other, they would swap on every pass.
                if (!GoesBefore(ItemOf(cells[i + 1]), ItemOf(cells[i])))
                    continue;
                SwapIndex(cells, i);
                isSorted = false;
            }
        }
    }

    private static bool GoesBefore(Item? item, Item? other)
    {
        // With at least one cell empty, only an item facing an empty cell goes before, so gaps
        // collect at the end and two empty cells stay put.
        if (item is null || other is null)
            return item != null;
        // Materials run by ascending base id, then from the highest rareness down. Other pairs,
        // mixed ones included, compare rareness first and then the lower slot.
        if (item.itemInfo.group == ItemGroup.Materials && other.itemInfo.group == ItemGroup.Materials)
            return item.baseID != other.baseID ? item.baseID < other.baseID : item.rarenessType > other.rarenessType;
        return item.rarenessType != other.rarenessType
            ? item.rarenessType > other.rarenessType
            : item.slot < other.slot;
    }

    private static FilterType[] GroupPagesOf(Item item) =>
        item.itemInfo.group switch
        {
            ItemGroup.Equipment => [FilterType.Equipment, FilterType.Disassembly],
            ItemGroup.Materials => [FilterType.Craft, FilterType.Materials],
            ItemGroup.Abilities => [FilterType.Abilities],
            _ => [],
        };

    private static bool Has(int[] cells, int index) => index >= 0 && index < cells.Length;

    private static void Swap(int[] cells, int a, int b) => (cells[a], cells[b]) = (cells[b], cells[a]);

    /// <summary>
    /// The empty array for a missing page is never written to, because writers check the index with
    /// Has or take it from a search.
    /// </summary>
    private int[] CellsOf(FilterType page) => mapFilterItems.GetValueOrDefault(page)?.list ?? [];

    /// <summary>Cells beyond the end of a page, which may have been saved short, are empty.</summary>
    private int IdAt(FilterType page, int index) => CellsOf(page).ElementAtOrDefault(index);

    private Item? ItemOf(int cellID) => cellID == MapFilterItems.Empty ? null : GetItem(cellID);

    /// <summary>
    /// Yields exactly pageSize ids: page 2 with a size of 20 covers cells 40 to 59, and those past
    /// the end come out as 0.
    /// </summary>
    private IEnumerable<int> IdsOnScreen(FilterType page, int pageIndex, int pageSize) =>
        Enumerable.Range(pageIndex * pageSize, pageSize).Select(index => IdAt(page, index));
}
