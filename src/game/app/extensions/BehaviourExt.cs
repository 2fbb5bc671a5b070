namespace Hexhold.App;

/// <summary>Delayed calls that end with their component.</summary>
public static class BehaviourExt
{
    /// <summary>Calls the action after a delay of game time.</summary>
    public static Routine RunDelayed(this Component mb, float delay, Action? a) =>
        mb.StartRoutine(DelayedRoutine(delay, a));

    private static IEnumerator DelayedRoutine(float delay, Action? action)
    {
        yield return Wait.Seconds(delay);
        action?.Invoke();
    }
}
