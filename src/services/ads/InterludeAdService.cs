namespace Hexhold.Services;

/// <summary>Stands in for advertisements with an interlude that the game itself shows.</summary>
public sealed class InterludeAdService : IAdService
{
    private readonly List<IAdListener> _listeners = [];
    private bool _isInitialized;
    private bool _isShowing;

    /// <summary>Plays the interlude and reports how it ended.</summary>
    public Action<Action<ShowResult>>? Play { get; set; }

    public void Initialize(string gameId, bool isTestMode) => _isInitialized = true;

    public bool IsReady(string placementId) => _isInitialized;

    public void Show(string placementId)
    {
        if (_isShowing)
            return;
        _isShowing = true;
        Runtime.NextFrame(() =>
        {
            Notify(listener => listener.OnAdStarted(placementId));
            if (Play is null)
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
