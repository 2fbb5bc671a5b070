/*
 * Checks what each scope of the clear command removes, with launches that run in the listed order
 * over one data folder. PlayOn builds a save with a spare copy, ClearPreferences expects the
 * progress to outlive its preference, and the last two launches clear everything and expect a
 * fresh start. Remember and Recall carry the first launch's id and hex count to the later ones, so
 * PlayOn has to come first.
 */
using Hexhold.Desktop;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A cleared folder starts afresh, with the tutorial and nothing from the spare copy, under the old id or a new one.</summary>
internal sealed class ClearPrefsJourney : Journey
{
    private const string Preference = "Remembered";

    public override string Name => "clear-prefs";

    protected override Action[] Launches => [PlayOn, ClearPreferences, ClearAll, ClearAllWithId];

    private static void PlayOn()
    {
        OldSave.Start();
        Prefs.SetInt(Preference, 1);
        Prefs.Save();
        WaitSeconds(181);
        Assert.True(FilePrefs.Exists(SaveVault.SpareName));
        Remember("id", Hasher.ClientIdHexString);
        Remember("hexes", WorldStatic.LiberatedHexsCount);
    }

    private static void ClearPreferences()
    {
        // While this block holds the folder open, every scope must return 1 and leave the file
        // list as it was. The block has to end before Clear, which expects 0.
        using (DataFolder.TryOpen(DataDirectory))
        {
            var files = Directory.GetFiles(DataDirectory);
            Assert.All(
                ClearPrefsCommand.Scopes.Keys,
                scope => Assert.Equal(1, ClearPrefsCommand.Run(scope, DataDirectory, TextWriter.Null))
            );
            Assert.Equal(files, Directory.GetFiles(DataDirectory));
        }
        Assert.True(Prefs.HasKey(Preference));
        Clear("preferences");
        StartOnMap();
        Assert.Equal((false, SaveCondition.Sound), (Prefs.HasKey(Preference), SaveVault.Condition));
        Assert.Equal(Recall<int>("hexes"), WorldStatic.LiberatedHexsCount);
        WaitSeconds(181);
    }

    private static void ClearAll()
    {
        Clear("all");
        // The list is exact, so one more file left behind fails the check. GetFiles promises no
        // order, hence the sort, and the expected names must stand in sorted order too.
        Assert.Equal(
            new[] { Hasher.InstallHashStr, UserDataService.CLIENT_ID_KEY, "device-id", "device-id.copy", "lock" },
            Directory.GetFiles(DataDirectory).Select(path => Path.GetFileName(path)).Order()
        );
        StartAfresh();
        Assert.Equal(Recall<string>("id"), Hasher.ClientIdHexString);
    }

    private static void ClearAllWithId()
    {
        Clear("all-with-id");
        StartAfresh();
        Assert.DoesNotContain($"{Hasher.DeviceHash}", Recall<string>("id"));
        Assert.DoesNotContain($"{Hasher.InstallHash}", Recall<string>("id"));
    }

    private static void Clear(string scope) =>
        Assert.Equal(0, ClearPrefsCommand.Run(scope, DataDirectory, TextWriter.Null));

    private static void StartAfresh()
    {
        TutorialSteps.StartLessons();
        Click("Skip");
        WaitForMap();
        Assert.Equal(SaveCondition.Sound, SaveVault.Condition);
        // InRange includes both ends, so taking 1 off demands strictly fewer hexes than PlayOn
        // left: with 5 remembered, 0 to 4 pass.
        Assert.InRange(WorldStatic.LiberatedHexsCount, 0, Recall<int>("hexes") - 1);
    }
}
