using System.Text.Json;

namespace Hexhold.Workbench;

/// <summary>What the launches of one journey share: the game's data directory, notes and findings.</summary>
internal sealed record RunFolder(string Path)
{
    /// <summary>The note with the stopwatch's reading just before the present launch's process began.</summary>
    public const string LaunchedAt = "launched-at";

    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public string DataDirectory => Directory.CreateDirectory(Inside("data")).FullName;

    public IReadOnlyList<string> Findings =>
        File.Exists(Inside("findings")) ? [.. File.ReadLines(Inside("findings")).Distinct()] : [];

    public void AddFindings(IEnumerable<string> findings) => File.AppendAllLines(Inside("findings"), findings);

    public void Remember<T>(string key, T value) =>
        File.WriteAllText(Inside($"note-{key}"), JsonSerializer.Serialize(value, Options));

    public bool Remembers(string key) => File.Exists(Inside($"note-{key}"));

    public T Recall<T>(string key) => JsonSerializer.Deserialize<T>(File.ReadAllText(Inside($"note-{key}")), Options)!;

    /// <summary>Takes over another run's data directory and notes.</summary>
    public void CopyFrom(RunFolder other)
    {
        foreach (var file in Directory.EnumerateFiles(other.Path, "*", SearchOption.AllDirectories))
        {
            var copy = Inside(System.IO.Path.GetRelativePath(other.Path, file));
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    private string Inside(string name) => System.IO.Path.Combine(Path, name);
}
