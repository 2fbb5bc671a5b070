namespace Hexhold.Storage;

/// <summary>How the check of the backend's progress against the device's came out.</summary>
public readonly record struct ProgressLoadResult(
    bool isError = false,
    bool isCurrentProgressUsed = false,
    bool isServerProgressUsed = false,
    bool isAnotherClientIdOnServer = false
);
