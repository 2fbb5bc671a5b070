/*
 * Changes stock, money, builders and construction behind windows that are already open, and checks
 * that their texts and button colours follow. The first launch works on the map and the second in
 * the town, which relies on the sawmill and the two unfinished projects that the first one leaves
 * behind. Within a launch the order matters too: ForgeDuringAnUpgrade takes the sword that
 * ForgeWhileGoodsArrive left on the anvil. SetStock is the shared means of changing goods from
 * outside a window, and ColorOf reads whether a button offers its action.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>Caravans, workshops and projects go on while a window is open, and its buttons keep telling the truth.</summary>
public sealed class OpenWindowsJourney : Journey
{
    public override string Name => "open-windows";

    protected override Action[] Launches => [OnTheMap, InTheTown];

    private static User Player => GameManager.User;

    private static void OnTheMap()
    {
        StartOnMap();
        TradeWhileTheStoresChange();
        CollectWhatThereIs();
        WatchTheTownGrow();
        TrainWhileTheSchoolIsImproved();
        UpgradeWithoutBuilders();
    }

    private static void TradeWhileTheStoresChange()
    {
        const string Row = "Item 204";
        // Goods are sold in lots of 10, so with 9 in store the button is gray and a press opens
        // nothing.
        SetStock(ItemIds.Wood, 9);
        Click("HUD/Economy");
        var economy = WaitFor<PopupEconomy>();
        Click($"{Row}/Sell");
        Assert.Equal((UIColor.Gray, false), (ColorOf($"{Row}/Sell"), IsShown("PopupBuySellItem")));

        // From 65,000 on, the share that the slider holds can no longer tell every lot from the next.
        SetStock(ItemIds.Wood, 130_000);
        Click($"{Row}/Sell");
        // The window opens on half the stock, and each press adds one lot, so the text must run
        // from 65,010 to 65,200 without skipping or repeating a step.
        for (var lot = 1; lot <= 20; lot++)
        {
            Click("PopupBuySellItem/More");
            Assert.Equal($"{65_000 + 10 * lot} / 130000", TextOf("PopupBuySellItem/Chosen"));
        }
        Assert.Equal(UIColor.Green, ColorOf("PopupBuySellItem/Confirm"));

        var money = Player.money;
        // The stock collapses while 65,200 pieces are still chosen. Confirm must then sell
        // nothing: the choice falls to 0 / 9, and wood and money stay as they were.
        SetStock(ItemIds.Wood, 9);
        WaitFrames(2);
        Click("PopupBuySellItem/Confirm");
        Assert.Equal(("0 / 9", UIColor.Gray), (TextOf("PopupBuySellItem/Chosen"), ColorOf("PopupBuySellItem/Confirm")));
        Assert.Equal((9, money), (InStore(ItemIds.Wood), Player.money));
        Dismiss(WaitFor<PopupBuySellItem>());

        // The window is opened with an empty purse, and the money comes back while it is open. Its
        // figure has to change without a click.
        Player.money = 0;
        Click($"{Row}/Buy");
        Assert.Equal("10 / 20", TextOf("PopupBuySellItem/Chosen"));
        Player.money = money;
        WaitFrames(2);
        Assert.NotEqual("10 / 20", TextOf("PopupBuySellItem/Chosen"));
        Dismiss(WaitFor<PopupBuySellItem>());
        Dismiss(economy);
    }

    private static void CollectWhatThereIs()
    {
        var sawmill = Raise(BuildType.Sawmill, Forest);
        // The flag is raised while the store is still empty, so the button is green although there
        // is nothing to fetch. That is the case in which a press must answer with a hint.
        sawmill.isWait = true;
        var town = OpenInfo<PopupHexTown>(MapLayers.Home);
        Assert.Equal(UIColor.Green, ColorOf("PopupHexTown/Goods/Collect"));
        Click("PopupHexTown/Goods/Collect");
        Assert.Equal(Texts.Get("Map.Collect.Nothing"), TextOf("UIHint"));
        Picture("nothing-to-collect");
        // Now there are five pieces to fetch, and the same button must empty the sawmill's store.
        sawmill.buildMap!.storeContainer.PutItem(ItemIds.Wood, 5);
        sawmill.ShowProducts();
        Click("PopupHexTown/Goods/Collect");
        Assert.Equal((0, UIColor.Green), (sawmill.buildMap.storeAmount, ColorOf("PopupHexTown/Goods/Collect")));
        Dismiss(town);
    }

    /// <summary>A new level of the Town brings room to all stores.</summary>
    private static void WatchTheTownGrow()
    {
        Player.money = 1_000_000;
        Raise(BuildType.Store, Meadow);
        // The fort stays unfinished throughout the loop, so that WestMeadow has a building site
        // whose gauge can be watched.
        var fort = BeginConstruction(BuildType.Fort, WestMeadow);
        PopupBase OpenGoods()
        {
            Click("HUD/Economy");
            return WaitFor<PopupEconomy>();
        }
        // Leaves two windows open, with the economy beneath the trade. The loop dismisses only the
        // one returned, so this entry stands last and the economy is dismissed after the loop.
        PopupBase OpenTrade()
        {
            OpenGoods();
            Click("Item 204/Buy");
            return WaitFor<PopupBuySellItem>();
        }
        (Func<PopupBase> Open, string Figure)[] windows =
        [
            (() => OpenInfo<PopupHexStore>(Meadow), "Goods/Bar"),
            (() => OpenInfo<PopupHexBuilding>(WestMeadow), "Gauge/Bar"),
            (OpenGoods, "Gauge/Bar"),
            (OpenTrade, "Chosen"),
        ];
        foreach (var (i, (open, figure)) in windows.Index())
        {
            // The index sets the level: the four windows see the Town grow to levels 2, 3, 4 and
            // 5, so each has a real change to show.
            BeginConstruction(BuildType.Town, MapLayers.Home, i + 2);
            var window = open();
            var before = TextOf($"{window.Name}/{figure}");
            // The old figure has been read by now. Running the timer out completes the level
            // behind the open window, and the text must differ afterwards.
            HexAt(MapLayers.Home).buildMap!.timer = 0;
            WaitUntil(() => HexAt(MapLayers.Home).buildStatus == BuildStatus.Idle, "the Town");
            WaitFrames(2);
            Assert.NotEqual(before, TextOf($"{window.Name}/{figure}"));
            Dismiss(window);
        }
        Dismiss(WaitFor<PopupEconomy>());
        // The fort's work is brought to its end too, so that it does not run on into the steps
        // that need to know which builders are free.
        fort.buildMap!.timer = 0;
    }

    private static void TrainWhileTheSchoolIsImproved()
    {
        var house = Raise(BuildType.RecruitingHouse, Barrens);
        house.PutItem(ItemIds.Food, 100);
        var popup = OpenInfo<PopupHexConversion>(Barrens);
        var barracks = WorldStatic.GetTownHex(BuildType.Barracks)!;
        // The popup is already open when the barracks go under construction, so it has to cope
        // with the change of recipe that is awaited below.
        barracks.SetProject(BuildType.Barracks, 2);
        barracks.buildMap!.status = BuildStatus.Building;
        var dial = Find("PopupHexConversion/Chain/Dial").Require<Image>();
        WaitUntil(
            () => house.buildMap!.recipe is { itemProduce.baseID: ItemIds.Pikeman + 1, isActive: true },
            "recruits"
        );
        WaitSeconds(2);
        // Two readings two seconds apart must show the dial rising, which proves that it follows
        // the recipe now active and not merely that it is drawn.
        var before = dial.FillAmount;
        WaitSeconds(2);
        Assert.True(dial.FillAmount > before, "The dial follows the new recruits.");
        Dismiss(popup);
    }

    private static void UpgradeWithoutBuilders()
    {
        // These two projects occupy both builders, so any further upgrade has to end in the offer
        // to buy one.
        HexAt(Hills).SetProject(BuildType.MineStone, 1);
        HexAt(SouthForest).SetProject(BuildType.Sawmill, 1);
        SelectHex(Forest);
        Click("HUDHexInfo/Upgrade");
        var offer = WaitFor<PopupBuyBuilders>();
        Assert.Equal(Texts.Get("Builders.Buy.Message.EndedFree"), TextOf("PopupBuyBuilders/Message"));
        Picture("no-builder");
        // Giving up one site frees a builder while the offer is open, and its message must change
        // at once. The project is then set again, so that the second way to an upgrade, through
        // the sawmill's own window, meets the same refusal.
        BuildingEvents.BuildDestroy.Send(HexAt(Hills));
        Assert.Equal(Texts.Get("Builders.Buy.Message"), TextOf("PopupBuyBuilders/Message"));
        HexAt(Hills).SetProject(BuildType.MineStone, 1);
        Dismiss(offer);
        var sawmill = OpenInfo<PopupHexProduce>(Forest);
        Click("PopupHexProduce/Upgrade");
        Dismiss(WaitFor<PopupBuyBuilders>());
        Assert.False(IsShown("PopupBuildUpgrade"));
        Dismiss(sawmill);
    }

    private static void InTheTown()
    {
        StartOnMap();
        GoToTown();
        UpgradeWhileThePurseChanges();
        ForgeWhileGoodsArrive();
        ForgeDuringAnUpgrade();
    }

    private static void UpgradeWhileThePurseChanges()
    {
        var barracks = WorldStatic.GetTownHex(BuildType.Barracks)!;
        var price = barracks.NextLevel!.GetItemInConstruction(ItemIds.Money)!.amount;
        // The goods come first and the purse is set after them, so that any coins among the goods
        // cannot spoil the exact sum.
        ReceiveThePriceOf(barracks);
        Player.money = price;
        ClickTownBuilding(BuildType.Barracks);
        Click("PopupTownBuild/Upgrade");
        Assert.Equal(UIColor.Green, ColorOf("PopupBuildUpgrade/Upgrade"));
        Click(FindAll("PopupBuildUpgrade/Params").First().Children.First());
        Assert.NotEqual("", TextOf("UIHint"));

        // A project on the map helps itself to the coins.
        Player.TakeMoney(1);
        Click("PopupBuildUpgrade/Upgrade");
        Assert.Equal(
            (price - 1, BuildStatus.Idle, UIColor.Gray),
            (Player.money, barracks.buildStatus, ColorOf("PopupBuildUpgrade/Upgrade"))
        );
        Assert.Equal(Texts.Get("Map.Upgrade.Lacking"), TextOf("PopupBuildUpgrade/Advice"));
        Player.money++;
        Click("PopupBuildUpgrade/Upgrade");
        Assert.Equal((0, BuildStatus.Building), (Player.money, barracks.buildStatus));

        // The two projects on the map have taken both builders, and the town does not wait for a third.
        Assert.Equal((2, 3), (Player.builders, WorldStatic.GetBuildingPoints()));

        // Any workshop that fills up announces that its status has changed.
        WaitUntil(() => !IsShown("PopupTownBuild"), "the windows to close");
        ClickTownBuilding(BuildType.Barracks);
        var work = WaitFor<PopupTownBuilding>();
        // The sawmill's change of status concerns another hex, so the window of the barracks must
        // stay open.
        HexAt(Forest).buildMap!.status = BuildStatus.Overflow;
        WaitSeconds(0.5f);
        Assert.True(work.IsAlive());
        Dismiss(work);
    }

    private static void ForgeWhileGoodsArrive()
    {
        const string Sword = "Recipe11/Craft";
        var forge = OpenForge();
        // Without iron the sword can be selected but not made. The iron arrives while the forge is
        // open, and only then may the same button turn green and start the work.
        SetStock(ItemIds.Iron, 0);
        Click("Anvil1/Owned");
        Click($"Recipes/Kind{SwordsTab}");
        Click(Sword);
        Assert.Equal((UIColor.Gray, true), (ColorOf(Sword), IsShown("Recipe11/NotReady")));
        SetStock(ItemIds.Iron, 50);
        Assert.Equal((UIColor.Green, false), (ColorOf(Sword), IsShown("Recipe11/NotReady")));
        Click(Sword);
        // The finished sword is left on the anvil, because ForgeDuringAnUpgrade begins by taking
        // it.
        WaitUntil(() => IsShown("Anvil1/Take"), "the sword", 120);
        Dismiss(forge);
    }

    private static void ForgeDuringAnUpgrade()
    {
        var smithy = WorldStatic.GetTownHex(BuildType.Forge)!;
        ReceiveThePriceOf(smithy);
        // The smithy is under construction from here on, yet finished work can still be taken, and
        // the anvil then shows a countdown and no invitation.
        OrderInTown(BuildType.Forge);
        OpenForge();
        Click("Anvil1/Take");
        Assert.Single(Arsenal);
        Click("PopupCraftComplete");
        var time = TextOf("Anvil1/Progress/Time");
        Picture("anvil-under-upgrade");
        WaitSeconds(2);
        // The times are compared as text, which agrees with their order as long as both are
        // written with the same number of digits.
        Assert.True(string.CompareOrdinal(TextOf("Anvil1/Progress/Time"), time) < 0, "The work counts down.");
        Assert.False(IsShown("Anvil1/Invitation"));
    }

    /// <summary>
    /// Needs a building that still has a next level, and has to run before the upgrade is ordered,
    /// as the costs are read from that level.
    /// </summary>
    private static void ReceiveThePriceOf(Hex upgrade)
    {
        foreach (var cost in upgrade.NextLevel!.constructionResources)
            ShopEvents.AddItem.Send(DataManager.CreateItem(cost.baseID, cost.amount));
    }

    private static UIColor ColorOf(string button) => Find(button).Require<UIButton>().color;

    /// <summary>A caravan, a workshop or a project changes what is in store.</summary>
    private static void SetStock(int itemID, int amount)
    {
        // Emptying the store first makes the result exact whatever was there: from 130,000 down to
        // 9, all 130,000 are taken and 9 put back. The announcement comes last, so that listeners
        // find the final amount.
        GlobalStoreController.TakeItem(itemID, InStore(itemID));
        GlobalStoreController.PutItem(itemID, amount);
        GlobalStoreController.Announce();
    }
}
