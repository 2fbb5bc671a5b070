/*
 * Adds null-tolerant tests, word and size splitting, and logging of long messages in pieces to
 * strings.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Hexhold.App;

/// <summary>Tests, splits and long log lines for texts.</summary>
public static partial class StringExtensions
{
    private const int LogLineLength = 1023;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? s) => string.IsNullOrEmpty(s);

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? s) => string.IsNullOrWhiteSpace(s);

    public static string? NullIfEmpty(this string? s) => s.IsNullOrEmpty() ? null : s;

    public static string? NullIfWhiteSpace(this string? s) => s.IsNullOrWhiteSpace() ? null : s;

    /// <summary>"HTMLParser" becomes "HTML Parser", "camelCase" becomes "camel Case".</summary>
    public static string SplitCamelCase(this string str) => WordStart().Replace(str, " ");

    /// <summary>Cuts every line into pieces of at most the given size.</summary>
    public static IEnumerable<string> SplitBySize(this string? str, int chunkSize) =>
        str is null || chunkSize < 1
            ? []
            : str.Split('\n').SelectMany(line => line.Chunk(chunkSize)).Select(piece => new string(piece));

    public static void FullLog(this string msg) => FullLog_Internal(Log.Info, msg);

    public static void FullLogWarning(this string msg) => FullLog_Internal(Log.Warning, msg);

    public static void FullLogError(this string msg) => FullLog_Internal(Log.Error, msg);

    /// <summary>
    /// A line of 2500 characters is logged as pieces of 1023, 1023 and 454. Empty lines yield no
    /// piece and drop out. The stack trace follows as one entry of its own, uncut.
    /// </summary>
    private static void FullLog_Internal(Action<string> log, string msg)
    {
        msg.SplitBySize(LogLineLength).ForEach(log);
        log("stacktrace\n" + Environment.StackTrace);
    }

    /// <summary>
    /// Matches positions, not characters, so Replace inserts spaces and removes nothing. The first
    /// branch splits before the last capital of a run when a lowercase letter follows it, the
    /// second wherever a lowercase letter ends: "level2" becomes "level 2".
    /// </summary>
    [GeneratedRegex(@"(?<=\P{Ll})(?=\P{Ll}\p{Ll})|(?<=\p{Ll})(?=\P{Ll})")]
    private static partial Regex WordStart();
}
