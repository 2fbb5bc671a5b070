using static Hexhold.Journeys.StartSteps;

namespace Hexhold.Journeys;

/// <summary>With every file of the data directory cut short, and then scrambled, the game still starts.</summary>
public sealed class DamagedSaveJourney : Journey
{
    public override string Name => "damaged-save";

    protected override Action[] Launches =>
    [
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
        StartGame();
        WaitUntil(() => SceneLoader.isLoadComplete, "the first scene");
        if (Scenes.ActiveName == Introduction.SceneName)
            Click("Story/Skip");
        WaitForWorld();
        WaitSeconds(1);
        Assert.DoesNotContain(Logged, line => line.StartsWith("System.", StringComparison.Ordinal));
        Assert.NotNull(WorldStatic.GetRootHex());
        Assert.NotNull(WorldStatic.GetTownBuild(BuildType.Barracks));
        Assert.NotNull(User.CurrentHero);
    }

    private static void PlayThenDamage(Func<byte[], byte[]> damage)
    {
        Play();
        QuitGame();
        foreach (string file in Directory.GetFiles(DataDirectory).Where(file => !file.Contains("device-id")))
            File.WriteAllBytes(file, damage(File.ReadAllBytes(file)));
    }
}
