/*
 * Answers each request with a fixed reply through Runtime.NextFrame, so callers meet the same
 * delayed callbacks as with a network. Nothing is checked beforehand: a login or query works even
 * before Initialize. Application events only reach the log.
 */
namespace Hexhold.Services;

/// <summary>A social network of one: a local identity with a silhouette, no name of its own and nobody to invite.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    public bool IsInitialized { get; private set; }
    public SocialToken? CurrentToken { get; private set; }
    public string GraphApiVersion => "v1";

    public void Initialize(Action onInitialized) =>
        Runtime.NextFrame(() =>
        {
            // State changes before the callback, so that the callback already sees it; the login
            // does the same with its token.
            IsInitialized = true;
            onInitialized();
        });

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<SocialLoginResult?> onResult) =>
        Runtime.NextFrame(() =>
        {
            // The user id matches the one in the raw result below.
            CurrentToken = new SocialToken(Application.DeviceId, "local");
            onResult(new SocialLoginResult("""{"user_id":"local"}"""));
        });

    /// <summary>
    /// Any path but the picture's gets empty names, and null, the sign of failure, is never given.
    /// </summary>
    public void Query(string path, Action<string?> onAnswer) =>
        Runtime.NextFrame(() =>
            onAnswer(
                path.StartsWith("/me/picture", StringComparison.Ordinal)
                    ? """{"data":{"is_silhouette":true}}"""
                    : """{"first_name":"","last_name":""}"""
            )
        );

    public void DownloadPicture(string url, Action<SocialPicture?> onLoaded) => Runtime.NextFrame(() => onLoaded(null));

    public void AppRequest(string message, string title, Action<bool> onResult) =>
        Runtime.NextFrame(() => onResult(false));

    public void ActivateApp() => LogAppEvent("ActivatedApp");

    public void LogAppEvent(string name) => Log.Info("[LocalSocialNetwork] " + name);
}
