namespace Hexhold.CampaignMapBaking;

/// <summary>Ends the bake, as failed, when a loop reaches one zone.</summary>
public sealed class Job_BreakOnZoneId : ZoneJob
{
    public uint ZoneId { get; set; }

    protected override void Do()
    {
        if (_zoneContext.ZoneId == ZoneId)
            ThrowException("Execution stopped on ZoneId = " + ZoneId);
    }
}
