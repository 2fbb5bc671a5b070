/*
 * Passes messages and warnings on to the engine's log; the format variants build the text first,
 * so a malformed format throws before anything is logged.
 */
namespace Hexhold.App;

/// <summary>The engine's log, with composite formats.</summary>
public static class SmartLog
{
    public static void Log(string message) => Engine.Log.Info(message);

    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));

    public static void LogWarning(string message) => Engine.Log.Warning(message);

    public static void LogWarningFormat(string format, params object?[] args) =>
        LogWarning(string.Format(format, args));
}
