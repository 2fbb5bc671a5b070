namespace Hexhold.Engine;

/// <summary>A function through keys given in order of time; constant before the first and after the last.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] _keys;
    private bool _isLinear;

    /// <summary>A smooth curve that is level at its ends and wherever it turns round.</summary>
    public Curve(params (float Time, float Value)[] keys) => _keys = keys;

    /// <summary>Straight lines between the keys.</summary>
    public static Curve Linear(params (float Time, float Value)[] keys) => new(keys) { _isLinear = true };

    public static Curve Constant(float value) => new((0, value));

    /// <summary>The value at a time; 0 for a curve without keys.</summary>
    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
            return 0;
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
        {
            if (time < _keys[i].Time)
                return Between(i - 1, time);
        }
        return _keys[^1].Value;
    }

    private float Between(int index, float time)
    {
        var (from, to) = (_keys[index], _keys[index + 1]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        if (_isLinear)
            return Maths.Lerp(from.Value, to.Value, t);
        var bend = t * (1 - t) * span * ((1 - t) * Slope(index) - t * Slope(index + 1));
        return Maths.SmoothStep(from.Value, to.Value, t) + bend;
    }

    private float Slope(int index)
    {
        if (index == 0 || index == _keys.Length - 1)
            return 0;
        var (before, key, after) = (_keys[index - 1], _keys[index], _keys[index + 1]);
        var turnsRound = (key.Value - before.Value) * (after.Value - key.Value) <= 0;
        return turnsRound ? 0 : (after.Value - before.Value) / (after.Time - before.Time);
    }
}
