/*
 * Runs three launches that build on each other: one makes a spare copy and crashes, one loses
 * files and is restored, one starts normally. Money tells the copies apart, being 1 when the spare
 * copy is made and 2 afterwards, so finding 1 shows that the spare copy was used.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.StartSteps;

namespace Hexhold.Journeys;

/// <summary>A save that has lost files comes back from its spare copy, and the player is told, once.</summary>
public sealed class SpareCopyJourney : Journey
{
    public override string Name => "spare-copy";

    protected override Action[] Launches => [PlayOnAndCrash, LoseFiles, StartAgain];

    private static void PlayOnAndCrash()
    {
        OldSave.Start();
        GameManager.User.money = 1;
        WaitSeconds(181);
        GameManager.User.money = 2;
        WaitFrames();
        Crash();
    }

    private static void LoseFiles()
    {
        foreach (
            var file in new[] { HexMapProgressStorage.CHUNK_FILE_NAME, Hasher.InstallHashStr, LocalBackend.FileName }
        )
            File.Delete(Path.Combine(DataDirectory, file));
        StartAndFindTheRealm(SaveCondition.Restored);
        // The page file was not deleted but belongs to the broken save, and is kept under this
        // name.
        Assert.True(FilePrefs.Exists(HexMapProgressStorage.PAGE_FILE_NAME + ".damaged"));
    }

    /// <summary>
    /// Sound means that no message came up, so the restoration is announced a single time.
    /// </summary>
    private static void StartAgain() => StartAndFindTheRealm(SaveCondition.Sound);

    private static void StartAndFindTheRealm(SaveCondition condition)
    {
        StartGame();
        Assert.Equal(condition, AcknowledgeSaves());
        WaitForMap();
        Assert.Equal(
            (17, 1, "Aldric"),
            (WorldStatic.LiberatedHexsCount, GameManager.User.money, PlayFabWrapper.DisplayName)
        );
    }
}
