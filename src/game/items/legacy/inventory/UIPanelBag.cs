/*
 * Maps a fixed set of cells onto one page of a store under one filter. Init supplies the store;
 * after that, events drive the panel: a tab sets the filter, an indicator sets the page, and
 * InventoryUpdate redraws both cells and indicators. The filter and _startIndex together decide
 * what is shown. The cells carry the store and their place in it, which the engine reads when an
 * item is dropped.
 */
namespace Hexhold.Items;

/// <summary>Shows a paged store sixteen cells at a time. The <see cref="InventoryEngine"/> moves the items.</summary>
public sealed partial class UIPanelBag : Component, IBagCells
{
    public const int PAGE_SIZE = 16;
    public const int PAGE_COUNT = 4;

    /// <summary>Ids up to this count as the same item as the id this much higher.</summary>
    private const int TwinOffset = 100;

    // Places of the equipment filter, all beyond the pages that the panel shows.
    private static readonly int[] MergeKey = [82, 85, 89, 96, 98];
    /// <summary>
    /// The items to merge lie here, while the MergeKey places need only be filled and keep their
    /// items.
    /// </summary>
    private static readonly int[] MergePlaces = [91, 92, 93];

    private readonly List<UIInventoryCell> _cells = [];
    private readonly List<(SceneObject Root, SceneObject Fill, SceneObject Select)> _pageIndexes = [];
    private Sprite _spriteBackRecipe = null!;
    private ContainerItems_Old? _bag;
    private FilterType _filterType;
    /// <summary>
    /// The place of the first shown cell. PageSelect sets it to a whole multiple of PAGE_SIZE, so
    /// Page divides without a remainder.
    /// </summary>
    private int _startIndex;

    private int Page => _startIndex / PAGE_SIZE;

    /// <summary>
    /// Draws nothing by itself; the cells are filled by the next page, tab or inventory event.
    /// </summary>
    public void Init(ContainerItems_Old bag)
    {
        _bag = bag;
        _cells.ForEach(cell => cell.containerItemsOld = bag);
    }

    public void UpdateBag()
    {
        if (_bag is null)
            return;
        // The store is asked by page number and page size, not by _startIndex.
        foreach (var (cell, item) in _cells.Zip(_bag.GetItemsByFilter(_filterType, Page, PAGE_SIZE)))
            cell.SetData(item, _spriteBackRecipe);
        // Checks all the indicated pages, since a move may fill or empty one that is not on show.
        foreach (var (page, indicator) in _pageIndexes.Index())
            indicator.Fill.SetActive(_bag.PageNotEmpty(_filterType, page, PAGE_SIZE));
    }

    /// <summary>
    /// Pages count from 0: page 2 starts at place 32, and its cells stand for places 32 to 47. The
    /// event goes out last, so listeners find the cells already renumbered and refilled.
    /// </summary>
    public void PageSelect(int pageID)
    {
        if (_bag is null)
            return;
        _startIndex = pageID * PAGE_SIZE;
        SetCellsIndexes();
        UpdateBag();
        InventoryEvents.InventoryPageSelected.Send(pageID);
    }

    public void SetCellsIndexes()
    {
        // A drop goes to the place in cell.index, so after a page turn without this step items
        // would land on the former page.
        foreach (var (i, cell) in _cells.Index())
            cell.index = _startIndex + i;
        foreach (var (page, indicator) in _pageIndexes.Index())
            indicator.Select.SetActive(page == Page);
    }

    public void SortItems()
    {
        _bag?.SortItems();
        PageSelect(0);
    }

    /// <summary>Turns the page under a dragged item.</summary>
    public void MousePageSelect(int pageID)
    {
        if (!Input.MouseHeld)
            return;
        PageSelect(pageID);
        Feature1();
    }

    /// <summary>
    /// Finds a cell only on the page now shown. The store is searched first under any rareness, but
    /// the cell must match the given one; an item on another page gives null.
    /// </summary>
    public UIInventoryCell? GetCellByItemBaseID(int baseID, RarenessType rareness) =>
        _bag?.GetItemByBaseID(baseID, RarenessType.Any) is null
            ? null
            : _cells.Find(cell => cell.item?.baseID == baseID && cell.item.rarenessType == rareness);

    public Vector3 GetPositionByItemBase(FilterType filterType, int baseID) =>
        _bag?.GetItemByBaseID(baseID, RarenessType.Any) is { } item
            ? GetPositionByItem(filterType, item)
            : Vector3.Zero;

    /// <summary>Where the item's cell is, or else the indicator of its page; zero when neither is shown.</summary>
    public Vector3 GetPositionByItem(FilterType filterType, Item item)
    {
        // Shown cells come first, so an item in view is pointed at directly and not through its
        // page.
        if (_cells.Find(cell => !Item.IsNullOrEmpty(cell.item) && StandsFor(cell.item, item)) is { } shown)
            return shown.Position;
        // Place 37 gives indicator 37 / 16 = 2. A negative place, or one from 64 on, has no
        // indicator and gives zero.
        return _bag?.GetIndexByItem(filterType, item) is >= 0 and < PAGE_SIZE * PAGE_COUNT and int index
            ? _pageIndexes[index / PAGE_SIZE].Root.Position
            : Vector3.Zero;
    }

    /// <summary>
    /// Places are counted under the equipment filter whichever tab is open, so Feature1 works from
    /// any of them.
    /// </summary>
    public Item? GetItemFeature(int index) => _bag?.GetItemByIndex(FilterType.Equipment, index);

    /// <summary>A secret: with the key places filled, three equal items merge into one of twice the strength.</summary>
    public void Feature1()
    {
        if (MergeKey.Concat(MergePlaces).Any(place => GetItemFeature(place) is null))
            return;
        var items = MergePlaces.Select(place => GetItemFeature(place)!).ToList();
        // Ids 7, 107 and 7 all become 107, one distinct value, and go on to merge; 7, 8 and 107
        // give 107 and 108, and nothing happens.
        if (items.DistinctBy(item => item.baseID <= TwinOffset ? item.baseID + TwinOffset : item.baseID).Count() > 1)
            return;
        // The kept item is picked at random and retains its own id, so with twins among the three
        // either id may survive.
        var kept = items[Rng.Range(0, items.Count)];
        // Rareness is a parameter too, and doubling it would change the item's class instead of
        // its strength.
        foreach (var param in kept.data.listParams.Where(param => param.paramType != ParamType.Rareness))
            param.value *= 2;
        // Taken out of the list first, so that only the other two are removed from the store. The
        // store cannot be null here, as without one the places read as null and the method has
        // returned.
        items.Remove(kept);
        items.ForEach(_bag!.RemoveItemFromFilters);
        InventoryEvents.InventoryUpdate.Send();
    }

    protected override void OnCreate()
    {
        // Numbers the cells and marks page 0 even before a store is given.
        SetCellsIndexes();
        InventoryEvents.InventoryBagTabSelect.Subscribe(InventoryBagTabSelect);
        InventoryEvents.InventoryPageSelect.Subscribe(InventoryPageSelect);
        InventoryEvents.InventoryUpdate.Subscribe(UpdateBag);
    }

    /// <summary>
    /// Equipment is matched one by one through its ID, materials by kind and rareness, so that any
    /// pile of them will do. For other groups the first filled cell is taken.
    /// </summary>
    private static bool StandsFor(Item shown, Item item) =>
        item.itemInfo.group switch
        {
            ItemGroup.Equipment => shown.ID == item.ID,
            ItemGroup.Materials => shown.baseID == item.baseID && shown.rarenessType == item.rarenessType,
            _ => true,
        };

    private void InventoryBagTabSelect(FilterType filter)
    {
        if (_bag is null)
            return;
        // The store gets the filter too, because the engine checks drops and adds items by the
        // store's currentFilter. The page number stays as it was.
        _bag.currentFilter = _filterType = filter;
        InventoryEvents.InventoryItemSelect.Send(null);
        UpdateBag();
    }

    private void InventoryPageSelect(int page) => PageSelect(page);
}
