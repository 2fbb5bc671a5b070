/*
 * Applies the out-and-back motion to the local scale, starting from the current scale.
 */
namespace Hexhold.UI;

/// <summary>Swells or squeezes its object and lets it go back.</summary>
public sealed class ScaleShaker : OutAndBackShaker
{
    internal Vector3 _positiveScale = Vector3.One;
    internal Vector3 _negativeScale = Vector3.One;
    internal bool _multiplyOriginalScale;

    protected override Vector3 Current
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    /// <summary>
    /// With an origin of 2 and a positive scale of 1.2, the target is 2.4 when multiplying and 1.2
    /// otherwise.
    /// </summary>
    protected override (Vector3 From, Vector3 To) WayOut(bool isPositive) =>
        (Current, (isPositive ? _positiveScale : _negativeScale) * (_multiplyOriginalScale ? Origin : Vector3.One));
}
