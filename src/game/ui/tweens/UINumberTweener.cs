/*
 * Counts in LateUpdate from _from to _to while _progress runs from 0 to 1, and hands each new
 * whole number to a Label, a UIDigits or both. Setting Value is enough to start a count from the
 * number now shown. TweenFromTo sets Value too, so LateUpdate doesn't start that count over.
 */
namespace Hexhold.UI;

/// <summary>Counts the number that its object shows towards <see cref="Value"/>, on real time.</summary>
public sealed class UINumberTweener : Component
{
    public float tweenDuration = 0.5f;
    public int Value;
    public bool showNull;
    public bool showSign;

    private int _from;
    private int _to;
    private int _current;
    private float _progress = 1f;
    private float _delay;

    protected override void OnCreate()
    {
        // A count started before creation has set _progress to 0 and must not be cut short.
        if (_progress >= 1f)
            SetTo(Value);
    }

    protected override void LateUpdate()
    {
        if (Value != _to)
            TweenFromCurrentTo(Value);
        if (_progress >= 1f)
            return;
        if (_delay > 0f)
        {
            _delay -= Time.UnscaledDelta;
            return;
        }
        _progress = MathF.Min(1f, _progress + Time.UnscaledDelta / tweenDuration);
        // A double holds each int exactly, so progress 1 lands on the target. The cast drops
        // fractions: from 0 to 10, progress 0.25 shows 2.
        var shown = (int)(_from + (double)(_to - _from) * _progress);
        if (shown != _current)
            UpdateValue(shown);
    }

    public void SetTo(int number)
    {
        (Value, _to, _progress) = (number, number, 1f);
        UpdateValue(number);
    }

    public void TweenFromCurrentTo(int toNumber, float delay = 0f) => TweenFromTo(_current, toNumber, delay);

    public void TweenFromTo(int fromNumber, int toNumber, float delay = 0f) =>
        (Value, _from, _to, _delay, _progress) = (toNumber, fromNumber, toNumber, delay, 0f);

    private void UpdateValue(int number)
    {
        _current = number;
        Get<Label>()?.Text = number == 0 && !showNull ? "" : (showSign ? "+" : "") + number;
        Get<UIDigits>()?.value = number;
    }
}
