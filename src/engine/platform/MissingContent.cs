namespace Hexhold.Engine;

/// <summary>Names that the game asked for and the content lacks, kept for the content check.</summary>
public static class MissingContent
{
    private static readonly SortedSet<string> _entries = new(StringComparer.Ordinal);

    /// <summary>Lines such as "sprite icons/coin".</summary>
    public static IReadOnlyCollection<string> Entries => _entries;

    internal static void Report(string kind, string name)
    {
        if (_entries.Add($"{kind} {name}"))
            Log.Warning($"[Content] Missing {kind} {name}");
    }
}
