/*
 * Runs a looping phase from 0 to 1, started at the delay, and reads both the renderer's alpha and
 * the object's ground-plane scale from curves at that phase.
 */
namespace Hexhold.WorldMap;

/// <summary>Makes a marker on the ground pulse.</summary>
public sealed class HexSelectAnimation : Component
{
    internal Curve _curveSize = new((0, 0), (0.5f, 1), (1, 0));
    internal Curve _curveAlpha = new((0, 1), (0.5f, 0.7f), (1, 1));
    internal float _deltaSize = 0.05f;
    internal float _speed = 1;

    /// <summary>The phase at which the pulse starts.</summary>
    public float delay;

    private float _position;
    private Renderer _renderer = null!;

    protected override void OnCreate()
    {
        _renderer = GetInChildren<Renderer>(includeInactive: true)!;
        _position = delay;
    }

    protected override void LateUpdate()
    {
        _position = Maths.Repeat(_position + _speed * Time.Delta, 1);
        _renderer.Color = _renderer.Color.WithAlpha(_curveAlpha.Evaluate(_position));
        // At phase 0.5 the size curve gives 1, so the scale is 1 + 1 * 0.05 = 1.05.
        var size = 1 + _curveSize.Evaluate(_position) * _deltaSize;
        Object.LocalScale = new Vector3(size, 1, size);
    }
}
