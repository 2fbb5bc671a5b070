namespace Hexhold.Bosses;

/// <summary>Has the processor in a variable pick units; fails when it then has none.</summary>
public sealed class PrepareTargetsNode_var(string targetProcessorKey) : InstantNode
{
    internal bool _clearQueue = true;
    internal int _targetsCount = 1;
    internal string? _highlightKey;

    private BossTargetProcessor<ICombatUnitPresenter>? _processor;

    protected override bool Act()
    {
        variables.GetIfNull(targetProcessorKey, ref _processor);
        if (_clearQueue)
            _processor.ClearQueue();
        _processor.PrepareTargets(_targetsCount, _highlightKey);
        return _processor.GetTargetsCount() > 0;
    }
}
