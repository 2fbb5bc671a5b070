using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>The data folder that version 1.0 left after the first hour: seventeen hexes, five buildings and a sword.</summary>
public static class OldSave
{
    private static readonly DateTime SavedAt = new(2030, 1, 7, 10, 20, 7, DateTimeKind.Utc);

    /// <summary>Starts a journey's first launch on that folder, moments after it was closed, and waits for the map.</summary>
    public static void Start()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(Repository.Root, "tests/journeys/start/old-save")))
            File.Copy(file, Path.Combine(Application.DataDirectory, Path.GetFileName(file)));
        Prefs.Reload();
        SkipTime(SavedAt - Clock.UtcNow);
        StartGame(withTutorial: true);
        MapSteps.WaitForMap();
    }
}
