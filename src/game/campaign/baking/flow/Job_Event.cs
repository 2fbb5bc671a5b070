/*
 * Invokes a callback as a step of the bake; an exception from it ends the bake like any job's.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Calls out of the graph.</summary>
public sealed class Job_Event : AbstractJob
{
    internal Action _onRun = null!;

    protected override void Init() => CheckMissing(_onRun, "OnRun");

    protected override void Do() => _onRun();
}
