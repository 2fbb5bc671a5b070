namespace Hexhold.Services;

/// <summary>A social network: sign-in, the user's name and picture, invitations and application events.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    /// <summary>Null while nobody is signed in.</summary>
    SocialToken? CurrentToken { get; }

    string GraphApiVersion { get; }

    void Initialize(Action onInitialized);
    void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<SocialLoginResult?> onResult);

    /// <summary>Asks the social graph; the answer is JSON, or null on failure.</summary>
    void Query(string path, Action<string?> onAnswer);

    /// <summary>Fetches and decodes a picture; null on failure.</summary>
    void DownloadPicture(string url, Action<SocialPicture?> onLoaded);

    /// <summary>Lets the user invite friends, and tells whether anybody was invited.</summary>
    void AppRequest(string message, string title, Action<bool> onResult);

    void ActivateApp();
    void LogAppEvent(string name);
}
