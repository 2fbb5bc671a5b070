namespace Hexhold.CampaignMapBaking;

/// <summary>A job that works on one zone at a time.</summary>
public abstract class ZoneJob : AbstractJob
{
    internal Context_Zone _zoneContext = null!;

    protected override void Init() => CheckMissing(_zoneContext, "ZoneContext");
}
