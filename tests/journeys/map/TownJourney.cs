/*
 * Makes two visits to the town in one launch, with a stay on the map between them. The first visit
 * looks at the locked archery, upgrades the barracks and moves the camera; the second finds the
 * camera where it was left and unlocks the archery, which the land annexed in between has made
 * possible. The helpers share the live realm, so their order counts: UpgradeBarracks spends the
 * parts that its own last step then finds missing. View is read before and after a step to see
 * what the camera did.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The player visits the town, unlocks and upgrades buildings, leaves and comes back.</summary>
public sealed class TownJourney : Journey
{
    public override string Name => "town";

    protected override Action[] Launches => [Play];

    private static VectorXYA View => TownSceneContext.instance!.cameraman.cameraXYA;

    private static void Play()
    {
        StartOnMap();
        var site = HexAt(Forest);
        site.SetProject(BuildType.Sawmill, 4);
        GoToTown();
        // The project was placed on the map but gets its goods only now, so its construction
        // begins during the visit. Its countdown must be there on the return to the map.
        site.PutItems(site.buildMap!.GetProjectResources());
        Assert.False(IsShown("HUDHexItems 7_6"));
        Picture("town");
        LookAtLockedArchery();

        ClickTownBuilding(BuildType.Market);
        Dismiss(WaitFor<PopupShopNew>());
        UpgradeBarracks();

        // The pointer is moved to the open spot where the drag will start, so that wheel and drag
        // act on the same place.
        MoveTo(new Vector2(960, 900));
        Wheel(2);
        WaitSeconds(2);
        Assert.Equal(50, View.a, 0.1f);
        Drag(new Vector2(960, 900), new Vector2(1160, 900));
        WaitSeconds(2);
        var left = View;
        Assert.True(left.x < -3);

        GoToMap();
        Assert.True(IsShown("HUDHexItems 7_6"));
        Assert.True(IsShown("HUDHexBuilding"), "Work that began during the visit shows its countdown.");
        // The archery stood at 7 / 8 on the first visit; the land taken here is what turns its
        // light on for the second.
        AnnexVisibleLand();
        GoToTown();
        Assert.Equal(0, Vector3.Distance(left.vector, View.vector), 0.05f);
        UnlockArchery();
        FindNoLevelAfterTheLast();
    }

    private static void LookAtLockedArchery()
    {
        var before = View;
        Assert.False(IsShown("Archery/Light"));
        ClickTownBuilding(BuildType.Archery);
        var popup = WaitFor<PopupTownBuildLock>();
        Assert.Equal("7 / 8", TextOf("PopupTownBuildLock/Progress"));
        // With 7 of 8 reached the press must unlock nothing, so the level stays 0.
        Click("PopupTownBuildLock/Unlock");
        Assert.Equal(0, WorldStatic.GetTownBuild(BuildType.Archery)!.level);
        WaitSeconds(0.5f);
        // The camera moves in on the building while the popup is open, and must return to exactly
        // the same view once it is dismissed.
        Assert.True(View.a < before.a && View.x < before.x);
        Picture("locked");

        Dismiss(popup);
        WaitSeconds(0.5f);
        Assert.True(View == before);
    }

    private static void UpgradeBarracks()
    {
        var barracks = WorldStatic.GetTownHex(BuildType.Barracks)!;
        var (money, wood) = (GameManager.User.money, InStore(ItemIds.Wood));
        // Taken before the order, because after the upgrade NextLevel would no longer stand for
        // the level that was paid for.
        var price = barracks.NextLevel!;
        ClickTownBuilding(BuildType.Barracks);
        Click("PopupTownBuild/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        WaitSeconds(1);
        Assert.Equal(BuildStatus.Building, barracks.buildStatus);
        Assert.Equal(money - price.GetItemInConstruction(ItemIds.Money)!.amount, GameManager.User.money);
        Assert.Equal(wood - price.GetItemInConstruction(ItemIds.Wood)!.amount, InStore(ItemIds.Wood));
        Assert.True(IsShown("Barracks/Scaffolding"));

        // No further level can be ordered on top of a running construction.
        ClickTownBuilding(BuildType.Barracks);
        // Called directly, since the window shows no upgrade button during a construction; the
        // call itself must open nothing either.
        WaitFor<PopupTownBuilding>().UpgradeBuilding();
        Assert.False(IsShown("PopupBuildUpgrade") || IsShown("PopupTownBuilding/Upgrade"));
        // Crystals finish the work at once, which brings level 2 and closes the window.
        Click("PopupTownBuilding/Crystals");
        WaitSeconds(1.5f);
        Assert.Equal((2, BuildStatus.Idle), (barracks.buildMap!.level, barracks.buildStatus));
        Assert.False(IsShown("PopupTownBuilding"));

        // The parts are spent now, so the next level is refused.
        ClickTownBuilding(BuildType.Barracks);
        Click("PopupTownBuild/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        Assert.Equal(2, barracks.buildMap.level);
        Dismiss(WaitFor<PopupBuildUpgrade>());
        Dismiss(WaitFor<PopupTownBuild>());
        WaitSeconds(0.5f);
    }

    private static void UnlockArchery()
    {
        Assert.True(IsShown("Archery/Light"));
        // Another locked building must stay dark, so the light is shown to belong to the archery
        // alone.
        Assert.False(IsShown("Trebushet/Light"));
        Picture("ready-to-unlock");
        ClickTownBuilding(BuildType.Archery);
        Click("PopupTownBuildLock/Unlock");
        WaitUntil(
            () => WorldStatic.GetTownBuild(BuildType.Archery) is { level: 1, status: BuildStatus.Idle },
            "the archery"
        );
        Assert.False(IsShown("Archery/Light"));
    }

    private static void FindNoLevelAfterTheLast()
    {
        var barracks = WorldStatic.GetTownBuild(BuildType.Barracks)!;
        // The last entry of the list is the highest level, after which there is nothing to upgrade
        // to. The direct call must then open no window, just as no button may be shown.
        barracks.SetLevel(barracks.buildData.buildBase.levels[^1]);
        WaitSeconds(1);
        ClickTownBuilding(BuildType.Barracks);
        WaitFor<PopupTownBuild>().UpgradeBuilding();
        Assert.False(IsShown("PopupBuildUpgrade") || IsShown("PopupTownBuild/Upgrade"));
    }
}
