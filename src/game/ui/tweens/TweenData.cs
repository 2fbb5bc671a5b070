/*
 * Holds the settings of one animation and the tween that currently carries it out. The wrapper
 * calls CreateAndPlay, which either restarts a kept tween or builds a new one, and hears back
 * through OnTweenCompleted when that tween ends. Stop, Complete and the queries go through
 * LiveTween, so they don't act on a tween that has died. Settings that belong to the whole group,
 * such as time scale, phase and default times, are read from the wrapper at each play.
 */
namespace Hexhold.UI;

/// <summary>One entry of a <see cref="TweenWrapper"/>: animates one property of one object.</summary>
public sealed partial class TweenData
{
    private const float SpeedBasedEstimate = 0.1f;

    public string Name = "";
    public bool Enabled = true;

    /// <summary>Finds the target by the marker name in <see cref="MarkedObject"/>.</summary>
    public bool UseMarkedObject;
    public string MarkedObject = "";
    public SceneObject? SceneObject;
    public TweenEffects TweenEffect;

    /// <summary>Turns the whole way to the end angle instead of the shortest way.</summary>
    public bool RotateBeyond360;

    /// <summary>0 or less takes the wrapper's default, here and for <see cref="Delay"/>.</summary>
    public float Duration;
    public float Delay;
    public Ease Ease = Ease.Linear;

    /// <summary>-1 loops for ever.</summary>
    public int Loops;
    public LoopType LoopType;
    public bool RunActionsOnComplete;
    public Action? OnComplete;
    public bool isFrom;
    public bool isRelative;
    public bool isSpeedBased;

    private TweenWrapper? _wrapper;
    /// <summary>
    /// Set when a loop ends, since a tween that loops for ever has no end to report; IsComplete
    /// relies on it.
    /// </summary>
    private bool _hasLooped;

    public Tween? Tweener { get; private set; }
    public uint Id { get; private set; }

    private Tween? LiveTween => Tweener is { IsAlive: true } tween ? tween : null;

    public bool CreateAndPlay(TweenWrapper wrapper, bool isEditorButtonPressed)
    {
        if (!Enabled)
            return false;
        if (TweenEffect == TweenEffects.None)
            return TweenWrapper.Error("Tween effect not specified for tween: " + Name);
        _wrapper = wrapper;
        _hasLooped = false;

        // A kept tween is reused only when AutoKill is off and the play isn't forced. It is paused
        // and its target put back first, so the restart runs from the saved state. It still
        // carries the id and callbacks it got when it was made.
        if (LiveTween is { } kept && !isEditorButtonPressed && !wrapper.AutoKill)
        {
            kept.Pause();
            MultiTool(Tools.RestoreSavedValue, false);
            Configure(kept, wrapper).Restart();
            return true;
        }

        // The old tween goes first, so it doesn't drive the property beside the new one. Kill also
        // clears Tweener, so the null check below tells whether this creation worked.
        Kill(false);
        MultiTool(Tools.CreateTween, true);
        if (Tweener == null)
            return TweenWrapper.Error("Failed to create tween: " + Name);
        Id = TweenWrapper.CreateId();
        Configure(Tweener, wrapper)
            .SetId(Id)
            .BindTo(wrapper)
            .OnStepComplete(() => _hasLooped = true)
            .OnComplete(OnTweenCompleted);
        return true;
    }

    /// <summary>
    /// An endless tween has no end to jump to, so with Loops at -1 a request to complete only
    /// pauses it, unless it is killed.
    /// </summary>
    public void Stop(bool complete, bool kill)
    {
        if (kill)
            Kill(complete);
        else if (complete && Loops >= 0)
            Complete();
        else
            LiveTween?.Pause();
    }

    public void Kill(bool complete)
    {
        var tween = LiveTween;
        // Cleared before the kill, so code that runs from a completing kill already finds no live
        // tween here.
        Tweener = null;
        Id = 0;
        tween?.Kill(complete);
    }

    public void Complete() => LiveTween?.Complete();

    public void Rewind()
    {
        Stop(false, false);
        MultiTool(Tools.RestoreSavedValue, true);
    }

    public bool IsComplete(bool ignoreInfiniteLoops) =>
        LiveTween is not { } tween || (ignoreInfiniteLoops && Loops < 0 ? _hasLooped : tween.IsComplete);

    public float GetApproximateDuration(TweenWrapper wrapper, bool includeLoops)
    {
        if (!Enabled || TweenEffect == TweenEffects.None)
            return 0f;
        if (includeLoops && Loops < 0)
            return float.PositiveInfinity;
        // Loops of 0 and 1 both mean one run. With a delay of 0.5, 3 loops of 2 seconds give 6.5
        // before any time scale.
        var loops = includeLoops ? Math.Max(1, Loops) : 1;
        if (LiveTween is { IsPlaying: true } tween)
            return DelayIn(wrapper) + loops * tween.Duration;
        return isSpeedBased ? SpeedBasedEstimate : (DelayIn(wrapper) + loops * DurationIn(wrapper)) * wrapper.TimeScale;
    }

    private float DurationIn(TweenWrapper wrapper) => Duration > 0f ? Duration : wrapper.DefaultDuration;

    private float DelayIn(TweenWrapper wrapper) => Delay > 0f ? Delay : wrapper.DefaultDelay;

    private Tween Configure(Tween tween, TweenWrapper wrapper)
    {
        tween.SetDelay(DelayIn(wrapper)).SetPhase(wrapper.UpdateType).SetUnscaled(wrapper.Independent);
        tween.SetEase(
            new EaseParameters(ease: Ease)
            {
                overshootOrAmplitude = wrapper.OvershootOrAmplitude,
                period = wrapper.Period,
            }
        );
        tween.TimeScale = wrapper.TimeScale;
        if (Loops != 0)
            tween.SetLoops(Loops, LoopType);
        return wrapper.AutoKill ? tween : tween.Keep();
    }

    private void OnTweenCompleted()
    {
        // An endless entry doesn't run its own action. The wrapper is told either way, because it
        // counts the tweens still running.
        if (RunActionsOnComplete && Loops >= 0)
            OnComplete?.Invoke();
        _wrapper?.INTERNAL_OnSingleTweenCompleted();
    }
}
