namespace Hexhold.Campaigns;

/// <summary>The missions of the first campaign, the only one that has any. Their indices leave gaps.</summary>
public sealed class CampaignTable
{
    public const int CampaignIndex = 0;
    public const int FinaleIndex = 39;

    public CampaignTable(List<CampaignMission> missions)
    {
        Missions = missions;
        var size = missions.Select(mission => mission.Index + 1).DefaultIfEmpty().Max();
        Model = new CampaignModelObject
        {
            campaignBase = new CampaignBaseObject { ID = CampaignIndex + 1 },
            isUnlock = true,
            listMissions = [.. Enumerable.Range(0, size).Select(index => Find(CampaignIndex, index)?.Model ?? new())],
        };
    }

    /// <summary>In the order of play, the bosses last.</summary>
    public List<CampaignMission> Missions { get; }

    public CampaignModelObject Model { get; }

    public CampaignMission? Find(int campaignIndex, int missionIndex) =>
        campaignIndex == CampaignIndex ? Missions.Find(mission => mission.Index == missionIndex) : null;

    /// <summary>The saved progress says which missions are won, and so whose prize is gone.</summary>
    public void Restore(CampaignModel progress)
    {
        Model.Init();
        foreach (var mission in Missions.Where(mission => progress[mission.Index].IsVictory.Value))
            (mission.Model.isWin, mission.Model.listDisposableItems) = (true, []);
    }
}
