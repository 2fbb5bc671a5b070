/*
 * Picks runs by name from what the Catalogue finds, plays them, and folds their results into an
 * exit code: 0 if nothing failed, 1 if something did, 2 if the names did not fit. Most commands go
 * from Choose through PlayAll or RunAll to Summarise. Journeys and checks share the machine side
 * by side, whereas soaks are started in turn and benchmarks run alone.
 */
namespace Hexhold.Workbench;

/// <summary>The workbench's commands. Each gives the process's exit code.</summary>
internal static class Suites
{
    /// <summary>
    /// Whole-number arithmetic: 8 processors give 6 lanes, and a single one would give 0, hence the
    /// lower bound.
    /// </summary>
    private static readonly int Lanes = Math.Max(1, Environment.ProcessorCount * 3 / 4);

    /// <summary>
    /// A new journey joins by itself unless it derives from one of these four kinds, which must not
    /// run as ordinary journeys. Each enumeration creates new instances.
    /// </summary>
    private static IEnumerable<Journey> Journeys =>
        Catalogue.Of<Journey>().Where(run => run is not (Gallery or Benchmark or ContentCheck or SoakLaunch));

    private static IEnumerable<Journey> Checks => [new ContentCheck(), .. Catalogue.Of<Gallery>()];

    public static int Journey(string name, bool inWindow)
    {
        // Takes exactly one match, so an unknown name and a group name that covers several
        // journeys both end in 2.
        if (Choose(Journeys, [name], run => run.Name) is not [var journey])
            return 2;
        var pictures = inWindow ? Path.Combine(Repository.Artifacts, "journeys", name) : null;
        // Without a window the path is null, for which Exists is false. In a window, the pictures
        // of an earlier run would otherwise mix with the new ones.
        if (Directory.Exists(pictures))
            Directory.Delete(pictures, recursive: true);
        var outcome = JourneyRun.Play(journey, pictures);
        outcome.Print(findingsFail: false);
        if (inWindow)
            Console.WriteLine($"Pictures: {pictures}");
        return outcome.Passed ? 0 : 1;
    }

    /// <summary>Begins with the data: what is wrong there fails many a gallery too, and would drown in their reports.</summary>
    public static int Check(string[] names)
    {
        if (Choose(Checks, names, check => check.Name) is not { } checks)
            return 2;
        // If the names leave out the data check, this list is empty, holds no failure, and the
        // galleries go ahead.
        var results = PlayAll(checks.Where(check => check is ContentCheck), null);
        if (!results.Contains(false))
            results.AddRange(PlayAll(checks.Where(check => check is not ContentCheck), null));
        return Summarise(results);
    }

    /// <summary>
    /// The soaks run even if a journey or check has failed, so a single summary covers everything.
    /// </summary>
    public static int Test() =>
        Summarise([.. PlayAll([.. Journeys, .. Checks], null), .. RunAll([.. Catalogue.Of<Soak>()], isShort: true)]);

    public static int Shots(string folder, string[] names) =>
        Choose(Catalogue.Of<Gallery>(), names, gallery => gallery.Name) is { } galleries
            ? Summarise(PlayAll(galleries, folder, findingsFail: false))
            : 2;

    /// <summary>One at a time, so that they do not disturb each other, and always the floor first.</summary>
    public static int Bench(string[] names)
    {
        if (Choose(Catalogue.Of<Benchmark>(), names, benchmark => benchmark.Name) is not { } benchmarks)
            return 2;
        // The floor is taken out and put back in front, so it runs exactly once whether it was
        // named or not.
        var failures = 0;
        foreach (
            var benchmark in benchmarks
                .Where(benchmark => benchmark is not FloorBenchmark)
                .Prepend(new FloorBenchmark())
        )
        {
            var outcome = JourneyRun.Play(
                benchmark,
                benchmark.IsDrawn ? Path.Combine(Repository.Artifacts, "bench") : null
            );
            Console.Write(outcome.Output);
            failures += outcome.Passed ? 0 : 1;
        }
        return failures == 0 ? 0 : 1;
    }

    public static int Soak(string[] names, bool isShort) =>
        Choose(Catalogue.Of<Soak>(), names, soak => soak.Name) is { } soaks ? Summarise(RunAll(soaks, isShort)) : 2;

    /// <summary>Repeats some seeds of one soak; in a window, a finding leaves a picture.</summary>
    public static int Soak(string name, int[] seeds, bool inWindow) =>
        Choose(Catalogue.Of<Soak>(), [name], soak => soak.Name) is [var soak]
            ? Summarise([soak.Run(seeds, inWindow ? Path.Combine(Repository.Artifacts, "soak") : null)])
            : 2;

    /// <summary>Runs work side by side on most of the machine's cores, taking the items in order.</summary>
    public static List<TResult> InParallel<T, TResult>(IEnumerable<T> items, Func<T, TResult> work) =>
        [
            .. System
                .Collections.Concurrent.Partitioner.Create(
                    items,
                    System.Collections.Concurrent.EnumerablePartitionerOptions.NoBuffering
                )
                .AsParallel()
                .WithDegreeOfParallelism(Lanes)
                .Select(work),
        ];

    /// <summary>
    /// Each soak finishes before the next begins, and the lost realms are summed only after the
    /// last.
    /// </summary>
    private static List<bool> RunAll(List<Soak> soaks, bool isShort)
    {
        var results = soaks.ConvertAll(soak => soak.Run(isShort));
        Console.WriteLine($"soak.realms_lost {soaks.Sum(soak => soak.RealmsLost)}");
        return results;
    }

    /// <summary>
    /// The parallel query keeps no order, so a result cannot be matched to its journey by position;
    /// callers may only count the results or look for a failure.
    /// </summary>
    private static List<bool> PlayAll(IEnumerable<Journey> journeys, string? pictures, bool findingsFail = true) =>
        InParallel(journeys, journey => JourneyRun.Play(journey, pictures).Print(findingsFail));

    /// <summary>
    /// An empty list counts as success.
    /// </summary>
    private static int Summarise(List<bool> results)
    {
        var failed = results.Count(passed => !passed);
        Console.WriteLine($"workbench: {results.Count - failed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }

    /// <summary>
    /// The named ones, or all without names; null after complaining of an unknown name. "legacy" also names "legacy/town".
    /// </summary>
    private static List<T>? Choose<T>(IEnumerable<T> all, string[] names, Func<T, string> nameOf)
    {
        // Enumerated once, because the Catalogue creates new objects each time: the items checked
        // here are the very ones returned.
        var known = all.ToList();
        bool IsCalled(T item, string name) => nameOf(item) == name || nameOf(item).Split('/')[0] == name;
        // With no names there is no unknown one either, so the search gives null and the whole
        // list is returned. Otherwise the first unknown name rejects the entire request, and
        // nothing runs.
        if (names.FirstOrDefault(name => !known.Exists(item => IsCalled(item, name))) is not { } unknown)
            return known.FindAll(item => names.Length == 0 || names.Any(name => IsCalled(item, name)));
        Console.Error.WriteLine($"There is no '{unknown}'. Known: {string.Join(", ", known.Select(nameOf))}.");
        return null;
    }
}
