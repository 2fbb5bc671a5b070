namespace Hexhold.CampaignMapBaking;

/// <summary>Runs a job that lies on another object.</summary>
public sealed class Job_RunJob : AbstractJob
{
    internal AbstractJob _job = null!;

    protected override void Init() => CheckMissing(_job, "Job");

    protected override void Do() => _job.Run();
}
