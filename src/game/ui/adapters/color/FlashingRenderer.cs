/*
 * Blends the adapter's colour towards a flash colour and back with one tween, run from 0 to 1 and
 * then, by its completion callback, from 1 to 0. Each step mixes anew from the colour to return
 * to. Before that it compares the adapter with the colour last written, so that a change made
 * elsewhere during a flash becomes the new base.
 */
namespace Hexhold.UI;

/// <summary>Flashes the colour adapter of its object towards another colour and back.</summary>
public sealed class FlashingRenderer : Component
{
    public enum FlashingColorType
    {
        FixedFlashingColor,
        SourceAdapterColor,
    }

    /// <summary>
    /// One step of an 8-bit channel, 1/255, is just above this and counts as a change; smaller
    /// rounding differences don't.
    /// </summary>
    private const float COLOR_CHANGE_THRESHOLD = 1f / 256f;

    public FlashingColorType colorType;
    public ColorAdapter? sourceAdapter;
    public Color flashingColor = Color.White;
    public bool dontChangeAlpha;

    private ColorAdapter _adapter = null!;
    private Tween<float> _tween = null!;
    private Color _origColor;
    private Color _lastSetColor;
    private float _backDuration;
    private float _backDelay;
    private bool _isGoingBack;

    protected override void OnCreate()
    {
        _adapter = Object.Require<ColorAdapter>();
        _origColor = _lastSetColor = _adapter.color;
        _tween = KeptTween.Progress(this, Step);
        _tween.OnComplete(GoBack);
    }

    protected override void OnDisable()
    {
        _tween.Pause();
        AdoptForeignChange();
        _adapter.color = _lastSetColor = _origColor;
    }

    public void Flash(float duration, float backDelay) => Flash(0f, duration, backDelay, duration);

    public void Flash(float inDelay, float inDuration, float outDelay, float outDuration)
    {
        (_backDuration, _backDelay, _isGoingBack) = (outDuration, outDelay, false);
        _tween.Run(0f, 1f, inDuration, inDelay);
    }

    private void GoBack()
    {
        // The way back completes here too, and without this check it would be run again endlessly.
        if (_isGoingBack)
            return;
        _isGoingBack = true;
        _tween.Run(1f, 0f, _backDuration, _backDelay);
    }

    private void Step(float progress)
    {
        // Has to come before the write below, which replaces both of the colours compared.
        AdoptForeignChange();
        var flash =
            colorType == FlashingColorType.SourceAdapterColor && sourceAdapter.IsAlive()
                ? sourceAdapter.color
                : flashingColor;
        // At progress 0.25, a black base and a white flash give 0.25 in red, green and blue.
        var mixed = _origColor * (1f - progress) + flash * progress;
        _adapter.color = _lastSetColor = dontChangeAlpha ? mixed.WithAlpha(_adapter.color.A) : mixed;
    }

    /// <summary>A colour that something else has set becomes the one to return to.</summary>
    private void AdoptForeignChange()
    {
        var (now, last) = (_adapter.color, _lastSetColor);
        if (
            Differ(now.R, last.R)
            || Differ(now.G, last.G)
            || Differ(now.B, last.B)
            || (!dontChangeAlpha && Differ(now.A, last.A))
        )
            _origColor = now;
    }

    private static bool Differ(float a, float b) => MathF.Abs(a - b) > COLOR_CHANGE_THRESHOLD;
}
