namespace Hexhold.Services;

/// <summary>The platform's own game service, which vouches for its local user.</summary>
public interface IGameService
{
    /// <summary>Null until the local user is authenticated.</summary>
    string? LocalUserId { get; }

    void Initialize(IReadOnlyList<string> scopes);
    void Authenticate(Action<bool> onResult);
    void GetAnotherServerAuthCode(Action<string> onCode);
}
