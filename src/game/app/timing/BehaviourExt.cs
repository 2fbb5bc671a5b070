namespace Hexhold.App;

/// <summary>Delayed calls that end with their component.</summary>
public static class BehaviourExt
{
    /// <summary>Calls the action after a delay of game time.</summary>
    public static Routine RunDelayed(this Component mb, float delay, Action? a) =>
        mb.StartRoutine(DelayedRoutine(delay, a));

    /// <summary>Calls the action after a delay. Unlike a routine, the wait goes on while the owner is switched off.</summary>
    public static IDisposable After(
        this Entity owner,
        float seconds,
        Action action,
        TimeBase timeBase = TimeBase.Scaled
    ) => Streams.Timer(seconds, timeBase).Subscribe(_ => action()).AddTo(owner);

    private static IEnumerator DelayedRoutine(float delay, Action? action)
    {
        yield return Wait.Seconds(delay);
        action?.Invoke();
    }
}
