/*
 * Raises two buildings on the real map and works menus, panels, counters and cards with them, in
 * each language. Hex menus and popups open over the map itself, while loose panels are laid on a
 * board that OnBoard removes after the step. The steps share the map, so they close what they open
 * and put the selection and the camera back. Ordering a building changes the map for good and
 * therefore runs once, after the languages.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The hex menus, panels and counters that the map does not place, over the real map.</summary>
public sealed class LegacyPanelsGallery() : LegacyGallery("panels")
{
    protected override void Show()
    {
        StartOnMap();
        var sawmill = Raise(BuildType.Sawmill, Forest, level: 3);
        var recruiting = Raise(BuildType.RecruitingHouse, Barrens);
        recruiting.PutItem(ItemIds.Food, 60);
        InEveryLanguage(() =>
        {
            UseTheHexMenu(sawmill);
            PickAPath();
            HighlightProducers([sawmill, recruiting]);
            LegacyBoard.OnBoard(board => ShowABuilding(board, sawmill, recruiting));
            LegacyBoard.OnBoard(LoadACaravan);
            LegacyBoard.OnBoard(ShowCounters);
            // The lambda drops the returned pair; a method that returns a value cannot be passed
            // directly as an Action.
            LegacyBoard.OnBoard(board => ShowCards(board));
        });
        // The order leaves a project on the southern forest, so in a second round that hex would
        // no longer be in the state that the check starts from.
        LegacyBoard.OnBoard(OrderFromACard);
    }

    private static void UseTheHexMenu(Hex sawmill)
    {
        PopupManager.ShowPopup<PopupHexMenu>().Init(sawmill);
        Shoot("hex-menu", 0.2f);
        // The middle button of the menu has to stand over its hex, to within 2 across the screen.
        Assert.InRange(PlaceOf("PopupHexMenu/Move").X - ScreenPointOf(Forest).X, -2, 2);
        Click("PopupHexMenu/Info");
        Dismiss(WaitFor<PopupHexProduce>());
        // The hex is unselected so that the next menu starts afresh.
        HexEvents.HexUnselect.Send();

        PopupManager.ShowPopup<PopupHexMenu>().Init(HexAt(Meadow));
        // The meadow has no building, so its menu offers Build and hides Info, which was there to
        // be clicked for the sawmill.
        Assert.Equal((true, false), (IsShown("PopupHexMenu/Build"), IsShown("PopupHexMenu/Info")));
        PressKey(Key.Escape);
        Assert.False(IsShown("PopupHexMenu"));
    }

    private static void PickAPath()
    {
        WaitForCamera();
        // Noted while the camera is at rest and before the popup moves it; Cancel must bring the
        // camera back to this height.
        var height = MapCamera.Position.Y;
        var popup = PopupManager.ShowPopup<PopupCaravanPath>();
        BuildingEvents.PopupConstructionSetData.Send(HexAt(Hills), Sawmill, true);
        WaitForCamera();
        Shoot("caravan-path");
        // A click on the refused choice may not close the popup, since the steps below go on with
        // it.
        ClickAt(PlaceOf("PopupCaravanPath/Refused"));
        Assert.False(popup.IsClosing);

        Press(PlaceOf("PopupCaravanPath/Move"));
        // The button locks itself while it is held and must be free again after the release.
        Assert.False(Find("PopupCaravanPath/Move").Require<Button>().Interactable);
        Release();
        Assert.True(Find("PopupCaravanPath/Move").Require<Button>().Interactable);
        Click("PopupCaravanPath/Cancel");
        WaitForCamera();
        Assert.Equal(height, MapCamera.Position.Y, 1f);
    }

    private static void HighlightProducers(List<Hex> producers)
    {
        PopupManager.ShowPopup<UIEconomyScreen>().Init(producers);
        Shoot("producers");
        // Compares in order as well: the overlays have to be found in the same sequence as the
        // buildings in the list.
        Assert.Equal(producers, Scenes.FindAll<HUDHexInfoEconomy>().Select(overlay => overlay.GetHex()!));
        Click("UIEconomyScreen/Back");
        Dismiss(WaitFor<PopupEconomy>());
        // Going back must take the overlays off the hexes, not just close the screen.
        Assert.Null(Scenes.Find<HUDHexInfoEconomy>());
    }

    private static void ShowABuilding(RectObject board, Hex sawmill, Hex recruiting)
    {
        UIPanelTitleInfo.Template.Instantiate(board).At(-350, 330).Init(sawmill);
        UIPanelUpgrade.Template.Instantiate(board).At(310, 250).Init(sawmill);
        var products = UIPanelSelectProduce.Template.Instantiate(board).At(0, -100);
        products.Init(recruiting);
        Click("Board/Title/Info");
        Shoot("building", 3);
        var bars = products.Object.GetAllInChildren<UIProgressBar>();
        // After the 3 s before the picture only the first product has progress; the other two
        // still wait.
        Assert.Equal([true, false, false], bars.Select(bar => bar.value > 0));

        // The description opened by the info button closes by a click on itself.
        Click("Board/Description");
        Assert.False(IsShown("Board/Description"));
        Click("UpgradePanel/Upgrade");
        Dismiss(WaitFor<PopupBuildUpgrade>());
    }

    private static void LoadACaravan(RectObject board)
    {
        List<Item> goods = [DataManager.CreateItem(ItemIds.Wood, 130)!, DataManager.CreateItem(ItemIds.Stone, 40)!];
        var store = UIPanelStore_Old.Template.Instantiate(board).At(0, 110);
        store.Init(goods);
        // The caravan is given the store's own cards, so a click on one of them can move goods
        // between the two panels.
        var cards = store.Object.GetAllInChildren<UIResourceItem>().ToList();
        var caravan = UIPanelCaravan.Template.Instantiate(board).At(0, -110);
        caravan.Init(cards);

        Click(cards[0]);
        Click(cards[1]);
        Shoot("caravan", 0.1f);
        // One click loads at most 100. Of 130 wood 100 go and 30 stay; the 40 stone go whole, and
        // their card leaves the store.
        Assert.Equal(["30"], AmountsIn("Store"));
        Assert.Equal(["100", "40"], AmountsIn("Caravan"));

        // Clicking the wood in the caravan sends its 100 back, so the store holds 130 again. The 5
        // added to the item itself must then show as 135 without a new Init, while the stone stays
        // loaded.
        Click(caravan.GetInChildren<UIResourceItem>()!);
        goods[0].amount += 5;
        WaitFrames(2);
        Assert.Equal(["135"], AmountsIn("Store"));
    }

    private static void ShowCounters(RectObject board)
    {
        var wood = GlobalStoreController.GetItem(ItemIds.Wood)!;
        var chest = DataManager.CreateItem(ItemIds.BuildParts, 1)!;
        chest.data.AddParam(ParamType.Timer, 3725);
        UIViewerUser.Template.Instantiate(board).At(-360, 260);
        HUDDebug.Template.Instantiate(board).At(130, 260);
        UISettingMap.Template.Instantiate(board).At(440, 260);
        UIViewerResource.AddTo(board, wood.baseObj, wood).At(-400, 80);
        // Without an item the counter must show 0 and not fail.
        UIViewerWorkers.AddTo(board, null).At(-100, 80);
        UIViewerScore.AddTo(board).At(200, 80).ChangeReservedPoints(450);
        UIViewerAbility.AddTo(board, DataManager.CreateItem(ItemIds.Dragon)!).At(-400, -120);
        UIViewerChest.AddTo(board, chest, mostChests: 2).At(-180, -120);
        var kits = UIViewQuests.Template.Instantiate(board).At(40, -120);
        UITargetPoint.Template.Instantiate(board);
        // Quest and arrow stay hidden until they get their data, which the next lines send.
        Assert.False(IsShown("Board/Quest") || IsShown("Target/Arrow"));

        kits._questKitNoob.Object.SetActive(true);
        kits._questKitNoob.SetData(chest);
        BattleEvents.BuildShowTarget.Send(new Vector3(300, -180, 0));
        Shoot("counters");
        string[] counters = ["Resource", "Workers", "Score", "Chest", "Quest"];
        // The 3725 seconds are 62 minutes and 5 seconds, or 1 hour, 2 minutes and 5 seconds. The
        // chest shows the first form, the quest the second.
        Assert.Equal(
            [$"{wood.amount}", "0", "450", "62:05", "01:02:05"],
            counters.Select(name => TextOf($"Board/{name}"))
        );
        Assert.Equal(Helper.ConvertDateTo_HHMMSS((int)World.timeGame), TextOf("Board/WorldClock"));
        Assert.Equal(new Vector2(300, -180), Find("Target/Arrow").Parent!.LocalPosition.XY);

        // Two chests are the most allowed here, so the stock is full, nothing more is awaited and
        // the timer has to vanish.
        chest.amount = 2;
        WaitUntil(() => !IsShown("Chest/Timer"), "the timer of a full stock to go", 1.1f);
        Click("Board/Ability");
        Dismiss(WaitFor<PopupBuyAbility>());
        Click("MapSettings/Open");
        Dismiss(WaitFor<PopupOptionsTown>());
    }

    private static (UIHexInfoBuild Cheap, UIHeroUnitInfo Dear) ShowCards(RectObject board)
    {
        var cheap = UIHexInfoBuild.Template.Instantiate(board).At(-230, 0);
        var dear = UIHeroUnitInfo.Template.Instantiate(board).At(230, 0);
        cheap.Init(HexAt(SouthForest), Sawmill);
        dear.Init(HexAt(Meadow), DataManager.GetBuildBase(BuildType.AlchemyLaboratory)!);
        Press(PlaceOf(cheap.Object));
        Shoot("cards", 0.1f);
        // The pointer moves on while the button is still down. The card stays chosen until the
        // release, which takes the selection frame away.
        MoveTo(new Vector2(400, 540));
        Assert.True(cheap.IsChosen);
        Release();
        Assert.False(IsShown("Board/Selection"));
        // The cards are handed back so that OrderFromACard can press their buttons on the same
        // board.
        return (cheap, dear);
    }

    private static void OrderFromACard(RectObject board)
    {
        var (cheap, dear) = ShowCards(board);
        // The laboratory's button must leave the meadow as it is, while the sawmill's turns the
        // southern forest into a project. The refused order comes first, so it is also shown not
        // to hinder the next one.
        Click(dear.GetInChildren<KitButton>()!);
        Click(cheap.GetInChildren<KitButton>()!);
        Assert.Equal(
            (BuildStatus.None, BuildStatus.Project),
            (HexAt(Meadow).buildStatus, HexAt(SouthForest).buildStatus)
        );
    }

    private static BuildBase Sawmill => DataManager.GetBuildBase(BuildType.Sawmill)!;

    /// <summary>
    /// Reads the labels as they stand, so a card that has left the panel is missing from the result
    /// and does not count as 0.
    /// </summary>
    private static IEnumerable<string> AmountsIn(string panel) =>
        FindAll($"Board/{panel}/Amount").Select(amount => amount.Require<Label>().Text);
}
