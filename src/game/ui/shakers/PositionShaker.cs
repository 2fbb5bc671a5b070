/*
 * Applies the out-and-back motion to the local position.
 */
namespace Hexhold.UI;

/// <summary>Nudges its object aside and back.</summary>
public sealed class PositionShaker : OutAndBackShaker
{
    internal Vector3 _positiveOffset;
    internal Vector3 _negativeOffset;

    protected override Vector3 Current
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    /// <summary>
    /// Starts from Origin, not Current, so commands given in mid-shake do not add up their offsets.
    /// </summary>
    protected override (Vector3 From, Vector3 To) WayOut(bool isPositive) =>
        (Origin, Origin + (isPositive ? _positiveOffset : _negativeOffset));
}
