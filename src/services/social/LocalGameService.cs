/*
 * Hands its answers to callbacks through Runtime.NextFrame, and signs in only if Initialize has
 * run by then; otherwise the id stays null and the auth code is empty.
 */
namespace Hexhold.Services;

/// <summary>A game service whose only user is whoever owns the data directory.</summary>
public sealed class LocalGameService : IGameService
{
    private bool _isInitialized;

    public string? LocalUserId { get; private set; }

    public void Initialize(IReadOnlyList<string> scopes) => _isInitialized = true;

    public void Authenticate(Action<bool> onResult) =>
        Runtime.NextFrame(() =>
        {
            // Set before the callback, which may read it.
            LocalUserId = _isInitialized ? Application.DeviceId : null;
            onResult(_isInitialized);
        });

    public void GetAnotherServerAuthCode(Action<string> onCode) => Runtime.NextFrame(() => onCode(LocalUserId ?? ""));
}
