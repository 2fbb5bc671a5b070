/*
 * Holds the ready, error and playing flags that subclasses share through Initialize, Play, Stop
 * and ResetComponent. Play needs an earlier Initialize, and a refused Play sets isError, so it
 * keeps refusing until that flag is cleared, as Initialize does.
 */
namespace Hexhold.Animation;

/// <summary>Base of the controllers that an animator or an effect owns.</summary>
public abstract class PlayableBase : IPlayable, IInitializable, ILoggable, IReusable
{
    public bool isInitialized { get; protected set; }
    public bool isError { get; set; }
    public int ObjectPoolIndex { get; set; }
    public bool isPlaying { get; protected set; }
    public bool isReady => isInitialized && !isError;
    public virtual string? logObjectName => GetType().Name;
    public virtual bool logEnableVerbose => false;

    public virtual bool Initialize()
    {
        if (isPlaying)
            Stop();
        isInitialized = true;
        isError = false;
        return true;
    }

    /// <summary>
    /// Leaves isInitialized and isError as they were, so a reset does not make a failed object
    /// ready again.
    /// </summary>
    public virtual bool ResetComponent()
    {
        if (isPlaying)
            Stop();
        return true;
    }

    public virtual bool Play()
    {
        if (!isReady)
            return LOG.RaiseError(this, "Not ready to Play().");
        isPlaying = true;
        return true;
    }

    public virtual bool Stop()
    {
        isPlaying = false;
        return true;
    }
}
