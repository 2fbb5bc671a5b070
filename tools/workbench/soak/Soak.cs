namespace Hexhold.Workbench;

/// <summary>A long trial of the game, made of independent seeded trials. The same seed always gives the same trial.</summary>
internal abstract class Soak
{
    /// <summary>A launch of a few seconds that takes this long hangs.</summary>
    protected static readonly TimeSpan LongestLaunch = TimeSpan.FromMinutes(3);

    public abstract string Name { get; }

    /// <summary>The trials so far after which something was missing that had been safely saved.</summary>
    public int RealmsLost { get; private set; }

    /// <summary>The line under which the sum of the trials' counts is printed.</summary>
    protected abstract string Figure { get; }

    /// <summary>How many seeds, counted from 1, the short and the full form try.</summary>
    protected abstract (int Short, int Full) Seeds { get; }

    public bool Run(bool isShort) => Run([.. Enumerable.Range(1, isShort ? Seeds.Short : Seeds.Full)], pictures: null);

    /// <summary>Prints the findings as they come and then the figure, and tells whether nothing was found.</summary>
    public bool Run(int[] seeds, string? pictures)
    {
        var trials = TryAll(seeds, pictures);
        var findings = trials.Count(trial => trial.Finding is not null);
        RealmsLost += trials.Count(trial => trial.IsRealmLost);
        Console.WriteLine($"{Figure} {trials.Sum(trial => trial.Count)}");
        Console.WriteLine(
            findings == 0 ? $"ok   soak {Name}" : $"FAIL soak {Name}: {findings} of {trials.Count} seeds"
        );
        return findings == 0;
    }

    /// <summary>Tries the seeds side by side. A soak overrides this to prepare what its trials share.</summary>
    protected virtual List<Trial> TryAll(int[] seeds, string? pictures) =>
        Suites.InParallel(seeds, seed => Report(seed, Try(seed, pictures)));

    protected abstract Trial Try(int seed, string? pictures);

    protected Trial Report(int seed, Trial trial)
    {
        if (trial.Finding is not null)
            Console.WriteLine($"Finding (repeat it with ./dev soak {Name} {seed}): {trial.Finding}");
        return trial;
    }

    /// <summary>What one seed adds to the figure, and what it found, if anything.</summary>
    protected sealed record Trial(int Count, string? Finding, bool IsRealmLost = false);
}
