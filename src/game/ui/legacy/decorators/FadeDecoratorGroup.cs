/*
 * Passes each fade to the living decorators through Command, then starts the one timer that they
 * share. Update ends the timer and runs the callback by the clock alone, without asking whether
 * the decorators have finished. A new command replaces the timer, so the callback of a fade still
 * under way is dropped.
 */
namespace Hexhold.UI;

/// <summary>Fades several decorators at once, and calls back when their time has passed on the game's clock.</summary>
public sealed class FadeDecoratorGroup : Component
{
    internal List<FadeDecorator> _fadeDecorators = [];

    private float _timerEndTime;
    private Action? _timerEndCallback;

    private IEnumerable<FadeDecorator> Decorators => _fadeDecorators.Where(decorator => decorator.IsAlive());

    protected override void Update()
    {
        if (_timerEndTime > 0f && Time.Now >= _timerEndTime)
            SetTimer(0f, _timerEndCallback);
    }

    public void FadeIn(Action? onComplete = null) => Command(d => d.FadeIn(), GetMaxDuration(), onComplete);

    public void FadeOut(Action? onComplete = null) => Command(d => d.FadeOut(), GetMaxDuration(), onComplete);

    public void FadeIn(float durationSeconds, Action? onComplete = null) =>
        Command(d => d.FadeIn(durationSeconds), durationSeconds, onComplete);

    public void FadeOut(float durationSeconds, Action? onComplete = null) =>
        Command(d => d.FadeOut(durationSeconds), durationSeconds, onComplete);

    public void FadeTo(float targetAlpha, float durationSeconds, Action? onComplete = null) =>
        Command(d => d.FadeTo(targetAlpha, durationSeconds), durationSeconds, onComplete);

    public void Reset(float resetAlphaValue) => Command(d => d.Reset(resetAlphaValue), 0f, null);

    public void AddChildDecorator(FadeDecorator? child)
    {
        if (child.IsAlive() && !_fadeDecorators.Contains(child))
            _fadeDecorators.Add(child);
    }

    /// <summary>
    /// With no living decorator this is 0, so a fade without a given duration calls back at once.
    /// </summary>
    public float GetMaxDuration() => Decorators.Select(decorator => decorator.defaultDuration).DefaultIfEmpty().Max();

    private void Command(Action<FadeDecorator> command, float duration, Action? onComplete)
    {
        foreach (var decorator in Decorators)
            command(decorator);
        SetTimer(duration, onComplete);
    }

    /// <summary>
    /// A fade of 0.5 at time 10 ends at 10.5; Update then comes back here with 0. The component is
    /// enabled only while a timer waits. The fields are cleared before the callback runs, so that a
    /// fade started inside it keeps its own timer.
    /// </summary>
    private void SetTimer(float duration, Action? callback)
    {
        var waits = duration > 0f;
        _timerEndTime = waits ? Time.Now + duration : 0f;
        _timerEndCallback = waits ? callback : null;
        Enabled = waits;
        if (!waits)
            callback?.Invoke();
    }
}
