/*
 * Pairs the code of a refusal with its message; a report reads like "AccountNotFound (1001): The
 * identity has no account".
 */
namespace Hexhold.Services;

/// <summary>A refused request.</summary>
public sealed record BackendError(BackendErrorCode Error, string ErrorMessage)
{
    public string GenerateErrorReport() => $"{Error} ({(int)Error}): {ErrorMessage}";
}
