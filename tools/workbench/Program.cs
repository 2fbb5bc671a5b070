/*
 * Turns the command line into one call and hands that call's result back as the process's exit
 * code. Main matches the arguments against patterns from top to bottom, so a special form has to
 * stand above the general one. Whatever fits no pattern, a malformed "launch" or an unknown
 * clearing scope included, ends in Usage.
 */
namespace Hexhold.Workbench;

/// <summary>Hosts the real game for journeys, checks, pictures, benchmarks and soaks. Called by ./dev.</summary>
internal static class Program
{
    /// <summary>
    /// The order of the "soak" arms decides: "soak x 7-20" becomes fourteen seeds of x, while "soak
    /// x y" fails ParseSeeds and falls through to the last arm, where both words are names.
    /// "--short" would also be taken for a name there.
    /// </summary>
    private static int Main(string[] arguments) =>
        arguments switch
        {
            ["launch", var type, var index, var folder, var pictures] => Launch.Run(
                type,
                int.Parse(index),
                folder,
                pictures
            ),
            ["journey", var name] => Suites.Journey(name, inWindow: false),
            ["journey", var name, "--window"] => Suites.Journey(name, inWindow: true),
            ["check", .. var names] => Suites.Check(names),
            ["test"] => Suites.Test(),
            ["shots", var folder, .. var names] => Suites.Shots(folder, names),
            ["bench", .. var names] => Suites.Bench(names),
            ["soak", "--short", .. var names] => Suites.Soak(names, isShort: true),
            ["soak", var name, var seeds] when ParseSeeds(seeds) is { } range => Suites.Soak(name, range, false),
            ["soak", var name, var seeds, "--window"] when ParseSeeds(seeds) is { } range => Suites.Soak(
                name,
                range,
                true
            ),
            ["soak", .. var names] => Suites.Soak(names, isShort: false),
            ["clear-prefs", var scope] when ClearPrefsCommand.Scopes.ContainsKey(scope) => ClearPrefsCommand.Run(
                scope,
                Desktop.DataFolder.DefaultPath,
                Console.Out
            ),
            _ => Usage(),
        };

    /// <summary>"7" or "7-20"; null for anything else.</summary>
    private static int[]? ParseSeeds(string text) =>
        text.Split('-') is { Length: <= 2 } ends
        && int.TryParse(ends[0], out var first)
        && int.TryParse(ends[^1], out var last)
        && first <= last
            ? [.. Enumerable.Range(first, last - first + 1)]
            : null;

    /// <summary>
    /// Gives 2, as the suites do for an unknown name, which keeps a wrong call apart from a failed
    /// run, which gives 1.
    /// </summary>
    private static int Usage()
    {
        Console.Error.WriteLine("Run ./dev without arguments for the list of commands.");
        return 2;
    }
}
