/*
 * Starts the social network's client once per network object and reports app events to it. Actions
 * that need a ready client wait in _afterInitAction, and RunWaitingActions empties that queue once
 * the client is initialized. As an ad listener, the instance also reports videos watched to the
 * end.
 */
namespace Hexhold.Backend;

/// <summary>Starts the social network's client, and tells it of activations and watched videos.</summary>
public sealed class FacebookAgent : IAdListener
{
    private const string KEY_FirstAdView = "fb_qardjhgsjsfyujsxfnxcvnfyj";
    private const string LogPrefix = "[FacebookAgent] ";

    private static FacebookAgent? _instance;
    private static Action? _afterInitAction;
    /// <summary>
    /// Starts at -1, which no frame number equals, so the first activation is reported.
    /// </summary>
    private static int _activatedAppFrame = -1;

    private readonly ISocialNetwork _network = SocialNetwork;

    private static ISocialNetwork SocialNetwork => GameStart.Services.Social;

    public static void InitFacebook()
    {
        // A repeated call for the same network would add a second listener and count each video
        // twice.
        if (_instance?._network == SocialNetwork)
            return;
        _instance = new FacebookAgent();
        GameStart.Services.Ads.AddListener(_instance);
        // Activations before the client is ready are dropped by OnAppActivated, so one is queued
        // here to be reported after the start.
        _afterInitAction += OnAppActivated;
        if (SocialNetwork.IsInitialized)
            OnReady("Already initialized");
        else
            SocialNetwork.Initialize(() => OnReady("Initialized"));
    }

    /// <summary>Runs an action as soon as the client is ready, which may be now.</summary>
    public static void InvokeAfterInit(Action? action)
    {
        // Queued even when the client is ready, so that actions already waiting run before this
        // one.
        _afterInitAction += action;
        if (SocialNetwork.IsInitialized)
            RunWaitingActions();
    }

    /// <summary>Reports that the game came to the foreground, at most once a frame.</summary>
    public static void OnAppActivated()
    {
        if (!SocialNetwork.IsInitialized || _activatedAppFrame == Time.Frame)
            return;
        SocialNetwork.ActivateApp();
        _activatedAppFrame = Time.Frame;
        Log.Info(LogPrefix + "SendEvent_ActivatedApp");
    }

    public void OnAdFinished(string placementId, ShowResult result)
    {
        if (result != ShowResult.Finished || !_network.IsInitialized)
            return;
        // The first finished video sends both FirstAdView and ViewedContent, and later ones send
        // ViewedContent alone. The flag is saved at once so that it holds after a restart.
        if (Prefs.GetInt(KEY_FirstAdView) == 0)
        {
            Report("FirstAdView");
            Prefs.SetInt(KEY_FirstAdView, 1);
            Prefs.Save();
        }
        Report("ViewedContent");
    }

    private static void OnReady(string how)
    {
        Log.Info(LogPrefix + how);
        RunWaitingActions();
    }

    private static void RunWaitingActions()
    {
        if (_afterInitAction is not { } waiting)
            return;
        // Emptied before the call, so an action queued by a waiting one is kept, and the running
        // ones are not run again.
        _afterInitAction = null;
        Log.Info(LogPrefix + "Executing AfterInitAction");
        waiting();
    }

    private void Report(string appEvent)
    {
        _network.LogAppEvent(appEvent);
        Log.Info(LogPrefix + "SendEvent_" + appEvent);
    }
}
