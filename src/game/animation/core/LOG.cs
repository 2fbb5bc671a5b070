namespace Hexhold.Animation;

/// <summary>The animation engine's log, whose lines begin with the name of what wrote them.</summary>
public static class LOG
{
    private const string Unknown = "<unknown>";

    public static string GetObjName(ILoggable? obj) => (obj?.logObjectName ?? Unknown) + ": ";

    public static string GetObjName(string? name) => (string.IsNullOrEmpty(name) ? Unknown : name) + ": ";

    public static void Log(ILoggable? obj, string message) => Engine.Log.Info(GetObjName(obj) + message);

    public static void Log(string? name, string message) => Engine.Log.Info(GetObjName(name) + message);

    public static void LogWarning(ILoggable? obj, string message) => Engine.Log.Warning(GetObjName(obj) + message);

    public static void LogWarning(string? name, string message) => Engine.Log.Warning(GetObjName(name) + message);

    public static void LogError(ILoggable? obj, string message) => Engine.Log.Error(GetObjName(obj) + message);

    public static void LogError(string? name, string message) => Engine.Log.Error(GetObjName(name) + message);

    public static void LogVerbose(ILoggable? obj, string message)
    {
        if (obj is { logEnableVerbose: true })
            Engine.Log.Info($"{AATime.intGameTime} @ {AATime.updateNumber}: {GetObjName(obj)}{message}");
    }

    public static void LogVerbose(ILoggable? obj, object[] args) => LogVerbose(obj, string.Join(", ", args));

    /// <summary>Marks the object failed and logs why. Always false, so that a caller can return it.</summary>
    public static bool RaiseError(IInitializable? obj, string message)
    {
        obj?.isError = true;
        LogError(obj as ILoggable, message);
        return false;
    }

    /// <summary>Logs why something was refused. Always false, so that a caller can return it.</summary>
    public static bool Refuse(ILoggable obj, string warning)
    {
        LogWarning(obj, warning);
        return false;
    }
}
