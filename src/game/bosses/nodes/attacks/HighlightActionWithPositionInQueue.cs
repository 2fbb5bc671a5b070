namespace Hexhold.Bosses;

/// <summary>Marks the first queued spot, or takes its mark off.</summary>
public sealed class HighlightActionWithPositionInQueue(HighlightAction action, string areaKey)
    : HighlightActionWithTargetInQueue<Vector2>(action, areaKey);
