/*
 * Puts the game through repeated starts on a data directory that the launch before has damaged.
 * Six launches first play, then quit and rewrite the saved files through a byte function; the
 * seventh only plays, to check the last damage. Play holds the assertions, so the damage done by
 * one launch is judged by the next, and the order of the launches matters.
 */
using static Hexhold.Journeys.StartSteps;

namespace Hexhold.Journeys;

/// <summary>With the files of the data directory cut short, scrambled or emptied, and no spare copy, the game still starts.</summary>
public sealed class DamagedSaveJourney : Journey
{
    public override string Name => "damaged-save";

    /// <summary>
    /// The first two launches spoil a single file, the others whatever the directory holds. The
    /// XOR, for example, hits bytes 60, 157, 254 and so on.
    /// </summary>
    protected override Action[] Launches =>
        [
            () => PlayThenDamage(bytes => bytes[..(bytes.Length / 2)], HexMapProgressStorage.CHUNK_FILE_NAME),
            () =>
                PlayThenDamage(
                    bytes => [.. bytes.Select((value, i) => value == '{' && i % 5 == 0 ? (byte)'?' : value)],
                    HexMapProgressStorage.PAGE_FILE_NAME
                ),
            () => PlayThenDamage(bytes => bytes[..(bytes.Length * 2 / 3)]),
            () => PlayThenDamage(bytes => [.. bytes.Select((value, i) => (byte)(value ^ (i % 97 == 60 ? 0x55 : 0)))]),
            () => PlayThenDamage(bytes => [.. bytes.Reverse()]),
            () => PlayThenDamage(_ => []),
            Play,
        ];

    private static void Play()
    {
        // What damage logs is manifold. Exceptions are not among it, and the world must come up whole.
        ExpectError("");
        List<string> exceptions = [];
        // Subscribed before the start, so that exceptions thrown while loading are caught too.
        Log.Written += (level, line) => exceptions.AddRange(level == LogLevel.Exception ? [line] : []);
        StartGame();
        AcknowledgeSaves();
        WaitUntil(() => SceneLoader.isLoadComplete, "the first scene");
        // Damage can cost the progress itself, and the game then begins with the story.
        if (Scenes.ActiveName == Introduction.SceneName)
            Click("Story/Skip");
        MapSteps.WaitForMap();
        WaitSeconds(1);
        Assert.Empty(exceptions);
        Assert.NotNull(WorldStatic.GetRootHex());
        Assert.NotNull(WorldStatic.GetTownBuild(BuildType.Barracks));
        Assert.NotNull(User.CurrentHero);
    }

    private static void PlayThenDamage(Func<byte[], byte[]> damage, string files = "*")
    {
        Play();
        QuitGame();
        // With a spare copy left, the next start could restore from it and the damage would go
        // untested.
        File.Delete(Path.Combine(DataDirectory, SaveVault.SpareName));
        foreach (var file in Directory.GetFiles(DataDirectory, files).Where(file => !file.Contains("device-id")))
            File.WriteAllBytes(file, damage(File.ReadAllBytes(file)));
    }
}
