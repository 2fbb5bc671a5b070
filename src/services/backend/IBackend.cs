namespace Hexhold.Services;

/// <summary>The service that keeps accounts, user data and statistics, and runs the server functions.</summary>
public interface IBackend : IDisposable
{
    bool IsClientLoggedIn { get; }

    void ForgetAllCredentials();

    /// <summary>Sends a request. Exactly one of the callbacks runs, on a later frame.</summary>
    void Send<TResult>(IRequest<TResult> request, Action<TResult> onResult, Action<BackendError> onError);
}
