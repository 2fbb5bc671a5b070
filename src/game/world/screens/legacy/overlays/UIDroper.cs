namespace Hexhold.WorldScreens;

/// <summary>Carries a node along an arc between two points. Whoever animates it sets <see cref="_distance"/>.</summary>
public sealed class UIDroper : Component
{
    public required SceneObject _root;
    public SceneObject? _startPoint;
    public SceneObject? _endPoint;
    public Curve _sizeCurve = Curve.Constant(1);

    /// <summary>The share of the way, from 0 to 1.</summary>
    public float _distance;

    /// <summary>The arc's height.</summary>
    public float _valueDeformation;

    /// <summary>The arc bends towards the middle of the parent, where there is room for it.</summary>
    private int _singDeformation => Object.LocalPosition.Y < 0 ? 1 : -1;

    protected override void LateUpdate()
    {
        if (!_startPoint.IsAlive() || !_endPoint.IsAlive())
            return;
        var bump = _valueDeformation * MathF.Sin(MathF.PI * _distance) * _singDeformation;
        _root.LocalScale = new Vector3(_sizeCurve.Evaluate(_distance));
        _root.Position = Vector3.Lerp(_startPoint.Position, _endPoint.Position, _distance) + _root.Up * bump;
    }
}
