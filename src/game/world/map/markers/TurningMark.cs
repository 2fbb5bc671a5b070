namespace Hexhold.WorldMap;

/// <summary>A mark that lies on the ground and turns slowly.</summary>
public abstract class TurningMark : Component
{
    private const float _speed = 0.1f;

    internal Curve _curve = Curve.Linear((0, 0), (1, 1));
    private protected float _value;

    private protected void Turn()
    {
        _value = Maths.Repeat(_value + Time.Delta * _speed, 1);
        Object.LocalRotation = Maths.Euler(90, _curve.Evaluate(_value) * 360, 0);
    }
}
