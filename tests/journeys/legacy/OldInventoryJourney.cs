/*
 * Moves items between bag, hero and tabs in the paged inventory and checks where each one ends up.
 * There are two launches: TellTheTutorial calls the cells' drag handlers directly and reads the
 * lesson events, while Play works with the pointer. Open makes new items and a new stage for each
 * launch. The steps of Play share that stage and build on the layout left by the steps before, so
 * their order matters.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.LegacyBoard;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>Drags, pages and sorts through the paged inventory.</summary>
public sealed class OldInventoryJourney : Journey
{
    private const int Sword = 11,
        Helmet = 31,
        Boots = 51;

    /// <summary>
    /// The stage and the four items stay null until Open(board) sets them, so it has to run before
    /// any step that uses them.
    /// </summary>
    private InventoryStage _stage = null!;
    private Item _sword = null!,
        _helmet = null!,
        _boots = null!,
        _wood = null!;

    public override string Name => "old-inventory";

    protected override Action[] Launches => [TellTheTutorial, Play];

    private static UIInventoryCell Cell(string path) => Find(path).Require<UIInventoryCell>();

    /// <summary>
    /// The cell number counts places on the page and tab now showing, so the same number gives
    /// another item after either is changed.
    /// </summary>
    private static Item? InBag(int cell) => Cell($"Bag/Cell{cell}").item;

    private static Item? OnHero(int cell) => Cell($"Hero/Cell{cell}").item;

    /// <summary>
    /// Waits for the flying picture to land, whether the drop was taken or refused, so that the
    /// next step does not meet an item still on its way.
    /// </summary>
    private static void Move(string from, string to)
    {
        Drag(PlaceOf(from), PlaceOf(to));
        WaitUntil(() => !IsShown("Tools/Fly"), "the picture to land");
    }

    private void Open(RectObject board)
    {
        (_sword, _helmet, _boots) = (
            Make(Sword, RarenessType.Normal),
            Make(Helmet, RarenessType.Rare),
            Make(Boots, RarenessType.Legendary)
        );
        _wood = DataManager.CreateItem(ItemIds.Wood, 40)!;
        _stage = InventoryStage.Open(
            board,
            [_sword, _helmet, _boots, _wood, DataManager.CreateItem(ItemIds.Arrows, 3)!]
        );
    }

    /// <summary>Without the mouse, which the first lesson holds.</summary>
    private void TellTheTutorial()
    {
        StartGame(withTutorial: true);
        WaitUntil(() => Tutor.isTutorActive, "the tutorial");
        var screen = Canvas.Build("Stage").Rect;
        screen.SetParent(SceneObject.Create("Screen"));
        Open(screen);
        // On the whole screen only the materials tab may carry a tutorial mark.
        Assert.Equal(
            "Tutorial.Craft.MaterialsTab",
            Assert.Single(screen.GetAllInChildren<TutorMarkedUIObject>()).UniqueName
        );

        // Makes a drag by hand and returns the last part of the name of each event it raised. The
        // drag is done during the call and the count is fixed then, but the events themselves are
        // looked up when the result is compared.
        IEnumerable<string> Drop(string from, string to)
        {
            var before = TutorEventManager.eventCount;
            Cell(from).OnDragBegin();
            // Tells the engine which cell the pointer is over. It has to come between begin and
            // end, because the drop goes to the cell last reported.
            InventoryEvents.InventoryItemOver.Send(Cell(to));
            Cell(from).OnDragEnd();
            return Enumerable
                .Range(before, TutorEventManager.eventCount - before)
                .Select(i => TutorEventManager.GetEvent(i)!.EventName!.Split('.')[^1]);
        }
        Assert.Equal(["DragBegin", "DragSuccess"], Drop("Bag/Cell0", "Hero/Cell0"));
        // Dropping an item on its own cell counts as a failed drag.
        Assert.Equal(["DragBegin", "DragFail"], Drop("Bag/Cell1", "Bag/Cell1"));
    }

    private void Play()
    {
        StartOnMap();
        var board = Open();
        Assert.Equal(3, Find("Bag/Tabs").GetAllInChildren<UIItemTypeTab>().Length);
        Assert.Equal(3, Cell("Abilities/Cell0").item!.amount);
        TapTwice();
        Equip();
        BeRefused();
        PageAndSort();
        MarkForALesson(board);
        FlyAnItem();
        Merge();

        // Starts a picture towards a cell that is then destroyed. It must vanish and not go on
        // flying to a place that is gone.
        InventoryEvents.InventoryFlyToCell.Send(Cell("Abilities/Cell0"));
        Assert.True(IsShown("Tools/Fly"));
        Find("Abilities/Cell0").DestroyNow();
        WaitFrames();
        Assert.False(IsShown("Tools/Fly"));

        // The engine goes with its stage.
        board.DestroyNow();
        // Nothing may listen any more: an engine that was left over would open the item's card
        // here.
        InventoryEvents.PopupShowItemInfo.Send(_sword);
        Assert.False(PopupManager.IsAnyPopupOpen());
    }

    private RectObject Open()
    {
        var board = LegacyBoard.Open();
        Open(board);
        return board;
    }

    private void TapTwice()
    {
        // The first tap selects the item and clears its new mark without opening anything; a
        // second tap on the selected item opens its card.
        Click("Bag/Cell0");
        Assert.Equal((false, true, false), (_sword.isNew, IsShown("Tools/Select"), PopupManager.IsAnyPopupOpen()));
        Picture("selected");
        Click("Bag/Cell0");
        Dismiss(WaitFor<PopupInfoItem_Old>());
    }

    private void Equip()
    {
        Press(PlaceOf("Bag/Cell0"));
        // Passes over a neighbouring cell first, so that the check for a single shine also proves
        // that the first one went out.
        MoveTo(PlaceOf("Hero/Cell1"));
        MoveTo(PlaceOf("Hero/Cell0"));
        WaitFrames();
        Assert.True(Vector2.Distance(((RectObject)Find("Tools/Drag")).ScreenRect.Center, Input.MousePosition) < 1);
        Assert.Equal([Find("Hero/Cell0/Shine")], FindAll("Hero/Shine"));
        Picture("dragging");
        Release();
        Assert.Equal(
            (_sword, null, false, false),
            (OnHero(0), InBag(0), IsShown("Hero/Shine"), PopupManager.IsAnyPopupOpen())
        );

        // A drag that ends over nothing must not drop where the last one did.
        Press(PlaceOf("Bag/Cell1"));
        MoveTo(new(960, 140), frames: 1);
        Release();
        // While the picture flies home the cell keeps its own icon hidden, so the helmet is not
        // seen twice.
        Assert.Equal((true, false), (IsShown("Tools/Fly"), IsShown("Bag/Cell1/Icon")));
        WaitUntil(() => IsShown("Bag/Cell1/Icon") && !IsShown("Tools/Fly"), "the helmet to fly back");
        Assert.Equal((_sword, _helmet), (OnHero(0), InBag(1)));

        // A drop on a filled cell swaps the two items. Here the helmet and the boots change places
        // in the bag; after that the boots change places with the worn sword.
        Move("Bag/Cell1", "Bag/Cell2");
        Assert.Equal((_boots, _helmet), (InBag(1), InBag(2)));
        Move("Bag/Cell1", "Hero/Cell0");
        Assert.Equal((_boots, _sword, _helmet), (OnHero(0), InBag(1), InBag(2)));
    }

    private void BeRefused()
    {
        // A slot's item onto another item; then onto a closed cell, and a cell without a store.
        Move("Hero/Cell0", "Bag/Cell2");
        Move("Bag/Cell2", "Hero/Cell2");
        Move("Bag/Cell2", "Hero/Cell3");
        Assert.Equal((_boots, _helmet), (OnHero(0), InBag(2)));

        Click("Bag/Cell2");
        Click("Tabs/Materials");
        // Changing the tab must drop the selection, since the selected helmet is no longer in
        // view.
        Assert.False(IsShown("Tools/Select"));
        // On this tab the first cell holds the wood. It is no equipment, so the hero's cell must
        // refuse it.
        Move("Bag/Cell0", "Hero/Cell1");
        Assert.Equal((_wood, null), (InBag(0), OnHero(1)));
        Click("Tabs/Equipment");
    }

    private void PageAndSort()
    {
        var target = PlaceOf("Bag/Cell5");
        Press(PlaceOf("Bag/Cell1"));
        // Holding the dragged item over a page button turns the page without letting go.
        MoveTo(PlaceOf("Bag/Page2"), frames: 2);
        MoveTo(target, frames: 2);
        Release();
        // The index counts through the pages, 16 cells to each: cell 5 of the third page is 2 * 16
        // + 5 = 37.
        Assert.Equal((_sword, 37), (InBag(5), _stage.BagItems.GetIndexByItem(FilterType.Equipment, _sword)));
        // Only pages that hold something show a fill, so the empty second page is missing.
        Assert.Equal(["Page0", "Page2"], FindAll("Pages/Fill").Select(fill => fill.Parent!.Name));
        // The helmet lies on a page not showing, so the position given for it is that of its
        // page's button.
        Assert.Equal(Find("Bag/Page0").Position, _stage.Bag.GetPositionByItemBase(FilterType.Equipment, Helmet));
        Picture("third-page");

        // The helmet goes to the page that was left, so nothing flies into the cell that took the sword's place.
        Press(target);
        MoveTo(PlaceOf("Bag/Page0"), frames: 2);
        MoveTo(PlaceOf("Bag/Cell2"), frames: 2);
        Release();
        // The swap works across pages: the sword takes cell 2 of the first page, and the helmet
        // goes to 37, where the sword lay.
        Assert.Equal((_sword, 37), (InBag(2), _stage.BagItems.GetIndexByItem(FilterType.Equipment, _helmet)));
        Assert.False(IsShown("Tools/Fly"));

        Click("Bag/Page1");
        Assert.Equal((null, "Page1"), (InBag(5), Find("Pages/Select").Parent!.Name));
        // Sorting closes the gaps, puts the rare helmet before the normal sword and goes back to
        // the first page from the empty second one.
        Click("Bag/Sort");
        Assert.Equal((_helmet, _sword, "Page0"), (InBag(0), InBag(1), Find("Pages/Select").Parent!.Name));
    }

    private void MarkForALesson(RectObject board)
    {
        var marker = board.AddChild("Lesson").Add(new MarkedObject { UniqueName = "Helmet" });
        marker.Object.Add(
            new TutorSetupMarkerForBagItem
            {
                SetupMarkedObject = marker,
                InventoryItem = _helmet.baseObj,
                ItemRareness = RarenessType.Rare,
                ForbidItemDragging = true,
            }
        );
        // The marker finds the cell that holds the rare helmet, which is the first one after the
        // sorting above.
        Assert.Equal(Find("Bag/Cell0"), marker.ActualObject);
        Move("Bag/Cell0", "Hero/Cell1");
        Assert.Null(OnHero(1));
        // The same move is made twice. It fails while the marker forbids dragging and must work as
        // soon as the marker is destroyed.
        marker.Object.DestroyNow();
        Move("Bag/Cell0", "Hero/Cell1");
        Assert.Equal(_helmet, OnHero(1));
    }

    private void FlyAnItem()
    {
        var end = Find("Bag/Cell9").Position;
        InventoryEvents.ItemFlyToPoint.Send(_wood, Find("Abilities/Cell2").Position, end);
        // Long enough for the wood to be in mid-flight when the picture is taken.
        WaitSeconds(0.45f);
        Picture("flying");
        WaitUntil(() => !IsShown("ItemFly/Shine"), "the wood to arrive");
        WaitFrames();
        // Only X and Y are compared, so the item may arrive at another depth. It stays for a
        // moment with its amount of 40 after the shine has gone, and vanishes later.
        Assert.Equal(("40", true), (TextOf("ItemFly"), Vector2.Distance(Find("ItemFly").Position.XY, end.XY) < 1));
        WaitUntil(() => !IsShown("ItemFly"), "the wood to vanish");
    }

    private void Merge()
    {
        // Of these eight places only 91, 92 and 93 stand in a row; the other swords are scattered
        // so that they have no neighbours.
        foreach (var place in (int[])[82, 85, 89, 96, 98, 91, 92, 93])
            _stage.BagItems.AddItemToFilters(Make(Sword, RarenessType.Epic), FilterType.Equipment, place);
        // The attack values are noted beforehand because merging changes the item that is kept.
        var before = Enumerable
            .Range(91, 3)
            .ToDictionary(
                place => _stage.Bag.GetItemFeature(place)!,
                place => _stage.Bag.GetItemFeature(place)!.GetParamValue(ParamType.Attack)
            );
        Click("Bag/Page3");
        // Opening the page merges the row: one of the three swords stays in the list with twice
        // its attack, so 10 would become 20, and its rareness stays the same.
        var kept = Assert.Single(before.Keys, _stage.BagItems.listItems.Contains);
        Assert.Equal((before[kept] * 2, RarenessType.Epic), (kept.GetParamValue(ParamType.Attack), kept.rarenessType));
    }
}
