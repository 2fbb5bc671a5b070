/*
 * Stages the earlier map overlays on a live map and checks which of their parts show in each build
 * state. Show first raises a village, a fort and a workshop that later steps look up again by
 * cell, then runs four scenes per language: one hex taken from project to level 2, the overlays of
 * the raised buildings, an enemy squad, and the store cards. The scenes share one map and one
 * camera, so they close or destroy what they opened and LookHome brings the view back. A last step
 * checks that an overlay disappears together with its hex.
 */
using static Hexhold.Journeys.LegacyBoard;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The earlier overlays of the world map.</summary>
public sealed class OldOverlayGallery() : LegacyGallery("overlays")
{
    protected override void Show()
    {
        StartOnMap();
        Raise(BuildType.Village, WestMeadow);
        Raise(BuildType.Fort, Meadow);
        Raise(BuildType.WoodProcessingWorkshop, SouthForest).PutItem(ItemIds.Wood, 500);
        // Every pass uses up one site, because WalkThroughStates leaves its hex built at level 2
        // and the next pass needs an untouched one. The queue holds two, so a third pass would
        // make Dequeue throw; another language needs another site here.
        var sites = new Queue<(BuildType, Vector2Int)>([(BuildType.Sawmill, Forest), (BuildType.MineStone, Hills)]);
        InEveryLanguage(() =>
        {
            var (type, cell) = sites.Dequeue();
            WalkThroughStates(type, HexAt(cell));
            ShowOthers();
            ShowSquad();
            ShowCards(HexAt(cell));
        });

        // The hex is created apart from the map, so destroying it takes nothing from the staged
        // board. Nobody closes the overlay: it has to notice the loss of its hex by itself.
        var orphan = PopupManager.ShowPopup<HUDHexFortProtection>();
        var doomed = SceneObject.Create("Hex").Add<Hex>();
        orphan.Init(doomed);
        doomed.Object.DestroyNow();
        WaitUntil(() => !orphan.IsAlive(), "the overlay to go with its hex");
    }

    /// <summary>
    /// Clears the selection and returns the camera to the home hex, then waits for it to settle, so
    /// that the next scene starts from the same view whatever the last click moved.
    /// </summary>
    private static void LookHome()
    {
        HexEvents.HexUnselect.Send();
        CameraEvents.CameraTargetPoint.Send(HexAt(MapLayers.Home).Position);
        WaitForCamera();
    }

    /// <summary>
    /// Filters a fixed list, so the result follows the list's order and not the layout's. Expected
    /// arrays must keep that order: Garrison and Timer shown together give ["Garrison", "Timer"].
    /// </summary>
    private static string[] PartsOf(HUDHexBuildInfo hud) =>
        [.. ((string[])["Garrison", "Upgrade", "Even", "Odd", "Timer"]).Where(part => IsShown($"{hud.Name}/{part}"))];

    /// <summary>The overlays that the game does open would lie under those shown here.</summary>
    private static void ShootAlone(string name)
    {
        PopupManager.ClosePopups<HUDHexProject>();
        PopupManager.ClosePopups<HUDHexBuilding>();
        Shoot(name);
    }

    /// <summary>
    /// Drives one hex through project, building, producing and upgrading. The overlay is bound once
    /// at the start and must follow the later states without a second Init.
    /// </summary>
    private static void WalkThroughStates(BuildType type, Hex hex)
    {
        hex.SetProject(type, 1);
        var hud = PopupManager.ShowPopup<HUDHexInfoSawmill>();
        hud.Init(hex);
        var needs = hex.buildMap!.GetProjectResources();
        ShootAlone("overlay-project");
        // The layout depends on the parity of the needs: two resources call for Even, three for
        // Odd.
        Assert.Equal(["Garrison", int.IsOddInteger(needs.Count) ? "Odd" : "Even"], PartsOf(hud));
        Assert.Equal(needs, hud.GetAllInChildren<UIFortInfoResource>().Select(slot => slot.resource));

        // Delivering the whole list of needs is what lets the project turn into a building site.
        hex.PutItems(needs);
        WaitUntil(() => hex.buildStatus == BuildStatus.Building, "the work to begin");
        ShootAlone("overlay-building");
        Assert.Equal(["Timer"], PartsOf(hud));

        // Zeroing the timer ends the work at once instead of waiting out its real length.
        hex.buildMap.timer = 0;
        WaitUntil(() => hex.buildStatus == BuildStatus.Produce, "the building");
        WaitFrames();
        Assert.Equal(["Garrison", "Upgrade"], PartsOf(hud));

        // An upgrade differs from the first construction: Garrison stays beside the Timer, where
        // the first build showed the Timer alone.
        BeginConstruction(type, hex.position, level: 2);
        WaitFrames();
        Assert.Equal(["Garrison", "Timer"], PartsOf(hud));

        hex.buildMap.timer = 0;
        WaitUntil(() => hex.buildStatus == BuildStatus.Produce, "the upgrade");
        Click("HUDHexInfoSawmill/Info");
        Dismiss(WaitFor<PopupHexProduce>());
        LookHome();
    }

    private static void ShowOthers()
    {
        var workshop = HexAt(SouthForest);
        // Adds a whole store's worth, so the store reaches its limit whatever it held before, on
        // later passes too.
        workshop.buildMap!.storeContainer.PutItem(workshop.buildMap.Product!.ID, (int)workshop.buildMap.storeMax);
        WaitUntil(() => workshop.buildStatus == BuildStatus.Overflow, "a full store");
        PopupManager.ShowPopup<HUDHexProduce>().Init(workshop);
        PopupManager.ShowPopup<HUDHexVillage>().Init(HexAt(WestMeadow));
        PopupManager.ShowPopup<HUDHexFortProtection>().Init(HexAt(Meadow));
        Shoot("overlays");
        Assert.Equal(
            (true, true, false),
            (IsShown("HUDHexProduce/Store"), IsShown("Inputs/Recipe1"), IsShown("Inputs/Recipe2"))
        );
        PopupManager.ClosePopups<HUDHexProduce>();
        PopupManager.ClosePopups<HUDHexVillage>();
        PopupManager.ClosePopups<HUDHexFortProtection>();
        PopupManager.ShowPopup<HUDHexInfoFort>().Init(HexAt(Meadow));
        Shoot(nameof(HUDHexInfoFort));
        Click("HUDHexInfoFort/Info");
        Dismiss(WaitFor<PopupHexFort>());
        LookHome();
    }

    private static void ShowSquad()
    {
        // Borrows the hero of the player's second squad as a model, so the player must have at
        // least two squads.
        var hero = new HeroData(GameManager.User.heroSquads[1].data.heroData!);
        var squad = WorldStatic.instance!.squadManager.CreateHero(7, 4, hero, Owners.Enemy, true);
        squad.AddItem(ItemIds.Wood, 30);
        // Iron with an amount of zero must get no card; the check below expects only wood and
        // stone.
        squad.AddItem(ItemIds.Iron, 0);
        var hud = PopupManager.ShowPopup<HUDSquadInfo>();
        hud.Init(squad);
        // Stone arrives after Init, so its card shows that the overlay redraws for a changed
        // inventory.
        squad.AddItem(ItemIds.Stone, 12);
        SquadEvents.SquadInventoryChanged.Send();
        Click("HUDSquadInfo/Select");
        WaitForCamera();
        Shoot(hud.Name);
        Assert.Equal(
            [ItemIds.Wood, ItemIds.Stone],
            hud.GetAllInChildren<UIResourceItem>().Select(card => card.item!.baseID)
        );
        // Select has moved the camera to the squad: 900 to 1020 allows 60 to either side of x =
        // 960.
        Assert.InRange(ScreenPointOf(squad.Position).X, 900, 1020);
        LookHome();
        squad.Destroy();
        WaitUntil(() => !hud.IsAlive(), "the overlay to go with its squad");
    }

    private static void ShowCards(Hex producer)
    {
        var board = Open().Sized(520, 320);
        var building = producer.buildMap!;
        // Twenty units keep the store from being empty, so the slider checked below can stand
        // above zero.
        building.storeContainer.PutItem(building.Product!.ID, 20);
        UIBuildInfoRes.Template.Instantiate(board).At(-90, 0).Init(building, building.store[0]);
        var depot = UIBuildInfoRes.Template.Instantiate(board).At(90, 0);
        // The common store may hold no food at all; an item with amount 0 then stands in, so the
        // card has something to show.
        depot.Init(
            HexAt(MapLayers.Home).buildMap!,
            GlobalStoreController.GetItem(ItemIds.Food) ?? DataManager.CreateItem(ItemIds.Food, 0)!
        );
        Shoot(nameof(UIBuildInfoRes), 3);
        Assert.InRange(Assert.Single(board.GetAllInChildren<Slider>()).Value, 0.01f, 1);
        // Without caravans beforehand, those found after the click can only come from the depot
        // card.
        Assert.Empty(Caravans);
        Click(depot);
        Assert.NotEmpty(Caravans);
        board.DestroyNow();
        // The next pass begins its own check with no caravans on the road, so the collectors must
        // be gone before this one ends.
        WaitUntil(() => !Caravans.Any(), "the collectors");
    }
}
