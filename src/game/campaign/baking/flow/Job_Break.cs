namespace Hexhold.CampaignMapBaking;

/// <summary>Ends the bake here, as failed, to look at what it has made so far.</summary>
public sealed class Job_Break : AbstractJob
{
    protected override void Do() => ThrowException("Execution stopped.");
}
