/*
 * Carries the ready, error and playing flags of a scene object, together with a clock of its own
 * in whole milliseconds. Initialize must succeed before Play, which sets that clock back to zero;
 * from then on it moves only through TimeUpdate. Stop can be overridden, and one that returns
 * false while playing also makes Initialize and ResetComponent give up.
 */
namespace Hexhold.Animation;

/// <summary>Base of spawned scene objects that keep their own millisecond clock.</summary>
public abstract class PlayableBehaviour : Component, IPlayable, IInitializable, ILoggable, IReusable
{
    public int Time { get; protected set; }
    public int LastTime { get; protected set; }
    public int DeltaTime { get; protected set; }
    public bool isInitialized { get; protected set; }
    public bool isError { get; set; }
    public int ObjectPoolIndex { get; set; }
    public bool isPlaying { get; protected set; }
    public bool isReady => isInitialized && !isError;
    public virtual string? logObjectName => GetType().Name;
    public virtual bool logEnableVerbose => false;

    public virtual bool Initialize()
    {
        if (isPlaying && !Stop())
            return false;
        if (AASettings.instance == null)
            return LOG.RaiseError(this, "AASettings component not found in scene.");
        // RaiseError sets isError, so isReady is false even where an earlier Initialize had set
        // isInitialized.
        if (AATime.instance == null)
            return LOG.RaiseError(this, "AATime component not found in scene.");
        isInitialized = true;
        isError = false;
        return true;
    }

    public virtual bool ResetComponent()
    {
        if (isPlaying && !Stop())
            return false;
        ResetTime();
        return true;
    }

    public virtual bool Play()
    {
        if (!isReady)
            return LOG.RaiseError(this, "Not ready to Play().");
        isPlaying = true;
        ResetTime();
        return true;
    }

    public virtual bool Stop()
    {
        isPlaying = false;
        return true;
    }

    /// <summary>
    /// A negative step changes nothing, while a zero step still makes LastTime equal to Time. From
    /// Time 100, a step of 16 gives LastTime 100 and Time 116.
    /// </summary>
    public void TimeUpdate(int DT)
    {
        if (DT < 0)
            return;
        LastTime = Time;
        Time += DT;
        DeltaTime = DT;
    }

    protected void ResetTime() => Time = LastTime = DeltaTime = 0;
}
