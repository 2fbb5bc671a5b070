namespace Hexhold.CampaignMapBaking;

/// <summary>Asks the baker about the zone that is being worked on.</summary>
public abstract class ZoneStateCondition : AbstractCondition
{
    internal CampaignMapBaker _campaignMapBaker = null!;
    internal Context_Zone _zoneContext = null!;

    public sealed override bool IsTrue()
    {
        CheckMissing(_campaignMapBaker, "CampaignMapBaker");
        CheckMissing(_zoneContext, "ZoneContext");
        return HoldsFor(_zoneContext.ZoneId);
    }

    protected abstract bool HoldsFor(int zoneId);
}
