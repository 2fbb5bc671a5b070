/*
 * Multiplies the alphas of a list of colour adapters by one common factor, set directly by
 * SetAlpha or driven by a single kept tween. Init records the starting alphas and builds that
 * tween once; Fade, SetAlpha and Reset reach it first, so they also work before OnCreate. The fade
 * overloads all end in the full Fade, whose tween steps go back through SetAlpha.
 */
namespace Hexhold.UI;

/// <summary>Fades colour adapters on real time, each relative to the alpha it was authored with.</summary>
public sealed class FadeColorAdapters : Component
{
    public enum ActionAtCreation : byte
    {
        DontChange,
        SetMinAlpha,
        SetMaxValue,
    }

    internal ActionAtCreation _alphaAtCreation;
    internal float _minAlpha;
    internal float _maxAlpha = 1f;
    internal EaseParameters _defaultAlphaEase = new();
    internal List<ColorAdapter> _colorAdapterList = [];

    private float[] _initialAlphaList = [];
    private Tween<float> _tween = null!;
    private Action? _onComplete;
    private bool _isInitialized;

    protected override void OnCreate()
    {
        // A caller that came before creation may already have set an alpha, which the creation
        // action must not overwrite.
        if (_isInitialized)
            return;
        Init();
        if (!Enum.IsDefined(_alphaAtCreation))
            Log.Error($"FadeColorAdapters: Not implemented {nameof(ActionAtCreation)}.{_alphaAtCreation}");
        else if (_alphaAtCreation != ActionAtCreation.DontChange)
            SetAlpha(_alphaAtCreation == ActionAtCreation.SetMinAlpha ? _minAlpha : _maxAlpha);
    }

    protected override void OnDisable() => _tween.Pause();

    public void Init()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        // A missing adapter records 0 to hold its slot, since SetAlpha pairs the two lists by
        // index; the adapter list must keep its order from here on.
        _initialAlphaList = [.. _colorAdapterList.Select(adapter => adapter.OrNull()?.color.A ?? 0f)];
        // The callback is read at completion, so one tween serves all fades, and a new fade
        // replaces the callback of the one it interrupts.
        _tween = KeptTween.Progress(this, SetAlpha).SetUnscaled().OnComplete(() => _onComplete?.Invoke());
    }

    /// <summary>A fade without duration sets the alpha at once and does not call back.</summary>
    public void Fade(float fromAlpha, float toAlpha, EaseParameters? alphaEase = null, Action? onComplete = null)
    {
        Init();
        alphaEase ??= _defaultAlphaEase;
        if (alphaEase.duration <= 0f)
        {
            _tween.Pause();
            SetAlpha(toAlpha);
            return;
        }
        _onComplete = onComplete;
        SetAlpha(fromAlpha);
        _tween.SetEase(alphaEase).Run(fromAlpha, toAlpha, alphaEase.duration);
    }

    public void FadeIn(EaseParameters? alphaEase = null, Action? onComplete = null) =>
        Fade(_minAlpha, _maxAlpha, alphaEase, onComplete);

    public void FadeOut(EaseParameters? alphaEase = null, Action? onComplete = null) =>
        Fade(_maxAlpha, _minAlpha, alphaEase, onComplete);

    public void FadeIn(float durationSeconds, Action? onComplete = null) =>
        FadeIn(Lasting(durationSeconds), onComplete);

    public void FadeOut(float durationSeconds, Action? onComplete = null) =>
        FadeOut(Lasting(durationSeconds), onComplete);

    public void SetAlpha(float alpha)
    {
        Init();
        // An adapter that started at alpha 0.8 gets 0.4 for a factor of 0.5.
        for (var i = 0; i < _initialAlphaList.Length; i++)
            _colorAdapterList[i].OrNull()?.SetAlpha(_initialAlphaList[i] * alpha);
    }

    /// <summary>Restores the authored alphas, whatever value is passed.</summary>
    public void Reset(float resetAlphaValue)
    {
        // Comes first because its Init creates the tween that the next line pauses.
        SetAlpha(1f);
        _tween.Pause();
    }

    private EaseParameters Lasting(float seconds)
    {
        // Works on a clone so that the default ease keeps its own duration.
        var ease = _defaultAlphaEase.Clone();
        ease.duration = seconds;
        return ease;
    }
}
