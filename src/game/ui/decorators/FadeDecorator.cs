/*
 * Writes one alpha to a tree of decorators: Apply visits the linked decorator, then the children,
 * then its own adapter, and each decorator visited does the same in turn. A fade runs on the tween
 * of the decorator it was called on, and its steps pass through SetAlpha to the whole tree. The
 * links must form no circle, as nothing would end the recursion.
 */
namespace Hexhold.UI;

/// <summary>
/// Fades the colour adapter of its object on real time, and with it a linked decorator and any children.
/// </summary>
public sealed class FadeDecorator : Component
{
    public enum AlphaCalculationMode : byte
    {
        None,
        MinAlphaIsCurrentAlphaAtCreation,
        MaxAlphaIsCurrentAlphaAtCreation,
    }

    public FadeDecorator? fadeDecorator;
    public float minAlpha;
    public float maxAlpha = 1f;
    public AlphaCalculationMode alphaCalculationMode;
    public float defaultDuration = 0.5f;
    internal List<FadeDecorator> _childDecorators = [];

    private Tween<float>? _tween;
    private Action? _onComplete;

    private ColorAdapter Adapter => field ??= Object.Require<ColorAdapter>();

    protected override void OnCreate()
    {
        // Replaces one configured bound with the alpha the object has at creation; None keeps both
        // as configured.
        if (alphaCalculationMode == AlphaCalculationMode.MinAlphaIsCurrentAlphaAtCreation)
            minAlpha = Adapter.color.A;
        else if (alphaCalculationMode == AlphaCalculationMode.MaxAlphaIsCurrentAlphaAtCreation)
            maxAlpha = Adapter.color.A;
    }

    protected override void OnDisable() => _tween?.Pause();

    /// <summary>A fade of duration 0 sets the alpha at once and does not call back.</summary>
    public void FadeTo(float targetAlpha, float durationSeconds, Action? onComplete = null)
    {
        if (durationSeconds == 0f)
        {
            _tween?.Pause();
            SetAlpha(targetAlpha);
            return;
        }
        _onComplete = onComplete;
        // Built at the first timed fade and then reused. The callback is looked up at completion,
        // so a fade that interrupts another also drops its callback.
        _tween ??= KeptTween.Progress(this, SetAlpha).SetUnscaled().OnComplete(() => _onComplete?.Invoke());
        // Starts from the current alpha, so a fade reversed halfway does not jump, though it still
        // takes the full duration.
        _tween.Run(Adapter.color.A, targetAlpha, durationSeconds);
    }

    public void FadeIn(float durationSeconds, Action? onComplete = null) =>
        FadeTo(maxAlpha, durationSeconds, onComplete);

    public void FadeOut(float durationSeconds, Action? onComplete = null) =>
        FadeTo(minAlpha, durationSeconds, onComplete);

    public void FadeIn(Action? onComplete = null) => FadeIn(defaultDuration, onComplete);

    public void FadeOut(Action? onComplete = null) => FadeOut(defaultDuration, onComplete);

    /// <summary>
    /// Pauses nothing, because the tween itself calls this at each step and would otherwise stop
    /// its own fade.
    /// </summary>
    public void SetAlpha(float alpha) => Apply(alpha, pause: false);

    /// <summary>Sets the alpha and stops the fades of the whole tree.</summary>
    public void Reset(float resetAlphaValue) => Apply(resetAlphaValue, pause: true);

    public void AddChildDecorator(FadeDecorator? child)
    {
        if (child.IsAlive() && !_childDecorators.Contains(child))
            _childDecorators.Add(child);
    }

    private void Apply(float alpha, bool pause)
    {
        fadeDecorator.OrNull()?.Apply(alpha, pause);
        foreach (var child in _childDecorators)
            child.OrNull()?.Apply(alpha, pause);
        if (pause)
            _tween?.Pause();
        Adapter.SetAlpha(alpha);
    }
}
