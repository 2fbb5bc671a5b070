namespace Hexhold.App;

/// <summary>Announces when the application is suspended or resumed, and when the network is lost or back.</summary>
public sealed class AppActivityWatcher : Component
{
    private const float NETWORK_FATAL_TIMEOUT_SECONDS = 3;

    private readonly Signal<AppState> _appStateChanged = new();
    private readonly Signal<NetworkState> _networkStateChanged = new();
    private readonly Signal _networkFatalError = new();
    private DateTime appStateTimestamp;
    private DateTime networkStateTimestamp;
    private Action<bool>? onNetworkCheckCompleted;

    /// <summary>Stands for the check under way, so that the answer to an abandoned one can be told from it.</summary>
    private object? asyncNetworkCheck;

    /// <summary>Null until first known.</summary>
    public bool? appIsAlive { get; private set; }

    /// <summary>Null until first known.</summary>
    public bool? networkIsConnected { get; private set; }

    public float networkFatalTimeoutSeconds { get; set; } = NETWORK_FATAL_TIMEOUT_SECONDS;
    public Observable<AppState> appStateChanged => _appStateChanged;
    public Observable<NetworkState> networkStateChanged => _networkStateChanged;

    /// <summary>Fires every frame once the network has been lost for longer than the time-out.</summary>
    public Observable<Nothing> networkFatalError => _networkFatalError;

    /// <summary>Asks the backend whether it can be reached. Callers during one check share its result.</summary>
    public void ForceNetworkCheck(Action<bool>? onCompleted)
    {
        onNetworkCheckCompleted += onCompleted;
        if (asyncNetworkCheck != null)
            return;
        Note("ForceNetworkCheck started...");
        var check = asyncNetworkCheck = new object();
        PlayFabWrapper.CheckReachable(isConnected =>
        {
            if (asyncNetworkCheck != check)
                return;
            Note("ForceNetworkCheck isConnected=" + isConnected);
            FinalizeNetworkCheck(isConnected);
        });
    }

    public void SetNetworkIsConnected() => ChangeNetworkState(true);

    protected override void OnStart()
    {
        ChangeAppState("started", true);
        QorinTools
            .Network.Instance.NetworkStateChangedStream.Listen(change =>
                HandleNetworkStateChangedEvent(change.IsConnected)
            )
            .AddTo(this);
    }

    protected override void Update()
    {
        if (asyncNetworkCheck is null)
            CheckNetworkFatalError();
    }

    protected override void OnApplicationPause(bool isPaused) =>
        ChangeAppState(isPaused ? "suspended" : "resumed", !isPaused);

    protected override void OnApplicationQuit() => ChangeAppState("quit", false);

    private static void Note(string message) => Log.Info($"[{nameof(AppActivityWatcher)}] {message}");

    /// <summary>0 for a timestamp that was never set.</summary>
    private static float GetPassedSecondsAndSetTimestamp(ref DateTime timestamp)
    {
        var seconds = timestamp == default ? 0 : (float)(Clock.UtcNow - timestamp).TotalSeconds;
        timestamp = Clock.UtcNow;
        return seconds;
    }

    private void ChangeAppState(string desc, bool isAlive)
    {
        if (appIsAlive == isAlive)
            return;
        var seconds = GetPassedSecondsAndSetTimestamp(ref appStateTimestamp);
        appIsAlive = isAlive;
        Note($"Application {desc}, isAliveNow={isAlive}, prevStateSeconds={seconds}");
        _appStateChanged.OnNext(new AppState(isAlive, seconds));
    }

    private void ChangeNetworkState(bool isConnected)
    {
        if (networkIsConnected == isConnected)
            return;
        var seconds = GetPassedSecondsAndSetTimestamp(ref networkStateTimestamp);
        networkIsConnected = isConnected;
        Note($"Network {(isConnected ? "connected" : "lost")}, prevStateSeconds={seconds}");
        _networkStateChanged.OnNext(new NetworkState(isConnected, seconds));
    }

    /// <summary>The platform is believed when it reports a connection; a reported loss is checked first.</summary>
    private void HandleNetworkStateChangedEvent(bool isConnected)
    {
        Note("Network event received, isConnected=" + isConnected);
        if (!isConnected && networkIsConnected == true)
            ForceNetworkCheck(null);
        else
            FinalizeNetworkCheck(isConnected);
    }

    private void FinalizeNetworkCheck(bool isConnected)
    {
        ChangeNetworkState(isConnected);
        var waiting = onNetworkCheckCompleted;
        (asyncNetworkCheck, onNetworkCheckCompleted) = (null, null);
        waiting?.Invoke(isConnected);
    }

    private void CheckNetworkFatalError()
    {
        if (networkIsConnected == false && Clock.UtcNow >= networkStateTimestamp.AddSeconds(networkFatalTimeoutSeconds))
            _networkFatalError.OnNext();
    }

    public readonly record struct AppState(bool isAliveNow, float prevStateSeconds);

    public readonly record struct NetworkState(bool isConnectedNow, float prevStateSeconds);
}
