/*
 * Loops over all zone ids and runs one job for each.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Runs a job once for every zone.</summary>
public sealed class Job_ForEachZone : ZoneJob
{
    internal AbstractJob _job = null!;

    protected override void Init()
    {
        base.Init();
        CheckMissing(_job, "Job");
    }

    protected override void Do()
    {
        for (var id = 0; id < _zoneContext.MapZoneList.Count; id++)
        {
            // The job learns its zone only from this shared context, so the id is set first.
            _zoneContext.ZoneId = id;
            _job.Run();
        }
    }
}
