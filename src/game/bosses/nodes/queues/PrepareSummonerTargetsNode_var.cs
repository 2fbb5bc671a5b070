namespace Hexhold.Bosses;

/// <summary>Queues the summoner's target. Once the summoner is gone the creature picks its own, but the node fails.</summary>
public sealed class PrepareSummonerTargetsNode_var(string targetProcessorKey, string summonerKey) : InstantNode
{
    internal bool _clearQueue = true;
    internal int _targetsCount = 1;
    internal string? _highlightKey;

    private SummonerTargetProcessor? _processor;

    protected override bool Act()
    {
        variables.GetIfNull(targetProcessorKey, ref _processor);
        var summoner = Summoner.From(variables, summonerKey);
        if (_clearQueue)
            _processor.ClearQueue();
        if (!summoner.IsPresent)
        {
            _processor.PrepareTargets(_targetsCount, _highlightKey);
            return false;
        }
        if (summoner.Target is not { } target)
            return false;
        _processor.EnqueueTarget(target);
        return true;
    }
}
