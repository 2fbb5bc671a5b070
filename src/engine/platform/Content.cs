namespace Hexhold.Engine;

/// <summary>Finds the content folder: beside the program, or above it in a working copy.</summary>
public static class Content
{
    public static string Root => field ??= FindRoot();

    public static string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    public static string ReadText(string relativePath) => File.ReadAllText(PathOf(relativePath));

    /// <summary>The cells of a tab-separated file, without blank lines and comments; nothing if it is missing.</summary>
    public static IEnumerable<string[]> ReadTable(string relativePath) =>
        File.Exists(PathOf(relativePath))
            ? File.ReadLines(PathOf(relativePath))
                .Where(line => line.Length > 0 && line[0] != '#')
                .Select(line => line.Split('\t'))
            : [];

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var root = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(root, "text")))
                return root;
        }
        throw new DirectoryNotFoundException(
            "The game's content folder is missing. Please unpack the whole archive again."
        );
    }
}
