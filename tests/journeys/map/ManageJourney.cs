/*
 * Play takes buildings through their whole life by way of the popups, using the shortcuts of
 * MapSteps to skip supplies and waiting. Its steps share the same few hexes and build on one
 * another: the sawmills raised first are later upgraded, demolished or called off, and the
 * carpentry's planks are later collected. At the end it pauses production and remembers a text
 * summary of the holdings. FindAllKept runs in both later launches, compares that summary with the
 * loaded game and then reloads the world scene.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The player hurries, upgrades, pauses and demolishes buildings, and finds it all unchanged after two restarts.</summary>
public sealed class ManageJourney : Journey
{
    public override string Name => "manage";

    protected override Action[] Launches => [Play, FindAllKept, FindAllKept];

    private static void Play()
    {
        StartOnMap();
        HurryConstructions();
        UpgradeAndDemolish();
        CallOffTooLate();
        PauseAndResume();
        CollectGoods();
        ChangeTraining();
        ChangeTheBrew();
        KeepTheTown();

        // Nothing that is left may produce, or the time of a restart would change the figures.
        foreach (var hex in WorldStatic.GetHexes(MapLayers.World))
            hex.isWait = hex.buildMap?.recipe != null;
        // Taken only after the pause above, so that the figures stay comparable.
        Remember("holdings", Holdings());
    }

    private static void FindAllKept()
    {
        StartOnMap();
        Assert.Equal(Recall<string[]>("holdings"), Holdings());

        // Reloading the world under open overlays must not leave them behind.
        var overlays = Scenes.FindAll<HexOverlay>().Count();
        // Keeps hold of the old world, as it is still initialized when the reload begins. Without
        // waiting for it to go, WaitForMap could accept it as the new one.
        var world = WorldStatic.instance;
        SceneLoader.LoadWorldScene(true, null);
        WaitUntil(() => !world.IsAlive(), "the world to go");
        WaitForMap();
        Assert.Equal(overlays, Scenes.FindAll<HexOverlay>().Count());
    }

    /// <summary>
    /// Each entry becomes a line of text and each group is sorted, so the order in which a load
    /// restores things does not matter. Items with amount 0 are left out, and a hex without a
    /// building has blanks for its level and store.
    /// </summary>
    private static string[] Holdings() =>
        [
            $"{GameManager.User.money} coins, {GameManager.User.crystals} crystals",
            .. WorldStatic
                .GetGlobalStore()
                .Concat(WorldStatic.GetGlobalFort())
                .Where(item => item.amount > 0)
                .Select(item => $"{item.amount} of {item.baseID}")
                .Order(),
            .. WorldStatic
                .GetHexes(MapLayers.World)
                .Select(hex =>
                    $"{hex.position} {hex.buildType} {hex.buildMap?.level} {hex.buildMap?.storeAmount} {hex.storeAmount}"
                )
                .Order(),
            .. GameManager
                .User.heroSquads.Select(squad =>
                    $"{squad.HeroBaseID} at {squad.position} with {squad.units.Sum(unit => unit.amount)}"
                )
                .Order(),
        ];

    private static void HurryConstructions()
    {
        // Both ways end the construction, but only the crystals cost anything; the video must
        // leave the balance as it was.
        foreach (
            var (cell, button, price) in ((Vector2Int, string, int)[])
                [(Forest, "Crystals", 4), (SouthForest, "Video", 0)]
        )
        {
            var hex = BeginConstruction(BuildType.Sawmill, cell);
            // Long enough that the construction does not end by itself while the popup is open, so
            // the button must have done it.
            hex.buildMap!.timer = 1000;
            var crystals = GameManager.User.crystals;
            var popup = OpenInfo<PopupHexBuilding>(cell);
            Assert.Equal("4", TextOf("PopupHexBuilding/Crystals/Amount"));
            Click($"PopupHexBuilding/{button}");
            WaitUntil(() => hex.buildStatus == BuildStatus.Produce && !popup.IsAlive(), $"the speed-up by {button}");
            Assert.Equal(crystals - price, GameManager.User.crystals);
        }
    }

    private static void UpgradeAndDemolish()
    {
        var hex = HexAt(SouthForest);
        // Pausing the sawmill keeps its store still, which the sum of wood further down depends
        // on.
        hex.isWait = true;
        SelectHex(SouthForest);
        Click("HUDHexInfo/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        WaitUntil(() => !IsShown("PopupBuildUpgrade"), "the popup to close");
        // The level counts as 2 as soon as the upgrade is ordered, while the status is still
        // Project.
        Assert.Equal((2, BuildStatus.Project), (hex.buildMap!.level, hex.buildStatus));
        Assert.False(IsShown("HUDHexInfo/Upgrade"));
        var advice = ((RectObject)Find("HUDHexProject/Advice")).ScreenRect;
        // A width of 0 means that the advice does not overlap the plate of the hex menu.
        Assert.Equal(0, advice.Intersection(((RectObject)Find("HUDHexInfo/Plate")).ScreenRect).Width);

        OpenInfo<PopupHexProject>(SouthForest);
        Click("PopupHexProject/Destroy");
        Confirm();
        // Destroying a project only calls off the upgrade: the sawmill is back at level 1 and
        // producing.
        Assert.Equal((1, BuildStatus.Produce), (hex.buildMap.level, hex.buildStatus));

        // Demolition must hand back the building's own stock as well as the refund. With 40 wood
        // in the Town and 3 in the sawmill, the result has to be 40 + 3 + 15 = 58.
        var wood = InStore(ItemIds.Wood) + hex.buildMap.storeAmount;
        OpenInfo<PopupHexProduce>(SouthForest);
        Click("PopupHexProduce/Destroy");
        Assert.Equal("15", Assert.Single(FindAll("Returned/Resource")).GetInChildren<Label>()!.Text);
        Confirm();
        Assert.Equal((BuildType.None, wood + 15), (hex.buildType, InStore(ItemIds.Wood)));
        Assert.False(IsShown("HUDHexItems 7_5"));
    }

    // The last goods arrive while the question stands, and a yes would now cost the building itself.
    private static void CallOffTooLate()
    {
        var hex = HexAt(Forest);
        hex.SetProject(BuildType.Sawmill, 2);
        OpenInfo<PopupHexProject>(Forest);
        Click("PopupHexProject/Destroy");
        var question = WaitFor<PopupBuildDestroyConfirmation>();
        // Delivers everything the project asks for, which turns it into a construction while the
        // question is still open.
        hex.PutItems(hex.buildMap!.GetProjectResources());
        WaitUntil(() => !question.IsAlive(), "the question to be withdrawn");
        Assert.Equal((BuildType.Sawmill, BuildStatus.Building), (hex.buildType, hex.buildStatus));
        // Lets the upgrade finish, so that Forest is not left under construction.
        hex.buildMap.timer = 0;
    }

    private static void PauseAndResume()
    {
        // Raised without any wood, so the warning must show until the drag from the Town supplies
        // it.
        var carpentry = Raise(BuildType.WoodProcessingWorkshop, Meadow);
        Assert.True(IsShown("HUDHexItems 8_6/Warning"));
        DragGoods(MapLayers.Home, Meadow);
        WaitUntil(() => carpentry.buildMap!.recipe!.isActive, "the carpentry to get its wood");

        var popup = OpenInfo<PopupHexConversion>(Meadow);
        // A double click must leave the carpentry stopped. If the second click started it again,
        // the timer would move during the two seconds that follow.
        DoubleClick(PlaceOf("PopupHexConversion/Stop"));
        var (made, left) = (carpentry.buildMap!.storeAmount, carpentry.buildMap.recipe!.timer);
        WaitSeconds(2);
        Assert.Equal(
            (left, Texts.Get("Popup.201")),
            (carpentry.buildMap.recipe.timer, TextOf("PopupHexConversion/Stop"))
        );
        Click("PopupHexConversion/Stop");
        WaitUntil(() => carpentry.buildMap.storeAmount > made, "planks", 60);
        Dismiss(popup);
    }

    private static void CollectGoods()
    {
        // The product is read from the carpentry's own store, which holds planks because
        // PauseAndResume waited for them.
        var planks = HexAt(Meadow).buildMap!.store[0].baseID;
        var popup = OpenInfo<PopupHexTown>(MapLayers.Home);
        Click("PopupHexTown/Goods/Collect");
        WaitUntil(() => !Caravans.Any() && InStore(planks) > 0, "the collected planks");
        var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store);
        Assert.Equal($"{stored} / {capacity}", TextOf("PopupHexTown/Goods/Bar"));
        Dismiss(popup);
    }

    private static void ChangeTraining()
    {
        var house = Raise(BuildType.RecruitingHouse, Barrens).buildMap!;
        var stable = WorldStatic.GetTownHex(BuildType.Stable)!;
        stable.SetProject(BuildType.Stable, 1);
        // Set by hand to skip the supplies; the long timer then holds the stable in this state.
        stable.buildMap!.status = BuildStatus.Building;
        stable.buildMap.timer = 1000;

        // A stable that is still being built trains nobody.
        var popup = OpenInfo<PopupHexConversion>(Barrens);
        Click("PopupHexConversion/Change");
        // Pikemen are the only choice so far, so the click changes nothing.
        Assert.Equal(ItemIds.Pikeman, house.recipe!.itemProduce.baseID);

        stable.buildMap.timer = 0;
        // With the stable finished there are two products: the first click moves on to cavalry and
        // the second wraps round to pikemen.
        foreach (var trained in (int[])[ItemIds.Cavalry, ItemIds.Pikeman])
        {
            Click("PopupHexConversion/Change");
            Assert.Equal(trained, house.recipe.itemProduce.baseID);
        }

        // Of three products, whoever clicks fast gets to the last.
        var range = WorldStatic.GetTownHex(BuildType.Archery)!;
        range.SetProject(BuildType.Archery, 1);
        range.buildMap!.status = BuildStatus.Building;
        range.buildMap.timer = 0;
        WaitUntil(() => range.buildStatus != BuildStatus.Building, "the archery range");
        // Here both clicks count: from pikemen past the archery range's product to cavalry.
        DoubleClick(PlaceOf("PopupHexConversion/Change"));
        Assert.Equal(ItemIds.Cavalry, house.recipe.itemProduce.baseID);
        Dismiss(popup);
    }

    private static void ChangeTheBrew()
    {
        const int Elixir = 218;
        const int Glass = 205;
        // Takes over the hex of the recruiting house, so ChangeTraining has to be done with it by
        // now.
        var laboratory = Raise(BuildType.AlchemyLaboratory, Barrens).buildMap!;
        Assert.Equal(Elixir, laboratory.recipe!.itemProduce.baseID);

        var popup = OpenInfo<PopupHexConversion>(Barrens);
        DoubleClick(PlaceOf("PopupHexConversion/Change"));
        Picture("laboratory");
        Assert.Equal(Glass, laboratory.recipe!.itemProduce.baseID);
        Dismiss(popup);
    }

    private static void KeepTheTown()
    {
        var town = BeginConstruction(BuildType.Town, MapLayers.Home, level: 2);
        var popup = OpenInfo<PopupHexBuilding>(MapLayers.Home);
        RunWithoutGarbage();
        // Called directly, since the popup of the Town offers no Destroy button; the call must not
        // open the question either.
        popup.BuildDestroy();
        Assert.False(IsShown("PopupHexBuilding/Destroy") || IsShown("PopupBuildDestroyConfirmation"));
        town.buildMap!.timer = 0;
        WaitUntil(() => !popup.IsAlive(), "the Town's new level");
        // The new level must not leave a second overlay on the hex.
        Assert.Single(FindAll("HUDHexItems 7_6"));
    }

    // Timers, bubbles and a popup are all on the screen by now.
    private static void RunWithoutGarbage()
    {
        const int Frames = 300;
        // Lets the work of opening the popup die down before the count begins.
        WaitSeconds(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        WaitFrames(Frames);
        // Checks an average, not single frames: 300 frames may allocate about 300 KB together, and
        // only on this thread.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Frames, 0, 1024);
    }

    private static void Confirm()
    {
        Click("PopupBuildDestroyConfirmation/Destroy");
        WaitUntil(() => !IsShown("PopupBuildDestroyConfirmation"), "the question to close");
    }
}
