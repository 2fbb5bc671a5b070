using System.Globalization;

namespace Hexhold.Services;

/// <summary>
/// Stands in for advertisements with an interlude that the game itself shows. A placement rests
/// after a video that was watched to its end, also across a restart.
/// </summary>
public sealed class InterludeAdService : IAdService
{
    private const string WatchedKeyPrefix = "ad_watched_";

    private readonly List<IAdListener> _listeners = [];
    private bool _isInitialized;
    private bool _isShowing;

    /// <summary>Plays the interlude and reports how it ended.</summary>
    public Action<Action<ShowResult>>? Play { get; set; }

    /// <summary>By placement, how long it rests.</summary>
    public Func<string, TimeSpan> Rest { get; set; } = _ => TimeSpan.Zero;

    public void Initialize(string gameId, bool isTestMode) => _isInitialized = true;

    public bool IsReady(string placementId) => _isInitialized && GetRestLeft(placementId) == TimeSpan.Zero;

    public TimeSpan GetRestLeft(string placementId)
    {
        var stored = Prefs.GetString(WatchedKeyPrefix + placementId);
        if (!DateTime.TryParse(stored, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var watched))
            return TimeSpan.Zero;

        // The distance either way, so that a clock that was put right does not lock the placement for days.
        var left = Rest(placementId) - (Clock.UtcNow - watched).Duration();
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public void Show(string placementId)
    {
        if (_isShowing)
            return;
        _isShowing = true;
        Runtime.NextFrame(() =>
        {
            Notify(listener => listener.OnAdStarted(placementId));
            if (Play is null || GetRestLeft(placementId) > TimeSpan.Zero)
                Finish(placementId, ShowResult.Failed);
            else
                Play(result => Finish(placementId, result));
        });
    }

    public void AddListener(IAdListener listener) => _listeners.Add(listener);

    public void RemoveListener(IAdListener listener) => _listeners.Remove(listener);

    private void Finish(string placementId, ShowResult result)
    {
        _isShowing = false;
        if (result == ShowResult.Finished)
        {
            Prefs.SetString(WatchedKeyPrefix + placementId, Clock.UtcNow.ToString("O"));
            Prefs.Save();
        }
        Notify(listener => listener.OnAdFinished(placementId, result));
    }

    /// <summary>Listeners unregister while they are told, so the walk is over a copy.</summary>
    private void Notify(Action<IAdListener> tell)
    {
        foreach (var listener in _listeners.ToArray())
            if (_listeners.Contains(listener))
                tell(listener);
    }
}
