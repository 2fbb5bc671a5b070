namespace Hexhold.App;

/// <summary>Stops game time for as long as anyone holds it, whichever of them lets go first.</summary>
public static class GamePause
{
    private static readonly HashSet<object> Holders = [];

    /// <summary>The time scale that comes back when the last holder lets go.</summary>
    public static float ScaleBefore { get; private set; } = 1f;

    public static void Hold(object holder)
    {
        if (Holders.Count == 0)
            ScaleBefore = Time.Scale;
        Holders.Add(holder);
        Time.Scale = 0f;
    }

    public static void Release(object holder)
    {
        if (Holders.Remove(holder) && Holders.Count == 0)
            Time.Scale = ScaleBefore;
    }
}
