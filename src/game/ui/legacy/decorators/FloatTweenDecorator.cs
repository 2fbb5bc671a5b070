/*
 * Runs one kept tween between two values, in either direction. SetValue writes each step to the
 * linked decorator first and then to this object's adapter, so a whole chain shows the same
 * number. The tween, its duration and its delay are those of the decorator that was called; the
 * linked ones only receive values.
 */
namespace Hexhold.UI;

/// <summary>Tweens the float adapter of its object; a linked decorator follows every value.</summary>
public sealed class FloatTweenDecorator : Component
{
    public float defaultStartValue;
    public float defaultEndValue;
    public float defaultDuration = 0.5f;
    public float delay;
    internal bool _setStartValueWhenEnabled = true;
    internal FloatTweenDecorator? _decorator;

    private Tween<float>? _tween;

    private FloatAdapter Adapter => field ??= Object.Require<FloatAdapter>();

    protected override void OnEnable()
    {
        if (_setStartValueWhenEnabled)
            SetValue(defaultStartValue);
    }

    public void TweenIn() => TweenIn(defaultDuration);

    public Tween TweenIn(float duration) => TweenFromTo(defaultStartValue, defaultEndValue, duration);

    public void TweenOut() => TweenOut(defaultDuration);

    public Tween TweenOut(float duration) => TweenFromTo(defaultEndValue, defaultStartValue, duration);

    public Tween TweenFromTo(float start, float end, float duration)
    {
        _tween ??= KeptTween.Of(this, GetValue, SetValue);
        // A tween that has never run shows nothing until its delay is over.
        SetValue(start);
        return _tween.Run(start, end, duration, delay);
    }

    public float GetValue() => Adapter.variable;

    public void SetValue(float value)
    {
        // The call runs down the links one by one, so they must not form a ring.
        _decorator.OrNull()?.SetValue(value);
        Adapter.variable = value;
    }

    /// <summary>
    /// Changes the default here and down the chain for later runs; neither the value on show nor a
    /// running tween moves.
    /// </summary>
    public void SetStartValue(float value)
    {
        defaultStartValue = value;
        _decorator.OrNull()?.SetStartValue(value);
    }

    public void SetEndValue(float value)
    {
        defaultEndValue = value;
        _decorator.OrNull()?.SetEndValue(value);
    }
}
