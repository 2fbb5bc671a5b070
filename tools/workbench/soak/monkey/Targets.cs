using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>The places on the screen where a press is likely to do something.</summary>
internal static class Targets
{
    /// <summary>What random play must get to besides the popups, and how to tell that it is there.</summary>
    public static readonly Dictionary<string, Func<bool>> AllGrounds = new()
    {
        ["tutorial"] = () => Tutor.activeStep is not null,
        ["shop"] = Shows<PopupShopNew>,
        ["tasks"] = Shows<PopupDailyTasks>,
        ["menu"] = Shows<MainMenuController>,
        ["campaign-map"] = Shows<CampaignMapManager>,
        ["mission"] = () => CampaignBattleRunner.Current is not null,
        ["dialog"] = Shows<DialogPlayer>,
        ["rating"] = Shows<PopupRatingFights>,
        ["rating-fight"] = () =>
            IsInBattle && Battle.levelParameters.battleMissionModel.battleRunner is RatingFightRunner,
    };

    public static bool IsInBattle => Battle.OrNull() is { isInitialized: true };

    /// <summary>The names of the grounds that are being played on.</summary>
    public static IEnumerable<string> Grounds() =>
        AllGrounds.Where(ground => ground.Value()).Select(ground => ground.Key);

    /// <summary>The uncovered elements of the interface that take a kind of pointer event.</summary>
    public static IEnumerable<(string Path, Vector2 Point)> Controls<THandler>()
        where THandler : class =>
        from element in Scenes.ActiveObjects().OfType<RectObject>()
        where element.Get<THandler>() is not null
        let point = element.ScreenRect.Center
        where Screen.Rect.Contains(point) && Pointer.HandlerOf<THandler>(Pointer.Raycast(point)) == element
        select (element.Path, point);

    /// <summary>The visible buildings, heroes, bosses, squads, towers and hexes. Hexes that are alike are listed only a few times.</summary>
    public static List<Vector2> Things() => [.. ThingsInScene().Where(Screen.Rect.Contains)];

    private static bool Shows<T>()
        where T : class => Scenes.Find<T>() is not null;

    private static IEnumerable<Vector2> ThingsInScene()
    {
        if (IsInBattle)
            return BuildingsOf(Player.Player1)
                .Concat<Component>(Field.ClickableUnits)
                .Concat(SquadsOf(Player.Player1).Take(5))
                .Select(ScreenOf);
        if (TownSceneContext.instance.OrNull() is { } town)
            return TownPlots.Positions.Values.Select(plot =>
                town.townCamera.WorldToScreenPoint(plot.ToVector3() + Vector3.UnitY).XY
            );
        if (Shows<CampaignMapCameraman>())
            return Scenes
                .FindAll<MissionController>()
                .Select(tower => tower.Position + Vector3.UnitY * 2)
                .Concat(Scenes.FindAll<DropOnMap>().Select(drop => drop.Position))
                .Select(point => CampaignSteps.CampaignCamera.WorldToScreenPoint(point).XY);
        if (!Shows<CameraManager>())
            return [];
        var camera = MapSteps.MapCamera;
        var hexes = WorldStatic.GetHexes(MapLayers.World);
        return hexes
            .Where(hex => Screen.Rect.Contains(camera.WorldToScreenPoint(hex.Position).XY))
            .GroupBy(hex => (hex.data.playerID, hex.buildType, hex.buildStatus))
            .SelectMany(alike => alike.Take(alike.Key.buildType == BuildType.None ? 3 : 1))
            .Select(hex => hex.Position)
            .Concat(SquadManager.squads.Select(squad => squad.Position + Vector3.UnitY * 2))
            .Select(point => camera.WorldToScreenPoint(point).XY);
    }
}
