/*
 * Runs the jobs found after it on the same object, in order, once or Loops times.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Runs the jobs that follow it on its own object.</summary>
public sealed class Job_Sequence : AbstractJob
{
    public bool Loop { get; set; }
    public uint Loops { get; set; } = 1;

    protected override void Do()
    {
        // Skips up to and including this job, since running itself would recurse without end.
        var jobs = GetAll<AbstractJob>().SkipWhile(job => job != this).Skip(1).ToList();
        for (uint pass = 0; pass < (Loop ? Loops : 1); pass++)
        {
            if (jobs.Count == 0)
                ThrowException("No jobs in sequence.");
            jobs.ForEach(job => job.Run());
        }
    }
}
