using System.Diagnostics;

namespace Hexhold.Workbench;

/// <summary>One playing of a journey: a scratch folder, and a fresh process on it for each launch.</summary>
internal sealed class JourneyRun(Journey journey, string? pictures = null) : IDisposable
{
    /// <summary>Stands for "no pictures" on a launch's command line.</summary>
    public const string Headless = "-";

    private static readonly TimeSpan LongestLaunch = TimeSpan.FromMinutes(15);

    public RunFolder Folder { get; } = new(Directory.CreateTempSubdirectory("hexhold-run-").FullName);

    /// <summary>Plays all launches up to the first that fails; with a folder for pictures, in a window.</summary>
    public static Outcome Play(Journey journey, string? pictures)
    {
        var watch = Stopwatch.StartNew();
        using var run = new JourneyRun(journey, pictures);
        var (passed, output) = (true, "");
        for (var index = 0; passed && index < journey.LaunchCount; index++)
        {
            var launch = run.Launch(index);
            (passed, output) = (launch.ExitCode == 0, output + launch.Output);
        }
        return new Outcome(journey.Name, passed, output, run.Folder.Findings, watch.Elapsed);
    }

    /// <summary>Runs one launch to its end. One that takes too long is killed and fails.</summary>
    public (int ExitCode, string Output) Launch(int index, TimeSpan? timeLimit = null)
    {
        using var screen = pictures is null ? null : VirtualScreen.StartUnlessDisplayed();
        var start = DotNet.Run(
            typeof(JourneyRun).Assembly.Location,
            "launch",
            journey.GetType().FullName!,
            $"{index}",
            Folder.Path,
            pictures ?? Headless
        );
        screen?.Show(start);
        Folder.Remember(RunFolder.LaunchedAt, Stopwatch.GetTimestamp());
        return DotNet.Finish(Process.Start(start)!, timeLimit ?? LongestLaunch);
    }

    public void Dispose() => Directory.Delete(Folder.Path, recursive: true);
}
