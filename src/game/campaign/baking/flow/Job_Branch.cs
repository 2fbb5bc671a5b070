namespace Hexhold.CampaignMapBaking;

/// <summary>Runs one of two jobs, either of which may be left out.</summary>
public sealed class Job_Branch : AbstractJob
{
    internal AbstractCondition _condition = null!;
    internal AbstractJob? _trueJob;
    internal AbstractJob? _falseJob;

    protected override void Init()
    {
        CheckMissing(_condition, "Condition");
        if (_trueJob is null && _falseJob is null)
            ThrowException("No job specified.");
    }

    protected override void Do() => (_condition.IsTrue() ? _trueJob : _falseJob)?.Run();
}
