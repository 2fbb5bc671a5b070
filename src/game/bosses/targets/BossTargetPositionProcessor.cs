namespace Hexhold.Bosses;

/// <summary>Picks the spots where the best units stand now, so that those who move on in time are missed.</summary>
public sealed class BossTargetPositionProcessor : BossTargetProcessor<Vector2>
{
    internal BossCombatUnitTargetProcessor _targetProcessor = null!;
    internal PositionHighlighter? _optionalPositionHighlighter;

    protected override Highlighter<Vector2>? highlighter => _optionalPositionHighlighter;

    public override void PrepareTargets(int targetsCount, string? highlightKey)
    {
        _targetProcessor.PrepareTargets(targetsCount, highlightKey);
        while (_targetProcessor.GetTargetsCount() > 0)
            EnqueueTarget(_targetProcessor.DequeueTarget(highlightKey).Object.Position.XY, highlightKey);
    }
}
