/*
 * Runs one named clearing routine on a given data directory, echoing what it logs to the caller's
 * writer. Run sets the program-wide Application.DataDirectory first, because the routines take no
 * argument, and leaves it set afterwards. The scope must be a key of Scopes, which Program checks
 * before it calls.
 */
using Hexhold.DevTools;

namespace Hexhold.Workbench;

/// <summary>./dev clear-prefs: wipes a data directory on which no game is running.</summary>
internal static class ClearPrefsCommand
{
    public static readonly IReadOnlyDictionary<string, Action> Scopes = new Dictionary<string, Action>
    {
        ["preferences"] = ClearPrefs.Preferences,
        ["files"] = ClearPrefs.DataFilesWithoutClientID,
        ["all"] = ClearPrefs.All,
        ["all-with-id"] = ClearPrefs.AllWithClientID,
    };

    public static int Run(string scope, string directory, TextWriter output)
    {
        void Print(LogLevel level, string message) => output.WriteLine(message);
        Application.DataDirectory = directory;
        Log.Written += Print;
        try
        {
            Scopes[scope]();
            return 0;
        }
        catch (Exception exception) when (SafeFile.IsDiskFailure(exception))
        {
            output.WriteLine($"{directory} could not be cleared. Is the game running? {exception.Message}");
            return 1;
        }
        finally
        {
            // The event outlives this call, so the handler has to go even when an exception other
            // than a disk failure escapes.
            Log.Written -= Print;
        }
    }
}
