/*
 * Counts viewNumber along one kept tween and writes it through formatString to a child text
 * adapter. _written holds the number last written, so steps that leave the whole number unchanged
 * do not format or set the text again.
 */
namespace Hexhold.UI;

/// <summary>Counts the number in a text from one value to another.</summary>
public sealed class NumberTextTweener : Component
{
    public float tweenDuration = 0.5f;
    public float tweenDelay;
    public string formatString = "{0}";
    public bool unscaledTime;

    private Tween<int>? _tween;
    private int? _written;

    public int viewNumber { get; private set; }

    public string text
    {
        get => Adapter.text;
        // Forgets the written number, so the next tween step writes its own even if it equals the
        // last one.
        set => (Adapter.text, _written) = (value, null);
    }

    private TextAdapter Adapter =>
        field ??=
            GetInChildren<TextAdapter>(true) ?? throw new InvalidOperationException($"{Name} has no text adapter");

    public void TweenTo(int number) => TweenTo(number, tweenDelay);

    public Tween TweenTo(int number, float delay) => TweenTo(viewNumber, number, delay, tweenDuration);

    public Tween TweenTo(int startNumber, int finalNumber, float delay, float duration)
    {
        viewNumber = startNumber;
        _written = null;
        // unscaledTime is read only when the tween is first made; the delay and duration are taken
        // on each run.
        _tween ??= KeptTween.Of(this, () => viewNumber, value => viewNumber = value).SetUnscaled(unscaledTime);
        return _tween.OnUpdate(UpdateText).Run(startNumber, finalNumber, duration, delay);
    }

    private void UpdateText()
    {
        if (_written == viewNumber)
            return;
        _written = viewNumber;
        Adapter.text = string.Format(formatString, viewNumber);
    }
}
