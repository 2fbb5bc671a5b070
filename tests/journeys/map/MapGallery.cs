/*
 * Prepares one world in which hexes stand in different states, then photographs the popups that
 * belong to them. Show sets up the buildings and takes the squad picture once, after which the
 * tour of hexes, lists and town runs for each language. The steps of the tour therefore have to
 * leave the world as the next round needs it: popups are closed, questions are dismissed
 * unanswered and surplus goods are taken out again. ShowInfo and ShootAndDismiss name each picture
 * after its popup type.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>Every popup of the map and the town, reached by clicking, in both languages.</summary>
public sealed class MapGallery : Gallery
{
    /// <summary>
    /// Sea is impassable, Spare stays an empty hex of the player, and Outpost carries the fort.
    /// </summary>
    private static readonly Vector2Int Sea = new(4, 6),
        Spare = new(8, 7),
        Outpost = new(5, 6);

    public override string Name => "map";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        StartOnMap();
        WorldStatic.instance!.RevealEnemyHex(Sea.X, Sea.Y);
        // The hexes must belong to the player before the fort is raised and before their info
        // button is used.
        HexAt(Spare).data.playerID = HexAt(Outpost).data.playerID = Owners.Human;
        Raise(BuildType.Sawmill, Forest, level: 4).buildMap!.storeContainer.PutItem(ItemIds.Wood, 300);
        Raise(BuildType.Village, WestMeadow);
        Raise(BuildType.Store, Meadow);
        Raise(BuildType.Fort, Outpost);
        Raise(BuildType.RecruitingHouse, Barrens).PutItem(ItemIds.Food, 40);
        // Unlike Raise, this leaves the timer running, so Hills can show the popup of a building
        // under construction.
        BeginConstruction(BuildType.MineStone, Hills, level: 8);
        HexAt(SouthForest).SetProject(BuildType.WoodProcessingWorkshop, 1);
        // Only part of the supplies, so the workshop remains a project for PopupHexProject.
        HexAt(SouthForest).PutItem(ItemIds.Wood, 12);
        HexEvents.HexStoreChanged.Send(HexAt(SouthForest));
        WorldStatic.GetTownHex(BuildType.Tavern)!.SetProject(BuildType.Tavern, 1);
        var archery = WorldStatic.GetTownHex(BuildType.Archery)!;
        archery.SetProject(BuildType.Archery, 12);
        // Starts the clock at the full construction time, so the town shows the range at work
        // instead of finished.
        archery.buildMap!.timer = archery.buildMap.buildData.buildLevel.constructionTime;
        archery.buildMap.status = BuildStatus.Building;
        GameManager.User.money = 24580;
        GameManager.User.builders += 3;

        ShowSquads();

        InEveryLanguage(() =>
        {
            ShowHexes();
            ShowLists();
            ShowTown();
        });
    }

    private static void ShowSquads()
    {
        // A copy of the data of the player's second hero, so that squad has to exist.
        var raider = new HeroData(GameManager.User.heroSquads[1].data.heroData!);
        var enemy = WorldStatic.instance!.squadManager.CreateHero(7, 4, raider, Owners.Enemy, true);
        SquadManager.CaravanCreate(HexAt(Barrens), HexAt(Outpost), ItemIds.Wood, 0);
        SquadEvents.SquadSelect.Send(User.CurrentHero!);
        WaitSeconds(0.5f);
        Picture("squads");
        // Removed again so that the raider does not appear on the later pictures of the map.
        enemy.Destroy();
    }

    private static void ShowHexes()
    {
        Shoot("map");
        SelectHex(Forest);
        Shoot("hex-menu");
        // Clears the selection, so the next hex starts from a plain map.
        HexEvents.HexUnselect.Send();
        ShowInfo<PopupHexFree>(Spare);
        ShowInfo<PopupHexProject>(SouthForest);
        ShowInfo<PopupHexBuilding>(Hills);
        ShowInfo<PopupHexTown>(MapLayers.Home);
        ShowInfo<PopupHexStore>(Meadow);
        ShowInfo<PopupHexVillage>(WestMeadow);
        ShowInfo<PopupHexFort>(Outpost);
        ShowFullStore(ItemIds.Wood, "Map.Collect.NoRoomForGoods");
        ShowFullStore(ItemIds.Pikeman, "Map.Collect.NoRoomForRecruits");
        // The sea is not the player's and has no info button; the click itself opens its popup.
        ClickHex(Sea);
        ShootAndDismiss<PopupHexImpassable>();
        LookHome();
        ShowInfo<PopupHexConversion>(Barrens);

        // Stays open under its pages and the two popups that follow. Neither the upgrade nor the
        // demolition is confirmed, so the sawmill is there for the next language.
        var sawmill = OpenInfo<PopupHexProduce>(Forest);
        foreach (var page in (string[])["Info", "Store"])
        {
            Click($"PopupHexProduce/{page}");
            Shoot($"page-{page}");
            Click("PopupHexProduce/Back/Label");
        }
        Click("PopupHexProduce/Upgrade");
        ShootAndDismiss<PopupBuildUpgrade>();
        Click("PopupHexProduce/Destroy");
        ShootAndDismiss<PopupBuildDestroyConfirmation>();
        Shoot(sawmill.Name);
        Dismiss(sawmill);

        LookHome();
        ClickHex(EnemyForest);
        Shoot(nameof(PopupHexEnemy));
        Click("PopupHexEnemy/Current");
        Shoot("hero-choice");
        Dismiss(WaitFor<PopupHexEnemy>());
        LookHome();
    }

    private static void ShowLists()
    {
        // Unlocked directly, so the list shows these buildings as available.
        GameManager.User.AddUnlockBuild((int)BuildType.RecruitingHouse);
        GameManager.User.AddUnlockBuild((int)BuildType.Sawmill);
        GameManager.User.AddUnlockBuild((int)BuildType.WoodProcessingWorkshop);
        Click("HUD/Build");
        Shoot("list-management");
        Click("PopupBuildingList/Economics");
        ShootAndDismiss<PopupBuildingList>();

        Click("HUD/Economy");
        Assert.Equal($"{InStore(ItemIds.Wood)}", TextOf($"PopupEconomy/Item {ItemIds.Wood}/Amount"));
        ShootAndDismiss<PopupEconomy>();

        // Opened from code, not by a drag, with Forest as the source and SouthForest as the
        // destination.
        PopupManager.ShowPopup<PopupCaravanCreate>().Init(HexAt(Forest), HexAt(SouthForest));
        Assert.Equal("18 / 18", TextOf("PopupCaravanCreate/Load/Amount"));
        ShootAndDismiss<PopupCaravanCreate>();
    }

    private static void ShowTown()
    {
        GoToTown();
        Shoot("town");
        foreach (
            var type in (BuildType[])
                [BuildType.Barracks, BuildType.Tavern, BuildType.Forge, BuildType.Archery, BuildType.Stable]
        )
        {
            ClickTownBuilding(type);
            Shoot($"town-{type}");
            if (type == BuildType.Barracks)
            {
                Click("PopupTownBuild/Upgrade");
                Shoot("town-upgrade");
                Dismiss(WaitFor<PopupBuildUpgrade>());
            }
            // Asks for the common HexSheet, because the loop goes through buildings in different
            // states and need not know which popup each one opens.
            Dismiss(WaitFor<HexSheet>());
            WaitSeconds(0.5f);
        }
        GoToMap();
    }

    /// <summary>
    /// Only sets the camera's target; the wait for it to arrive is left to the next ClickHex.
    /// </summary>
    private static void LookHome() => CameraEvents.CameraTarget.Send(HexAt(MapLayers.Home).Object);

    private static void ShowFullStore(int itemID, string advice)
    {
        const int tooMuch = 20_000;
        GlobalStoreController.PutItem(itemID, tooMuch);
        var popup = OpenInfo<PopupHexTown>(MapLayers.Home);
        Assert.Equal(Texts.Get(advice), TextOf("PopupHexTown/Advice"));
        Shoot($"full-of-{itemID}");
        Dismiss(popup);
        HexEvents.HexUnselect.Send();
        // Takes out exactly what was put in, so the store is no longer full for the pictures after
        // it.
        GlobalStoreController.TakeItem(itemID, tooMuch);
    }

    private static void ShowInfo<T>(Vector2Int cell)
        where T : PopupBase
    {
        OpenInfo<T>(cell);
        ShootAndDismiss<T>();
        // Closing the popup does not stand in for this: the hex is deselected separately before
        // the next one is clicked.
        HexEvents.HexUnselect.Send();
    }

    private static void ShootAndDismiss<T>()
        where T : PopupBase
    {
        Shoot(typeof(T).Name);
        Dismiss(WaitFor<T>());
    }
}
