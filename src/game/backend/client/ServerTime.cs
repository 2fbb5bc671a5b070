namespace Hexhold.Backend;

/// <summary>The backend's clock: set at every login, and running in real time between.</summary>
public static class ServerTime
{
    private static DateTime _lastServerTime;
    private static float _lastRealTime;

    public static bool isSet { get; private set; }

    public static DateTime now =>
        isSet
            ? _lastServerTime.AddSeconds(Time.Real - _lastRealTime)
            : throw new InvalidOperationException("The server time is not known before the first login");

    public static void Set(DateTime serverTimeNow)
    {
        _lastServerTime = serverTimeNow;
        _lastRealTime = Time.Real;
        isSet = true;
    }
}
