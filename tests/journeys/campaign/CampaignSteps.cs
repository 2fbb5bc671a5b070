using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does in the campaigns' menu and on their map, and a shortcut to later missions.</summary>
public static class CampaignSteps
{
    public static Camera CampaignCamera => Scenes.Find<CampaignMapCameraman>()!._camera;

    /// <summary>From the world's map to the first campaign's.</summary>
    public static void OpenCampaign()
    {
        OpenMenu();
        Click("Campaign0/Start");
        WaitForCampaignMap();
    }

    public static void OpenMenu()
    {
        Click("HUD/Campaign");
        WaitUntil(
            () => Scenes.Find<MainMenuController>() is not null && !SceneLoader.IsActiveSplachScreen(),
            "the menu"
        );
    }

    /// <summary>Waits until the zones are baked and the camera has arrived.</summary>
    public static void WaitForCampaignMap()
    {
        WaitUntil(
            () => Scenes.Find<CampaignMapManager>() is not null && !SceneLoader.IsActiveSplachScreen(),
            "the campaign map"
        );
        WaitForCampaignCamera();
    }

    public static void WaitForCampaignCamera()
    {
        Vector3 before;
        do
        {
            before = CampaignCamera.Position;
            WaitFrames(10);
        } while (Vector3.Distance(before, CampaignCamera.Position) > 0.01f);
    }

    public static void ReturnToRealm()
    {
        Click("CampaignHud/ToRealm");
        WaitUntil(() => Scenes.Find<CampaignMapManager>() is null, "the campaign map to close");
        MapSteps.WaitForMap();
    }

    public static MissionController Tower(int index) =>
        Scenes.FindAll<MissionController>().Single(mission => mission.MissionIndex == index);

    /// <summary>Opens a mission's popup.</summary>
    public static void ClickTower(int index)
    {
        ClickOnMap(Tower(index).Position + Vector3.UnitY * 2);
        WaitFor<PopupBattleInfo>();
    }

    public static void ClickOnMap(Vector3 place) => ClickAt(PlaceOnMap(place));

    /// <summary>Where a place of the map is on the screen, zooming out first if it is not in plain view.</summary>
    private static Vector2 PlaceOnMap(Vector3 place)
    {
        WaitForCampaignCamera();
        var point = CampaignCamera.WorldToScreenPoint(place).XY;
        if (!Screen.Rect.Contains(point) || Pointer.Raycast(point)?.Name != "Catcher")
            ZoomOut();
        return CampaignCamera.WorldToScreenPoint(place).XY;
    }

    public static void ZoomOut()
    {
        MoveTo(Screen.Size / 2);
        Wheel(-12);
        WaitForCampaignCamera();
    }

    /// <summary>Clicks every drop that lies on the map, twice as many people would, and tells what they stood for.</summary>
    public static List<(string Name, int Value)> CollectDrops()
    {
        WaitSeconds(3);
        var drops = Scenes.FindAll<DropOnMap>().Select(drop => (drop.Name, drop.value)).ToList();

        // Some fall before a tower, which the second click would open.
        if (Scenes.Find<DropOnMap>() is { } first)
        {
            var tower = Tower(0).missionPresenter.towerTopPivot;
            first.radMin = first.radMax = 0;
            first.SetData(tower, tower, first.value, CampaignCamera);
        }
        for (var i = 0; i < drops.Count && Scenes.Find<DropOnMap>() is { } drop; i++)
            DoubleClick(PlaceOnMap(drop.Position));
        Assert.Equal((null, null), (Scenes.Find<DropOnMap>(), Scenes.Find<PopupBattleInfo>()));
        return drops;
    }

    /// <summary>Records missions as won with two crowns and 450 points, and their features as accepted.</summary>
    public static void StageVictories(params int[] indices)
    {
        var (userData, features) = (CoreManager.Instance.UserData, CoreManager.Instance.UnlockableFeaturesManager);
        foreach (var index in indices)
        {
            var record = userData.CurrentCampaign[index];
            (record.IsVictory.Value, record.Crowns.Value, record.Scores.Value) = (true, 2, 450);
            var feature = DataManager.campaign.Find(CampaignTable.CampaignIndex, index)!.Feature;
            features.UnlockFeature(feature);
            features.AcceptFeature(feature);
        }
        DataManager.campaign.Restore(userData.CurrentCampaign);
        userData.CampaignProgress.SetDirty();
    }
}
