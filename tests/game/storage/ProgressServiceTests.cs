/*
 * Follows player progress through start, autosave, failed writes, damaged files and a changed
 * installation. Each test gets a fresh `UserDataService` over a local backend, and `Restart`
 * replaces it with a new one that reads the same directory. `MakeProgress` leaves a score of 7 and
 * three squads, and the tests compare what survives with those numbers. Saving goes to several
 * files, so damage to one should cost only what that one held.
 */
namespace Hexhold.Tests.Storage;

public sealed class ProgressServiceTests : EngineTest
{
    private const string RatingFile = "2955dc762fc7f3a4dc7e8449e62fc9b2_34";
    private const string ChunkFile = HexMapProgressStorage.CHUNK_FILE_NAME;
    private const string PageFile = HexMapProgressStorage.PAGE_FILE_NAME;
    private const string ClientIdFile = UserDataService.CLIENT_ID_KEY;

    private UserDataService _service;

    public ProgressServiceTests()
    {
        // The services must be in place before the `UserDataService` is constructed.
        GameStart.Services = ExternalServices.CreateLocal(
            Directory.CreateDirectory(FilePrefs.Path + "backend").FullName
        );
        _service = new UserDataService();
    }

    private int SavedSquads => _service.HexMapProgressStorage.LoadAllSquadProgressData(MapLayers.World).Count();

    /// <summary>
    /// Closes whichever service the last `Restart` left, so its storage lets go of the files before
    /// the base class cleans up.
    /// </summary>
    public override void Dispose()
    {
        _service.HexMapProgressStorage.CloseStorage();
        GameStart.Services.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AFirstStartWritesEveryFileWithTheClientIdAtItsEnd()
    {
        Assert.True(_service.IsNew);
        Assert.Matches("^[0-9A-F]{64}$", Read(ClientIdFile));
        Assert.Matches("^[2-9A-HJ-NP-Z]{4}-[2-9A-HJ-NP-Z]{4}$", Hasher.ClientIdShort);
        Assert.All(
            [RatingFile, "3006499d9ce061adc378a80783e7d9a2_36", "52835f723d8b345ac946e52e663b383a_4x"],
            file => Assert.EndsWith(Read(ClientIdFile), Read(file))
        );
        Assert.All(
            ["9a2be73cab0fed1bf9c479d1cb04e5ca_ch1", "9a2be73cab0fed1bf9c479d1cb04e5ca_pg1"],
            file => Assert.True(FilePrefs.Exists(file))
        );
    }

    [Fact]
    public void AChangeIsOnDiskWithItsFrameAndItsUploadWaitsForAQuietSecondAndFiveSinceTheLast()
    {
        var autosaves = 0;
        void Count(LogLevel level, string line) => autosaves += line.Contains("time to autosave") ? 1 : 0;
        Log.Written += Count;
        var before = Read(RatingFile);
        _service.RatingFights.SetScore(1);
        Runtime.Step(0);
        Assert.NotEqual(before, Read(RatingFile));

        // By 5.4 seconds the five have passed, but the second change is only 0.9 old. At 5.6 it
        // has been quiet for 1.1, so one autosave covers both changes, and ten idle seconds bring
        // no other.
        Seconds(4.5f);
        _service.RatingFights.SetScore(2);
        Seconds(0.9f);
        Assert.Equal(0, autosaves);
        Seconds(0.2f);
        Assert.Equal(1, autosaves);
        Seconds(10);
        Log.Written -= Count;
        Assert.Equal(1, autosaves);
    }

    [Fact]
    public void AFailedWriteKeepsTheOldFileAndIsTriedAgainOnQuit()
    {
        ExpectError("Failed to save [Progress: RatingFights]");
        var before = Read(RatingFile);
        // A directory with the temporary file's name makes the write fail before the real file is
        // touched.
        var obstacle = Directory.CreateDirectory(FilePrefs.Path + RatingFile + ".tmp");
        _service.RatingFights.SetScore(7);
        _service.SaveDirty();
        Assert.Equal(before, Read(RatingFile));

        obstacle.Delete();
        // Nothing changes the score again, so it can only be saved here if the failed write left
        // it marked as unsaved.
        Restart();
        Assert.Equal(7, _service.RatingFights.score);
    }

    /// <summary>
    /// The last columns are the score and squads that remain. A damaged rating file costs only the
    /// score, a broken client ID or install hash costs nothing, and a damaged tail of the chunk or
    /// page file costs one squad of three.
    /// </summary>
    [Theory]
    [InlineData(RatingFile, "cut", 0, 3)]
    [InlineData(RatingFile, "scramble", 0, 3)]
    [InlineData(ClientIdFile, "empty", 7, 3)]
    [InlineData(ClientIdFile, "scramble", 7, 3)]
    [InlineData(Hasher.InstallHashStr, "empty", 7, 3)]
    [InlineData(Hasher.InstallHashStr, "cut", 7, 3)]
    [InlineData(ChunkFile, "cut", 7, 2)]
    [InlineData(ChunkFile, "empty", 7, 0)]
    [InlineData(ChunkFile, "scramble", 7, 0)]
    [InlineData(PageFile, "cut", 7, 2)]
    [InlineData(PageFile, "scribble", 7, 2)]
    [InlineData(PageFile, "scramble", 7, 0)]
    public void ADamagedFileIsSetAsideAndWhatIsIntactIsKept(string file, string damage, int score, int squads)
    {
        ExpectError("");
        MakeProgress();
        byte[] damaged = [];
        Restart(() =>
        {
            var bytes = FilePrefs.GetBytes(file)!;
            damaged = damage switch
            {
                "cut" => bytes[..^5],
                "scribble" => [.. bytes[..^5], 1, 2, 3, 4, 5],
                "scramble" => [.. bytes.Reverse()],
                _ => [],
            };
            FilePrefs.SetBytes(file, damaged);
        });

        Assert.Equal((score, squads), (_service.RatingFights.score, SavedSquads));
        Assert.Equal(damaged, FilePrefs.GetBytes(file + ".damaged"));
        // Saving again and restarting proves that the files put in place of the damaged one work.
        MakeProgress();
        Restart();
        Assert.Equal((7, 3), (_service.RatingFights.score, SavedSquads));
    }

    [Fact]
    public void AnotherInstallationStartsAfresh()
    {
        ExpectError("another installation");
        MakeProgress();
        // Spent abilities and tutorial progress are kept outside the service, yet they must be
        // cleared with it.
        DataManager.SpendHumanAbilityInBattle(AbilityType.Dragon);
        var lessons = new TutorProgressStorage();
        lessons.GetData().CompletedStepsId.Add("10");
        lessons.SaveToFile();
        TutorProgressStorage.MarkTutorialAsCompleted();
        byte[]? rating = null;
        Restart(() =>
        {
            // Read after quitting, as the old service may still write the file until then.
            // Deleting the install hash marks another installation, whereas an emptied or cut one
            // is repaired.
            rating = FilePrefs.GetBytes(RatingFile);
            File.Delete(FilePrefs.Path + Hasher.InstallHashStr);
        });
        Assert.Equal((true, 0, 0), (_service.IsNew, _service.RatingFights.score, SavedSquads));
        Assert.Equal(rating, FilePrefs.GetBytes(RatingFile + ".damaged"));
        Assert.Equal(0, Prefs.GetInt(DataManager.GetSpentAbilityKey(AbilityType.Dragon)));
        Assert.False(TutorProgressStorage.IsTutorialCompleted());
        Assert.True(new TutorProgressStorage().IsTutorialNotStarted());
    }

    private static string Read(string file) => FilePrefs.GetBytesSafe(file)!.ToStringUnsafe(StringType.Tight);

    private void MakeProgress()
    {
        _service.RatingFights.SetScore(7);
        for (var id = 1; id <= 3; id++)
            _service.HexMapProgressStorage.SaveSquadProgressData(new() { ID = id });
    }

    /// <summary>
    /// The order matters: quitting lets the old service write what is unsaved, `meanwhile` then
    /// changes files at rest, and `Hasher` is set up again before the new service reads them.
    /// </summary>
    private void Restart(Action? meanwhile = null)
    {
        Application.AnnounceQuit();
        Runtime.Reset();
        meanwhile?.Invoke();
        Hasher.Init();
        _service = new UserDataService();
    }
}
