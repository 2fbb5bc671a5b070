namespace Hexhold.Bosses;

/// <summary>Has the boss pick units; fails when it then has none.</summary>
public sealed class PrepareTargetsNode(int targetsCount, string? highlightKey = null)
    : InstantNode,
        IDependencyReceiver<BossCombatUnitTargetProcessor>
{
    private BossCombatUnitTargetProcessor _processor = null!;

    public void Inject(BossCombatUnitTargetProcessor processor) => _processor = processor;

    protected override bool Act()
    {
        _processor.PrepareTargets(targetsCount, highlightKey);
        return _processor.GetTargetsCount() > 0;
    }
}
