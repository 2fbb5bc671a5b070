namespace Hexhold.Desktop;

/// <summary>A package carries a list of its files, so that one which was unpacked only in part says so.</summary>
internal static class PackedFiles
{
    private const string ListName = "files.txt";

    public static void Check()
    {
        // A working copy keeps its content elsewhere, and has no list.
        var folder = AppContext.BaseDirectory;
        if (!Content.Root.StartsWith(folder, StringComparison.Ordinal))
            return;

        // The list may be missing too.
        var list = Path.Combine(folder, ListName);
        foreach (var name in File.Exists(list) ? File.ReadLines(list).Prepend(ListName) : [ListName])
        {
            // A full disk leaves files without content.
            if (new FileInfo(Path.Combine(folder, name)) is not { Exists: true, Length: > 0 })
                throw new FileNotFoundException($"The file {name} is missing. Please unpack the whole archive again.");
        }
    }
}
