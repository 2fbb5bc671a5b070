/*
 * Places marks at ground points; equal vectors are one dictionary key and so share a mark.
 */
namespace Hexhold.Bosses;

/// <summary>Marks spots on the ground.</summary>
public sealed class PositionHighlighter : Highlighter<Vector2>
{
    protected override void SetSelectionAreaPosition(AbilitySelectionArea area, Vector2 target) =>
        area.SetPosition(target.ToVector3());
}
