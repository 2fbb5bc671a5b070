namespace Hexhold.Engine;

/// <summary>A change over time. It plays when made and, unless kept, dies when complete.</summary>
public abstract partial class Tween
{
    private float _delayPassed;
    private bool _isPrepared;
    private bool _isListed;

    private protected Tween(float duration)
    {
        Duration = MathF.Max(duration, 0);
        Play();
    }

    /// <summary>The length of one loop.</summary>
    public float Duration { get; private protected set; }

    /// <summary>The time played over all loops, without the delay.</summary>
    public float Elapsed { get; private set; }

    /// <summary>This tween's own speed factor.</summary>
    public float TimeScale { get; set; } = 1;

    public bool IsPlaying { get; private set; }

    public bool IsComplete { get; private set; }

    public bool IsBackwards { get; private set; }

    /// <summary>False once killed; a dead tween ignores all commands.</summary>
    public bool IsAlive { get; private set; } = true;

    internal TweenOptions Options { get; } = new();

    internal float TotalDuration => Options.Loops < 0 ? float.PositiveInfinity : Duration * Options.Loops;

    /// <summary>Goes on in the present direction, unless already at that end.</summary>
    public void Play()
    {
        if (!IsAlive || (IsBackwards ? Elapsed <= 0 : IsComplete))
            return;
        IsPlaying = true;
        if (!_isListed)
            _playing.Add(this);
        _isListed = true;
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Runs back to the start.</summary>
    public void PlayBackwards()
    {
        IsBackwards = true;
        Pause();
        Play();
    }

    /// <summary>Plays from the start; a delay of 0 or more replaces the tween's own.</summary>
    public void Restart(bool includeDelay = true, float newDelay = -1)
    {
        if (!IsAlive)
            return;
        if (newDelay >= 0)
            Options.Delay = newDelay;
        ReturnToStart(includeDelay);
        Play();
    }

    /// <summary>Returns to the start and pauses.</summary>
    public void Rewind()
    {
        if (!IsAlive)
            return;
        ReturnToStart(includeDelay: true);
        Pause();
    }

    /// <summary>Jumps to the end. Endless tweens have none.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsAlive || IsComplete || Options.Loops < 0)
            return;
        IsBackwards = false;
        Seek(float.PositiveInfinity, withCallbacks);
    }

    /// <summary>Ends the tween for good, where it stands or after jumping to its end.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        IsAlive = IsPlaying = false;
    }

    /// <summary>Reads the start values, just before the first change.</summary>
    private protected virtual void Prepare() { }

    /// <summary>Shows the state at a time within a loop.</summary>
    private protected abstract void Apply(float time, int loop, bool withCallbacks);

    /// <summary>Forgets all progress without showing anything, after the values were replaced.</summary>
    private protected void Forget() => (Elapsed, IsComplete) = (0, false);

    private protected void EnsurePrepared()
    {
        if (_isPrepared)
            return;
        _isPrepared = true;
        Prepare();
    }

    /// <summary>Moves to a time and runs the callbacks passed on the way.</summary>
    internal void Seek(float time, bool withCallbacks)
    {
        if (Lifetime.IsDestroyed(Options.Owner))
            Kill();
        if (!IsAlive)
            return;
        EnsurePrepared();

        var (loopsBefore, wasComplete) = (LoopsDone(), IsComplete);
        IsComplete = !IsBackwards && time >= TotalDuration - 1e-6f;
        Elapsed = IsComplete ? TotalDuration : MathF.Max(time, 0);
        var loop = IsComplete ? Options.Loops - 1 : LoopsDone();
        var within = IsComplete ? Duration : Elapsed - loop * Duration;
        Apply(Options.LoopType == LoopType.Yoyo && loop % 2 == 1 ? Duration - within : within, loop, withCallbacks);

        var isRewound = IsBackwards && Elapsed <= 0;
        if (IsComplete || isRewound)
            Pause();
        if (withCallbacks)
        {
            Log.Guard(Options.OnUpdate);
            if (LoopsDone() > loopsBefore)
                Log.Guard(Options.OnStepComplete);
            if (IsComplete && !wasComplete)
                Log.Guard(Options.OnComplete);
        }
        // The completion callback may have restarted the tween.
        if (IsComplete && !Options.IsKept)
            Kill();
    }

    private int LoopsDone() =>
        IsComplete ? Options.Loops
        : Duration > 0 ? (int)(Elapsed / Duration)
        : 0;

    private void ReturnToStart(bool includeDelay)
    {
        IsBackwards = false;
        _delayPassed = includeDelay ? 0 : Options.Delay;
        Forget();
        if (_isPrepared && !Lifetime.IsDestroyed(Options.Owner))
            Apply(-1, 0, withCallbacks: false);
    }

    private void Advance()
    {
        var step =
            (Options.IsUnscaled && Options.Phase != TweenPhase.Fixed ? Time.UnscaledDelta : Time.Delta) * TimeScale;
        if (Lifetime.IsDestroyed(Options.Owner))
            Kill();
        if (step <= 0)
            return;
        if (!IsBackwards && _delayPassed < Options.Delay)
        {
            _delayPassed += step;
            step = _delayPassed - Options.Delay;
            if (step < 0)
                return;
        }
        Seek(Elapsed + (IsBackwards ? -step : step), withCallbacks: true);
    }
}
