using System.Globalization;

namespace Hexhold.WorldMap;

/// <summary>
/// Replays the time that passed while the game was closed or paused. Each frame takes one step, within which every
/// building stops at each of its timers, so that it does what it would have done.
/// </summary>
public sealed class TimeMachine : Component
{
    private const string ServerTimeKey = "server_time";
    private const string WorldTimeKey = "world_time_game";
    private const double ShortestStep = 0.01;

    /// <summary>A store takes hundreds of cycles to fill, too many for a frame each.</summary>
    private const double ShortestStepOverCycles = 30;

    /// <summary>A replay is running, and keeps the loading screen up.</summary>
    public static bool IsActive;
    public static bool IsPause;

    private static double _timeGameDeltaBegin;

    // The seconds still to replay.
    private static double _timeGameDelta;

    // The world time by which every caravan had set out; null once the replay has passed it.
    private static double? _lastDeparture;

    private static double LatestHexTime =>
        WorldStatic.GetHexes(MapLayers.World).Select(hex => hex.data.time).DefaultIfEmpty().Max();

    /// <summary>Stores the server time up to which the world has lived, and returns the present.</summary>
    public static DateTime SaveRealServerTime()
    {
        var now = ServerTime.now;
        Log.Info($"=== [ServerTime] RealServerTime {now}\n");

        // A save in the middle of a replay must leave the rest of it for the next start.
        StoreServerTime(IsActive ? now.AddSeconds(-Math.Max(0, _timeGameDelta)) : now);
        return now;
    }

    internal static void StoreServerTime(DateTime time) =>
        Prefs.SetString(ServerTimeKey, DateTime.SpecifyKind(time, DateTimeKind.Utc).ToString("O"));

    /// <summary>Null on a first run, and when the stored text is unreadable.</summary>
    internal static DateTime? LoadServerTime() =>
        DateTime.TryParse(
            Prefs.GetString(ServerTimeKey),
            CultureInfo.InvariantCulture,
            DateTimeStyles.RoundtripKind,
            out var stored
        )
            ? stored
            : null;

    public static void SaveCurrentTime()
    {
        SaveRealServerTime();
        SaveWorldTime();
        Prefs.Save();
    }

    public static void UpdateAllMaps()
    {
        for (var layer = 0; layer < WorldStatic.GetCountMaps(); layer++)
            WorldStatic.GetHexMap(layer)?.UpdateAllHex(World.timeGame);
    }

    public void Begin()
    {
        SceneLoader.ShowSplachScreen();
        World.timeGame = LoadWorldTime();
        if (LoadServerTime() is not { } savedAt)
        {
            SaveRealServerTime();
            WorldEvents.TimeMachineEnd.Send();
            return;
        }
        Log.Info($"=== [ServerTime] SavedServerTime {savedAt}\n");
        _timeGameDelta = _timeGameDeltaBegin = (ServerTime.now - savedAt).TotalSeconds;
        Log.Info($"=== [ServerTime] DeltaTime {_timeGameDelta}\n");

        // A killed game had lived on after it last saved its clock, but a caravan saves the hex from which it sets out.
        _lastDeparture = LatestHexTime;
        IsActive = true;
        SaveRealServerTime();
    }

    protected override void OnApplicationPause(bool paused)
    {
        // A window can come back without taking the keyboard.
        if (IsPause && !paused && !Application.IsFocused)
            Begin();
        IsPause = paused;

        // A world that is only passing through to a restarted battle has not caught up, and must not claim to have.
        if (IsActive || WorldStatic.instance is { isInitialized: true })
            SaveCurrentTime();
    }

    protected override void OnApplicationFocus(bool focused)
    {
        if (IsPause)
            Begin();
    }

    protected override void OnDestroy() => IsActive = false;

    protected override void LateUpdate()
    {
        if (!IsActive)
            return;
        if (_timeGameDelta <= 0)
        {
            End();
            return;
        }
        SceneLoader.SetProgressSplachScreen((float)(1 - _timeGameDelta / _timeGameDeltaBegin));
        if (World.timeGame >= _lastDeparture)
        {
            _lastDeparture = null;
            SquadManager.BringCaravansIn(_timeGameDelta);
        }

        // Ticks without time: the first begins or ends a construction that is due, and the second starts production.
        UpdateAllMaps();
        UpdateAllMaps();
        var step = Math.Min(NextStep(), _timeGameDelta);
        _timeGameDelta -= step;
        World.timeGame += step;
        for (var layer = 0; layer < WorldStatic.GetCountMaps(); layer++)
            foreach (var hex in WorldStatic.GetHexes(layer))
                RunCyclesBefore(hex, World.timeGame);
        UpdateAllMaps();
        Application.Hurry();
    }

    private static void End()
    {
        IsActive = false;
        SaveWorldTime();
        for (var layer = 0; layer < WorldStatic.GetCountMaps(); layer++)
            foreach (var hex in WorldStatic.GetHexes(layer).FindAll(static hex => hex.buildMap?.recipe is not null))
                hex.ShowProducts();
        WorldEvents.TimeMachineEnd.Send();
        SceneLoader.HideSplachScreen();
    }

    // A step never passes the last departure, nor the end of a construction, which may change what other buildings make.
    private static double NextStep()
    {
        var step = _lastDeparture - World.timeGame ?? double.MaxValue;
        for (var layer = 0; layer < WorldStatic.GetCountMaps(); layer++)
        {
            foreach (var hex in WorldStatic.GetHexes(layer))
            {
                if (hex.SecondsToNextEvent is not { } seconds)
                    continue;
                var shortest = hex.buildStatus == BuildStatus.Building ? ShortestStep : ShortestStepOverCycles;
                step = Math.Min(step, Math.Max(seconds + hex.data.time - World.timeGame, shortest));
            }
        }
        return step;
    }

    private static void RunCyclesBefore(Hex hex, double time)
    {
        while (hex is { buildStatus: BuildStatus.Produce, isActive: true, SecondsToNextEvent: { } seconds })
        {
            var cycleEnd = hex.data.time + Math.Max(seconds, ShortestStep);
            if (cycleEnd >= time)
                return;
            hex.UpdateTime(cycleEnd);
        }
    }

    // Kept as text, since the preferences have no 64-bit numbers.
    private static void SaveWorldTime() =>
        Prefs.SetString(WorldTimeKey, World.timeGame.ToString("R", CultureInfo.InvariantCulture));

    // When the stored time is lost, the hexes still know how far the world had come.
    private static double LoadWorldTime() =>
        double.TryParse(Prefs.GetString(WorldTimeKey, ""), CultureInfo.InvariantCulture, out var stored)
        && double.IsFinite(stored)
            ? stored
            : LatestHexTime;
}
