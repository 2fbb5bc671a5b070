namespace Hexhold.Campaigns;

/// <summary>Lights the roads into the missions that are won, and lets light run along those into the open ones.</summary>
public sealed class RoadViewController : Component
{
    private ILookup<int, RoadView> _inMissionToRoadView = null!;

    public void Init(IEnumerable<MissionController> missions)
    {
        _inMissionToRoadView = GetAllInChildren<RoadView>()
            .Select(road => road.Init())
            .ToLookup(road => road.inMissionIndex);
        foreach (var mission in missions)
            InitRoadForMission(mission);
    }

    private void InitRoadForMission(MissionController mission)
    {
        if (mission.ParentMissions.Count == 0 || mission.isLocked)
            return;
        foreach (var road in _inMissionToRoadView[mission.MissionIndex])
        {
            if (mission.isVictory)
                road.SetOpen();
            else
                road.StartPathAnimation();
        }
    }
}
