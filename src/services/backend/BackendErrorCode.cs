namespace Hexhold.Services;

/// <summary>Why the backend refused a request.</summary>
public enum BackendErrorCode
{
    /// <summary>No answer came at all.</summary>
    ConnectionError = 2,
    InvalidParams = 1000,
    AccountNotFound = 1001,
    LinkedAccountAlreadyClaimed = 1012,
    UnknownError = 1039,
    NotAuthenticated = 1074,
}
