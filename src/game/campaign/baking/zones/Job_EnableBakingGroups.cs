namespace Hexhold.CampaignMapBaking;

/// <summary>Shows some groups of the map and hides the others.</summary>
public sealed class Job_EnableBakingGroups : MapJob
{
    internal BakingGroups _bakingGroups;

    protected override void Do() => _mainContext.MapZoneList.EnableBakingGroups(_bakingGroups);
}
