/*
 * Holds the two container kinds to the same rules through their common type PagedContainer, and
 * pins down where they differ. A container keeps its items in listItems, while mapFilterItems
 * gives each page a list of cells that refer to items by ID; a cell without an item reads back as
 * null. Most tests are theories over Kinds, for which Fresh creates the container by reflection.
 * Items get running IDs from DataManager.lastItemID, and several expected numbers follow from that
 * order.
 */
namespace Hexhold.Tests.Items;

public sealed class PagedContainerTests : Data.DesignTest
{
    private const int Iron = ItemIds.Iron;

    public static TheoryData<Type> Kinds => [typeof(ContainerFilterObject), typeof(ContainerItems_Old)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void AnArrangementSurvivesSavingButForgetsWhatIsGone(Type kind)
    {
        var bag = Fresh(kind, FilterType.Equipment);
        var (sword, gone) = (bag.AddItemToFilters(Make(IronSword)), bag.AddItemToFilters(Make(SteelSword)));
        bag.AddItemToFilters(Make(Wood, 40));
        // Cell 17 lies on the second page of 16 cells, which is why only page 1 counts as filled
        // after loading.
        bag.MoveItem(sword, 17);
        bag.RemoveItem(gone);
        // The page is saved with just two cells. The loaded container is then asked for four, and
        // has to fill up with nulls instead of failing.
        bag.mapFilterItems[FilterType.Materials].list = bag.mapFilterItems[FilterType.Materials].list[..2];
        var saved = Lib.ObjectToJson(new GameDataContainer(bag));

        // Resetting the counter proves that loading raises it again: the wood was the third item
        // made, so the highest saved ID is 3.
        DataManager.lastItemID = 0;
        var loaded = Fresh(kind);
        Assert.True(loaded.TrySetData(Lib.JsonToObject<GameDataContainer>(saved)));

        Assert.Equal(3, DataManager.lastItemID);
        Assert.Equal(17, loaded.GetIndexByItem(FilterType.Equipment, sword));
        Assert.Equal(
            [false, true, false],
            Enumerable.Range(0, 3).Select(n => loaded.PageNotEmpty(FilterType.Equipment, n, 16))
        );
        Assert.Equal(
            [40, null, null, null],
            loaded.GetItemsByFilter(FilterType.Materials, 0, 4).Select(item => item?.amount)
        );
        Assert.False(loaded.PageNotEmpty(FilterType.Materials, 3, 16));
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void GoodsPileUpByKindAndRarenessAndCopiesShareNothing(Type kind)
    {
        var bag = Fresh(kind);
        var pile = bag.AddItemToFilters(Of(Iron, RarenessType.Normal, 2));
        // The amount joins the existing pile, and the pile is returned instead of the item passed
        // in. With the next line it holds 2 + 3 + 4 = 9.
        Assert.Same(pile, bag.AddItemToFilters(Of(Iron, RarenessType.Normal, 3)));
        Assert.Same(pile, bag.AddItem(Of(Iron, RarenessType.Normal, 4), isStack: true));
        // Without stacking, an equal item gets an entry of its own, so the list later reads 9, 1,
        // 1.
        bag.AddItem(Of(Iron, RarenessType.Normal), isStack: false);
        var rare = bag.AddItemToFilters(Of(Iron, RarenessType.Rare));
        Assert.Equal([9, 1, 1], bag.listItems.Select(item => item.amount));
        // The item asked for is newly made and was not added, so its ID cannot match; kind and
        // rareness have to find the cell.
        Assert.Equal(1, bag.GetIndexByItem(FilterType.Craft, Of(Iron, RarenessType.Rare)));

        var copy = Fresh(kind);
        copy.SetCopy(bag);
        // Taking all 9 removes the pile but leaves its cell empty, so the rare iron is still found
        // at cell 1 two lines below.
        bag.RemoveItemAmount(pile, 9, removeIfZero: true);
        // If the copy shared item data, its iron would turn epic too and the search for a rare one
        // at the end would find nothing.
        rare.data.SetRareness(RarenessType.Epic);
        bag.RemoveItemFromFilters(FilterType.Materials, 1);

        // The loose iron added without stacking is what remains.
        Assert.Single(bag.listItems);
        Assert.DoesNotContain(rare.ID, bag.mapFilterItems[FilterType.Craft].list);
        Assert.Equal(9, copy.GetItemByIndex(FilterType.Materials, 0)!.amount);
        Assert.NotEqual(rare.ID, copy.GetItemByBaseID(BaseItem.Iron, RarenessType.Rare)!.ID);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void AnItemPutOnATakenCellPushesTheOtherAsideOnBothPages(Type kind)
    {
        var bag = Fresh(kind);
        var first = bag.AddItemToFilters(Make(IronSword));
        // Only Equipment is named, yet the order on the Disassembly page has to change in the same
        // way.
        var second = bag.AddItemToFilters(Make(SteelSword), FilterType.Equipment, 0);

        Assert.Equal([second, first, null], bag.GetItemsByFilter(FilterType.Equipment, 0, 3));
        Assert.Equal([second, first, null], bag.GetItemsByFilter(FilterType.Disassembly, 0, 3));
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void SortingClosesGapsAndKeepsEqualItemsInOrder(Type kind)
    {
        var bag = Fresh(kind);
        Item[] goods = [Of(Wood, RarenessType.Epic), Of(Iron, RarenessType.Normal), Of(Iron, RarenessType.Rare)];
        Item[] gear =
        [
            Of(SteelSword, RarenessType.Normal),
            Of(IronSword, RarenessType.Normal),
            Of(IronSword, RarenessType.Epic),
        ];
        // The cells run from 49 (i = 0) to 99 (i = 5) in steps of ten, so both pages start out
        // full of gaps. The item's place in the arrays also gives its order on the page.
        foreach (var (i, item) in goods.Concat(gear).Index())
            bag.AddItemToFilters(item, FilterType.None, 99 - 10 * (5 - i));

        // Goods go by kind before rareness: both irons precede the epic wood, the rarer one first.
        Assert.Equal([goods[2], goods[1], goods[0], null], Sorted(FilterType.Materials));
        // Gear goes by rareness first. The two normal swords count as equal although their kinds
        // differ, and keep the order of their cells, 79 before 89.
        Assert.Equal([gear[2], gear[0], gear[1], null], Sorted(FilterType.Equipment));

        List<Item?> Sorted(FilterType page)
        {
            // SortItems takes no argument and works on the current page, so the page must be
            // chosen first.
            bag.currentFilter = page;
            bag.SortItems();
            return bag.GetItemsByFilter(page, 0, 4);
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void TimedItemsAreAnnouncedAndRestartedUntilTheContainerIsEmptied(Type kind)
    {
        List<object> announced = [];
        InventoryEvents.AddItemToTimer.Subscribe(announced.Add);
        var bag = Fresh(kind);
        var arrows = Make(ItemIds.Arrows, 1, new(ParamType.Timer, 0), new(ParamType.Time, 60), new(ParamType.Max, 3));
        bag.AddItemToFilters(Make(Wood));
        bag.AddItemToFilters(arrows);
        // The arrows' timer stands at 0, and this call sets it back to the full Time of 60.
        bag.CheckTimers();
        Assert.Equal(60, bag.GetItemByParam(ParamType.Timer)!.GetParamValue(ParamType.Timer));
        Assert.Equal(
            [FilterType.Abilities],
            Enum.GetValues<FilterType>().Where(page => PagedContainer.CheckItemByFilter(arrows, page))
        );

        bag.InitContainer();
        // Adding, checking and InitContainer together announce the arrows twice; the wood has no
        // timer and is not announced.
        Assert.Equal([arrows, arrows], announced);
        bag.ClearAll();
        Assert.Equal((null, false), (bag.GetItem(arrows.ID), bag.PageNotEmpty(FilterType.Abilities, 0, 16)));
    }

    /// <summary>
    /// Of the same five new items one kind counts 2 and the other 4. Item 150 is in both counts,
    /// since clearing its page lowers each by one.
    /// </summary>
    [Theory]
    [InlineData(typeof(ContainerFilterObject), 2)]
    [InlineData(typeof(ContainerItems_Old), 4)]
    public void EachKindHasItsOwnIdeaOfNews(Type kind, int news)
    {
        var bag = Fresh(kind);
        foreach (var baseID in (int[])[150, 250, 501, 1100, 1300])
            bag.AddItem(new Item(new ItemBase { info = new ItemInfo { ID = baseID } }, baseID) { isNew = true }, false);
        // Recipes is given the item by its ID, at a cell far beyond the others, so exactly one new
        // item is on that page.
        bag.AddItemToMapFilter(150, FilterType.Recipes, 500);

        Assert.Equal((news, 1), (bag.GetAmountNewItems(), bag.GetAmountNewItems(FilterType.Recipes)));
        bag.ClearNewItems(FilterType.Recipes);
        Assert.Equal(news - 1, bag.GetAmountNewItems());
    }

    [Fact]
    public void TheHerosInventoryRepairsSharedIdsAndReportsOnlyTheEquipmentPage()
    {
        var clicks = new Clicks();
        AppEventCenter.AddEventHandler(clicks);
        var bag = new ContainerFilterObject();
        // Both saved items carry ID 7. The first keeps it and the second becomes 8.
        bag.TrySetData(
            new() { listItems = [new() { ID = 7, baseID = IronSword }, new() { ID = 7, baseID = SteelSword }] }
        );
        bag.AddItemToFilters(Make(Wood));

        bag.currentFilter = FilterType.Equipment;
        var twin = Make(IronSword);
        // The wood took ID 9 and this sword 10 before it is overwritten with the taken 7. On being
        // added it therefore gets the next free number, 11.
        twin.data.ID = 7;
        bag.AddItemToFilters(twin);
        Assert.Equal([7, 8, 11], bag.GetItemsByFilter(FilterType.Equipment, 0, 3).Select(item => item!.ID));

        bag.RemoveItemFromFilters(twin);
        Assert.Null(bag.GetItem(11));
        // Neither loading nor adding the wood is reported, as both happened before Equipment
        // became the current page.
        Assert.Equal([ButtonIds.Hero_AddItem, ButtonIds.Hero_RemoveItem], clicks.Heard);
    }

    /// <summary>
    /// The kind must derive from PagedContainer and have a constructor without parameters. The page
    /// is set before Init runs.
    /// </summary>
    private static PagedContainer Fresh(Type kind, FilterType shown = FilterType.None)
    {
        var container = (PagedContainer)Activator.CreateInstance(kind)!;
        container.currentFilter = shown;
        container.Init();
        return container;
    }

    private static Item Of(int baseID, RarenessType rareness, int amount = 1) =>
        Make(baseID, amount, new ItemParam(ParamType.Rareness, (int)rareness));

    /// <summary>
    /// Records button events in the order they arrive; the other handlers are empty because only
    /// the interface demands them.
    /// </summary>
    private sealed class Clicks : IUIEventHandler
    {
        public List<ButtonIds> Heard { get; } = [];

        public void ButtonClickEvent(ButtonIds button) => Heard.Add(button);

        public void SceneLoadEvent(UIGroupIds group) { }

        public void PopupShowEvent(UIGroupIds group) { }

        public void PopupCloseEvent(UIGroupIds group) { }

        public void TutorStepStartEvent(TutorStepIds step) { }

        public void TutorStepCompleteEvent(TutorStepIds step) { }
    }
}
