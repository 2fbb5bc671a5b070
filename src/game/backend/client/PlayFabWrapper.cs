/*
 * Keeps the login state and carries requests to the backend. Init has to come first, since logins
 * send the title id it stores. Ordinary requests go through Send, which routes failures to
 * HandleError. A server function takes a longer way: RunCloudScript checks for a session,
 * ExecuteCloudScript sends, VerifyExecResult looks for an error inside the answer, and ReadAnswer
 * turns the JSON into a typed value.
 */
using System.Text.Json;

namespace Hexhold.Backend;

/// <summary>The one facade through which the game talks to the backend. This file holds its state and error handling.</summary>
public static partial class PlayFabWrapper
{
    public const string STATISTICS_RATING_FIGHTS = "RatingFights";
    public const string STATISTICS_PROFILE_AVATAR = "ProfileAvatar";
    public const string STATISTICS_PROFILE_FRAME = "ProfileFrame";

    private const string LogPrefix = "[PlayFabWrapper] ";

    /// <summary>
    /// Init puts a new object here, so subscribe after Init; a subscription to the former object
    /// does not carry over.
    /// </summary>
    private static ObservableValue<LoginType> _establishedLoginType = new();
    /// <summary>
    /// The type of the login or link under way, Nothing when there is none. Each way out of a login
    /// must reset it, or IsPerformingLoginOrLink stays true.
    /// </summary>
    private static LoginType _pendingLoginType;
    private static string _titleId = "";

    public static bool IsNewAccount { get; private set; }

    /// <summary>The backend's id of the player; null until a login has passed the entry check.</summary>
    public static string? PlayFabId { get; private set; }

    public static string? DisplayName { get; private set; }
    public static DateTime ServerDateTime { get; private set; }
    public static ReadOnlyValue<LoginType> EstablishedLoginType => _establishedLoginType;
    public static bool IsPerformingLoginOrLink => _pendingLoginType != LoginType.Nothing;

    /// <summary>Whether the backend's client holds a session, whatever the entry check said.</summary>
    public static bool IsLoggedIn => Client.IsClientLoggedIn;

    private static IBackend Client => GameStart.Services.Backend;

    /// <summary>Starts logged out, for a title.</summary>
    public static void Init(string titleId)
    {
        _titleId = titleId;
        _establishedLoginType = new();
        DisplayName = null;
        ClearLoggedInState();
    }

    /// <summary>
    /// DisplayName, IsNewAccount and ServerDateTime keep their values here; Init clears the name
    /// itself.
    /// </summary>
    public static void ClearLoggedInState()
    {
        Client.ForgetAllCredentials();
        _establishedLoginType.Value = LoginType.Nothing;
        _pendingLoginType = LoginType.Nothing;
        PlayFabId = null;
    }

    /// <summary>Tells whether the backend answers at all; a refusal is an answer too.</summary>
    public static void CheckReachable(Action<bool> onResult) =>
        Client.Send(
            new PingRequest(),
            _ => onResult(true),
            error => onResult(error.Error != BackendErrorCode.ConnectionError)
        );

    /// <summary>Runs a server function and hands over what it returned, as JSON; null for nothing.</summary>
    public static void RunCloudScript(string name, object? parameters, Action<string?> onSucceeded, Action? onError)
    {
        // VerifyLoggedIn has already called onError on failure, so calling it again here would
        // report twice.
        if (!VerifyLoggedIn(onError))
            return;
        ExecuteCloudScript(
            name,
            parameters,
            result =>
            {
                // A request can succeed although the function on the server failed. Such an answer
                // carries an error, and it takes the onError path.
                if (VerifyExecResult(result, onError))
                    onSucceeded(result.FunctionResult);
            },
            onError
        );
    }

    /// <summary>
    /// Null means that the function ran without an error, which VerifyExecResult relies on. Error
    /// "E", stack "S" and logs "a" and "b" give the lines E, StackTrace:, S, Logs:, a, b and ---.
    /// </summary>
    public static string? GenerateErrorReport(ExecuteCloudScriptResult result) =>
        result.Error is { } error
            ? $"{error.Error}\nStackTrace:\n{error.StackTrace}\nLogs:\n{string.Concat(error.Logs.Select(line => line + "\n"))}---"
            : null;

    private static void RunCloudScript<T>(
        string name,
        object? parameters,
        Func<JsonElement, T> read,
        Action<T>? onSucceeded,
        Action? onError
    ) => RunCloudScript(name, parameters, json => ReadAnswer(json, read, onSucceeded, onError), onError);

    private static void ExecuteCloudScript(
        string name,
        object? parameters,
        Action<ExecuteCloudScriptResult> onAnswer,
        Action? onError
    ) =>
        Send(
            new ExecuteCloudScriptRequest(name, parameters is null ? null : FieldJson.Write(parameters)),
            onAnswer,
            onError
        );

    /// <summary>An answer of the wrong shape takes the error path; a fault in the caller's own callback does not.</summary>
    private static void ReadAnswer<T>(string? json, Func<JsonElement, T> read, Action<T>? onRead, Action? onError)
    {
        T value;
        try
        {
            // A null answer is parsed as the JSON value null, so read gets an element to judge.
            // The document is disposed when the try block ends, so read must return plain values
            // and not a JsonElement that still points into it.
            using var document = JsonDocument.Parse(json ?? "null");
            value = read(document.RootElement);
        }
        catch (Exception e) when (JsonAnswer.IsMalformed(e))
        {
            HandleException(e, onError);
            return;
        }
        onRead?.Invoke(value);
    }

    private static void Send<TResult>(IRequest<TResult> request, Action<TResult>? onResult, Action? onError) =>
        Client.Send(request, result => onResult?.Invoke(result), error => HandleError(error, onError));

    /// <summary>
    /// Without a session this calls onError and logs nothing, whereas VerifyLoggedIn also logs an
    /// error.
    /// </summary>
    private static void SendIfLoggedIn<TResult>(
        IRequest<TResult> request,
        Action<TResult>? onResult,
        Action? onError = null
    )
    {
        if (IsLoggedIn)
            Send(request, onResult, onError);
        else
            onError?.Invoke();
    }

    private static bool VerifyLoggedIn(Action? onFail)
    {
        if (IsLoggedIn)
            return true;
        onFail?.Invoke();
        LogError("Can't execute CloudScript without authentication");
        return false;
    }

    private static bool VerifyExecResult(ExecuteCloudScriptResult result, Action? onError)
    {
        if (GenerateErrorReport(result) is not { } report)
            return true;
        onError?.Invoke();
        LogError(report);
        return false;
    }

    private static void HandleError(BackendError error, Action? onError)
    {
        // Cleared before onError runs, so that a login started inside the callback keeps the
        // pending type it sets.
        _pendingLoginType = LoginType.Nothing;
        onError?.Invoke();
        // Forgetting the established type lets SetLoginTypeIfNeeded accept a new login of the same
        // kind.
        if (error.Error == BackendErrorCode.UnknownError)
            _establishedLoginType.Value = LoginType.Nothing;
        LogError(error.GenerateErrorReport());
    }

    /// <summary>
    /// Leaves the login types untouched, so a login that depends on the answer has to clear its
    /// pending type itself, as Abandon does.
    /// </summary>
    private static void HandleException(Exception exception, Action? onError)
    {
        LogError(exception.Message);
        onError?.Invoke();
    }

    private static void LogError(string message) => Log.Error(LogPrefix + "PlayFab error: " + message);
}
