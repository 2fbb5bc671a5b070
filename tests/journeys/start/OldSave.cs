using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>The data folder of a player after the first hour, with seventeen hexes, five buildings and a sword.</summary>
public static class OldSave
{
    private static readonly DateTime SavedAt = new(2030, 1, 7, 10, 20, 7, DateTimeKind.Utc);

    /// <summary>Starts the game on that folder, moments after it was closed, and waits for the map.</summary>
    /// <param name="versions">
    /// The folders to lay over each other: that of a version that was closed and, for one that was killed, its changes.
    /// </param>
    public static void Start(params string[] versions)
    {
        foreach (var file in Directory.GetFiles(Application.DataDirectory))
            File.Delete(file);
        foreach (var version in versions.DefaultIfEmpty("version-1.0"))
        {
            foreach (var file in FilesOf(version))
                File.Copy(file, PathOf(file), overwrite: true);
        }
        Prefs.Reload();
        SkipTime(SavedAt - Clock.UtcNow);
        StartGame(withTutorial: true);
        MapSteps.WaitForMap();
    }

    /// <summary>Does as some sync tools do, which bring back what the game has deleted.</summary>
    public static void BringBackDeletedFiles(string version)
    {
        foreach (var file in FilesOf(version).Where(file => !File.Exists(PathOf(file))))
            File.Copy(file, PathOf(file));
    }

    private static string[] FilesOf(string version) =>
        Directory.GetFiles(Path.Combine(Repository.Root, "tests/journeys/start", version));

    private static string PathOf(string file) => Path.Combine(Application.DataDirectory, Path.GetFileName(file));
}
