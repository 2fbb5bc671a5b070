namespace Hexhold.CampaignMapBaking;

/// <summary>Runs a job, and logs its failure instead of passing it on.</summary>
public class Job_Wrapper : AbstractJob
{
    internal AbstractJob? _job;

    /// <summary>Whether the last run failed.</summary>
    public bool isError { get; private set; }

    protected override void Do()
    {
        isError = false;
        try
        {
            CheckMissing(_job, "Job");
            _job.Run();
        }
        catch (Exception failure)
        {
            isError = true;
            LogError($"{failure.Message}\n{failure.StackTrace}\n{failure.InnerException}");
        }
    }
}
