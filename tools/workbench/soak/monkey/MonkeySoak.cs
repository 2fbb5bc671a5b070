/*
 * Plays each seed as a journey of launches, adds up their frames and counts in how many sittings
 * each popup or ground was seen. Try fills the shared tally from the notes that MonkeyLaunches
 * leaves in the run's folder, and TryAll reads it only after the base call has returned. A ground
 * that no seed reached can thus fail the soak even if each seed passed by itself.
 */
using System.Collections.Concurrent;

namespace Hexhold.Workbench;

/// <summary>Random play: no exception, no negative stock and no screen without a way out.</summary>
internal sealed class MonkeySoak : Soak
{
    private readonly ConcurrentDictionary<string, int> _seen = [];

    public override string Name => "monkey";

    protected override string Figure => "soak.monkey_frames";

    protected override (int Short, int Full) Seeds => (3, 48);

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        var trials = base.TryAll(seeds, pictures);
        // With up to 3 seeds coverage is not looked at; from 4 on it is printed, and from 48 on an
        // unreached ground is a failure.
        if (seeds.Length <= Seeds.Short)
            return trials;
        var popups = PopupsSettings.OfGame().listPopups.Select(template => template.RootType.Name);
        Console.WriteLine($"Random play never opened: {string.Join(' ', popups.Except(_seen.Keys).Order())}");
        foreach (var ground in Targets.AllGrounds.Keys)
        {
            Console.WriteLine($"soak.monkey_sittings.{ground} {_seen.GetValueOrDefault(ground)}");
            if (seeds.Length >= Seeds.Full && !_seen.ContainsKey(ground))
                trials.Add(Report(seeds[0], new Trial(0, $"random play never got to the {ground}.")));
        }
        return trials;
    }

    protected override Trial Try(int seed, string? pictures)
    {
        var launches = new MonkeyLaunches();
        using var run = new JourneyRun(launches, pictures);
        run.Folder.Remember(SoakLaunch.SeedNote, seed);
        var frames = 0;
        for (var index = 0; index < launches.LaunchCount; index++)
        {
            var (exitCode, output) = run.Launch(index);
            // A failed launch ends the trial here, so its own frames and names are not counted.
            if (exitCode != 0)
                return new Trial(frames, output);
            frames += run.Folder.Recall<int>(MonkeyLaunches.FramesNote);
            foreach (var name in run.Folder.Recall<string[]>(MonkeyLaunches.SeenNote))
                _seen.AddOrUpdate(name, 1, (_, sittings) => sittings + 1);
        }
        return new Trial(frames, null);
    }
}
