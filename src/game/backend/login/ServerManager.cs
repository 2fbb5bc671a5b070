namespace Hexhold.Backend;

/// <summary>Logs the player in, retrying until it works, fetches their progress and starts what needs the backend.</summary>
public sealed class ServerManager(
    UserDataService userData,
    LoginStorage loginStorage,
    RatingFightsManager ratingFightsManager,
    AppActivityWatcher appActivityWatcher
)
{
    private const float RECONNECT_DELAY = 5;

    private readonly LoggingIn _loggingIn = new(loginStorage);
    private IDisposable? _retry;
    private Lazy<LeaderboardsManager>? _leaderboards;

    /// <summary>What the first login is to lead to, kept through reconnects until one succeeds.</summary>
    private Action? _pendingStart;

    public ProfileController ProfileController { get; } = new();

    /// <summary>Null before the first login. Its cache is opened only when a campaign first asks for it.</summary>
    public LeaderboardsManager? LeaderboardsManager => _leaderboards?.Value;

    /// <summary>While this is set, progress is not saved: the login may yet replace it.</summary>
    public bool isPerformingLogin { get; private set; }

    /// <summary>Logs in as the last time, again and again if need be. Without a callback, success loads the world.</summary>
    public void LoginLast(Action? onSuccess = null)
    {
        _pendingStart = onSuccess ?? _pendingStart;
        _retry?.Dispose();
        isPerformingLogin = true;
        _loggingIn.LoginLast(
            type =>
            {
                PopupManager.ClosePopups<PopupNoInternet>();
                DownloadProgressAndInitSubsystems(type, null, FinishLastLogin, () => RetryLater(type));
            },
            RetryLater
        );
    }

    public void LoginNative(Action? onSuccess, Action? onError) =>
        LoginFromScreen(LoginType.Native, _loggingIn.LoginNative, onSuccess, onError);

    public void LoginFacebook(Action? onSuccess, Action? onError) =>
        LoginFromScreen(LoginType.Facebook, _loggingIn.LoginFacebook, onSuccess, onError);

    /// <summary>Sends an invitation, after a social login if there is none; the callback learns whether it went out.</summary>
    public void InviteFriends(Action<bool> onInvited)
    {
        var network = GameStart.Services.Social;
        if (!network.IsInitialized)
            return;
        if (PlayFabWrapper.EstablishedLoginType.Value == LoginType.Facebook && network.CurrentToken != null)
            MakeInviteRequest();
        else
            LoginFacebook(MakeInviteRequest, null);

        void MakeInviteRequest() =>
            network.AppRequest(Texts.Get("Facebook.InvitationText"), AppSettings.Current.productName, onInvited);
    }

    /// <summary>Forgets the login and starts it over.</summary>
    public void Reconnect()
    {
        PopupManager.CloseAll();
        PlayFabWrapper.ClearLoggedInState();
        SceneLoader.ShowSplachScreen();
        LoginLast();
    }

    private static void LoadWorld() => SceneLoader.LoadWorldScene(true, null);

    private void FinishLastLogin()
    {
        isPerformingLogin = false;
        var start = _pendingStart ?? LoadWorld;
        _pendingStart = null;
        start();
    }

    private void RetryLater(LoginType type)
    {
        isPerformingLogin = false;
        PopupManager
            .ShowPopup<PopupNoInternet>()
            .OverrideTextForLogin(type)
            .OverrideText(null, null, Texts.Get("Button.Retry"));
        _retry = Streams.Timer(RECONNECT_DELAY, TimeBase.Real).Subscribe(_ => LoginLast());
    }

    private void LoginFromScreen(LoginType type, Action<Action, Action> login, Action? onSuccess, Action? onError)
    {
        isPerformingLogin = true;
        var previousPlayFabId = PlayFabWrapper.PlayFabId;
        var waiting = PopupManager.ShowPopup<PopupWait>();
        login(
            () => DownloadProgressAndInitSubsystems(type, previousPlayFabId, Succeed, () => Fail(explain: false)),
            () =>
                Fail(
                    explain: !(
                        type == LoginType.Facebook && LoginToSocial.lastFacebookLoginResult is { Cancelled: true }
                    )
                )
        );

        void StopWaiting()
        {
            isPerformingLogin = false;
            waiting.OrNull()?.Close();
        }

        void Succeed()
        {
            StopWaiting();

            // The player stays where he is. The world's screens are built anew on what the login brought; the campaign is
            // this device's own.
            if (SceneLoader.currentSceneType == SceneType.Town)
                SceneLoader.LoadTownScene();
            else if (SceneLoader.currentSceneType == SceneType.World)
                LoadWorld();
            onSuccess?.Invoke();
        }

        void Fail(bool explain)
        {
            StopWaiting();
            if (explain)
                PopupManager.ShowPopup<PopupNoInternet>().OverrideTextForLogin(type);
            onError?.Invoke();
        }
    }

    private void DownloadProgressAndInitSubsystems(
        LoginType loginType,
        string? previousPlayFabId,
        Action onSuccess,
        Action onError
    )
    {
        appActivityWatcher.SetNetworkIsConnected();
        userData.LoadFromServer(result =>
        {
            if (result.isError)
            {
                onError();
                return;
            }
            InitAfterProgressLoaded(loginType, previousPlayFabId, result);
            onSuccess();
        });
    }

    private void InitAfterProgressLoaded(LoginType loginType, string? previousPlayFabId, ProgressLoadResult result)
    {
        PlayFabFriendsCache.GetFriends();

        // In this mode, a failure is not kept for the next time.
        _leaderboards = new(
            () => new(userData.Model, ProfileController.Model, new LeaderboardsCacheManager(userData.Sizes)),
            LazyThreadSafetyMode.PublicationOnly
        );
        DataManager.PlayFabConnected();
        ratingFightsManager.OnPlayFabConnected(previousPlayFabId, result);
        CoreManager.Instance.DailyTasksManager.OnPlayFabConnected(result);

        if (loginType == LoginType.Facebook)
        {
            ProfileController.UpdateProfileFromFacebook(
                (name, picture) =>
                {
                    ProfileController.OnPlayFabConnected(result);
                    PopupManager.instance.ShowFacebook(popup => popup.Init(name, picture));
                }
            );
        }
        else
            ProfileController.OnPlayFabConnected(result);

        if (!result.isServerProgressUsed)
            return;
        Tutor.Deactivate();
        TutorProgressStorage.MarkTutorialAsCompleted();
        CoreManager.Instance.UnlockableFeaturesManager.OnServerProgressLoaded();
    }
}
