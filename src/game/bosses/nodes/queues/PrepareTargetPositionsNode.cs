namespace Hexhold.Bosses;

/// <summary>Has the boss pick spots; fails when it then has none.</summary>
public sealed class PrepareTargetPositionsNode(int targetsCount, string? highlightKey = null)
    : InstantNode,
        IDependencyReceiver<BossTargetPositionProcessor>
{
    private BossTargetPositionProcessor _processor = null!;

    public void Inject(BossTargetPositionProcessor processor) => _processor = processor;

    protected override bool Act()
    {
        _processor.PrepareTargets(targetsCount, highlightKey);
        return _processor.GetTargetsCount() > 0;
    }
}
