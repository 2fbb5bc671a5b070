namespace Hexhold.Journeys;

/// <summary>Stands before a real backend, and can cut it off or answer in its place.</summary>
public sealed class ScriptedBackend : IBackend
{
    private readonly IBackend _real;

    /// <summary>Takes the place of the services' backend.</summary>
    public ScriptedBackend(ExternalServices services)
    {
        _real = services.Backend;
        services.Backend = this;
    }

    public static BackendError NoConnection { get; } = new(BackendErrorCode.ConnectionError, "No connection");

    /// <summary>As an answer, leaves the request without any.</summary>
    public static object Silence { get; } = new();

    /// <summary>Gives a result or an error for a request, or null to let it through.</summary>
    public Func<object, object?>? Answer { get; set; }

    public List<object> Requests { get; } = [];
    public bool IsClientLoggedIn => _real.IsClientLoggedIn;

    public void AnswerFunction(string name, string? json, ScriptError? error = null) =>
        Answer = request =>
            request is ExecuteCloudScriptRequest call && call.FunctionName == name
                ? new ExecuteCloudScriptResult(json, error)
                : null;

    public void Refuse<TRequest>() => Answer = request => request is TRequest ? NoConnection : null;

    public void ForgetAllCredentials() => _real.ForgetAllCredentials();

    public void Send<TResult>(IRequest<TResult> request, Action<TResult> onResult, Action<BackendError> onError)
    {
        Requests.Add(request);
        switch (Answer?.Invoke(request))
        {
            case var answer when answer == Silence:
                break;
            case BackendError error:
                Runtime.NextFrame(() => onError(error));
                break;
            case TResult result:
                Runtime.NextFrame(() => onResult(result));
                break;
            default:
                _real.Send(request, onResult, onError);
                break;
        }
    }

    public void Dispose() => _real.Dispose();
}
