namespace Hexhold.Campaigns;

/// <summary>The state of a campaign while the game runs.</summary>
public sealed class CampaignModelObject
{
    public CampaignBaseObject? campaignBase;
    public bool isUnlock;
    public List<MissionModelObject> listMissions = [];

    public void Init() => listMissions.ForEach(mission => mission.Init());

    /// <summary>Restores the missions' bags by position.</summary>
    public void SetData(List<MissionObjectData> states)
    {
        foreach (var (mission, state) in listMissions.Zip(states))
            mission.SetDisposableItems(state.listDisposableItems);
    }
}
