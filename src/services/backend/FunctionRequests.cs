namespace Hexhold.Services;

/// <summary>Runs a server function with a JSON object of arguments, or none.</summary>
public sealed record ExecuteCloudScriptRequest(string FunctionName, string? FunctionParameter)
    : IRequest<ExecuteCloudScriptResult>;

/// <summary>What a function returned, as JSON (null for nothing), or the error that it ended with.</summary>
public sealed record ExecuteCloudScriptResult(string? FunctionResult, ScriptError? Error = null);

public sealed record ScriptError(string Error, string StackTrace, IReadOnlyList<string> Logs);
