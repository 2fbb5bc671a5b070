/*
 * Wraps the sign-in of the social network and of the platform's game service behind a pair of
 * callbacks. Init starts both services and runs from LoggingIn's constructor, before a strategy is
 * used. Each sign-in first looks for an existing session and, if there is one, reports success
 * without starting another.
 */
namespace Hexhold.Backend;

/// <summary>Signs the player in to an outside service, ahead of the backend call that presents that identity.</summary>
public static class LoginToSocial
{
    private const string LogPrefix = "[LoginToSocial] ";

    /// <summary>
    /// ServerManager reads this after a failed login, and shows no error popup when Cancelled is
    /// true.
    /// </summary>
    public static SocialLoginResult? lastFacebookLoginResult { get; private set; }

    private static IGameService GameService => GameStart.Services.GameService;

    public static void Init()
    {
        FacebookAgent.InitFacebook();
        GameService.Initialize(["profile"]);
    }

    public static void Facebook(Action onConnected, Action onError)
    {
        Log.Info(LogPrefix + "Logging in to Facebook");
        // Cleared first, so that an earlier cancellation is not taken for the outcome of this
        // attempt.
        lastFacebookLoginResult = null;
        var network = GameStart.Services.Social;
        if (network.CurrentToken != null)
        {
            Log.Info(LogPrefix + "Already authenticated in Facebook");
            onConnected();
            return;
        }
        network.LogInWithReadPermissions(
            ["public_profile", "user_friends"],
            result =>
            {
                lastFacebookLoginResult = result;
                // Success needs a result that is not cancelled and has a non-empty RawResult; a
                // null result or null text fails the pattern too.
                if (result is not { Cancelled: false, RawResult.Length: > 0 })
                {
                    onError();
                    return;
                }
                Log.Info(LogPrefix + "Facebook logged in successfully.");
                onConnected();
            }
        );
    }

    /// <summary>Hands over a server auth code, which must never reach the log.</summary>
    public static void GoogleAccount(Action<string> onConnected, Action onError) =>
        Authenticate("Google Play Games", () => GameService.GetAnotherServerAuthCode(onConnected), onError);

    public static void GameCenter(Action onConnected, Action onError) =>
        Authenticate("Game Center", onConnected, onError);

    /// <summary>
    /// For Google, onConnected is what asks for the auth code, so a code is requested on both paths
    /// to success.
    /// </summary>
    private static void Authenticate(string service, Action onConnected, Action onError)
    {
        Log.Info($"{LogPrefix}Logging in to {service}");
        if (GameService.LocalUserId != null)
        {
            Log.Info($"{LogPrefix}Already authenticated in {service}");
            onConnected();
            return;
        }
        GameService.Authenticate(isAuthenticated =>
        {
            if (!isAuthenticated)
            {
                Log.Error($"{LogPrefix}{service} logging failed");
                onError();
                return;
            }
            Log.Info($"{LogPrefix}{service} logging successful");
            onConnected();
        });
    }
}
