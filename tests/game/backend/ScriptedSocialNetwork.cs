/*
 * Replaces the real social network in the tests: callbacks run inside the call that takes them, so
 * no frame has to pass. As it starts out, a sign-in succeeds and the user is Ada Stone with a
 * picture of size 1 by 2. Tests change the properties to imitate failures, and read Events to see
 * what was logged.
 */
namespace Hexhold.Tests.Backend;

/// <summary>A social network that answers at once with whatever a test has set.</summary>
public sealed class ScriptedSocialNetwork : ISocialNetwork
{
    public bool IsInitialized => true;
    public string GraphApiVersion => "v1";
    public SocialToken? CurrentToken { get; set; }
    public bool Cancels { get; set; }
    public string? NameAnswer { get; set; } = """{"first_name":"Ada","last_name":"Stone"}""";
    public string? PictureAnswer { get; set; } = """{"data":{"is_silhouette":false,"url":"local://ada"}}""";
    public SocialPicture? Picture { get; set; } = new(1, 2, new byte[8]);
    public List<string> Events { get; } = [];

    public void Initialize(Action onInitialized) => onInitialized();

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<SocialLoginResult?> onResult)
    {
        // A cancelled sign-in also clears a token from before, and still reports a result, not
        // null.
        CurrentToken = Cancels ? null : new SocialToken("secret-token", "ada");
        onResult(new SocialLoginResult("{}", Cancels));
    }

    /// <summary>
    /// Paths without "picture" get the name answer; null stands for a failed query.
    /// </summary>
    public void Query(string path, Action<string?> onAnswer) =>
        onAnswer(path.Contains("picture") ? PictureAnswer : NameAnswer);

    /// <summary>
    /// The address is ignored, so Picture alone decides, with null as a failed download.
    /// </summary>
    public void DownloadPicture(string url, Action<SocialPicture?> onLoaded) => onLoaded(Picture);

    public void AppRequest(string message, string title, Action<bool> onResult) => onResult(true);

    public void ActivateApp() { }

    public void LogAppEvent(string name) => Events.Add(name);
}
