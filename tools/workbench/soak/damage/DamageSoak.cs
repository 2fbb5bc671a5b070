/*
 * Fills one data directory by playing, then gives each seed a copy of it with a single harmed file
 * and starts the game on that copy. TryAll prepares what the trials share: the realm that an
 * undamaged start finds and the list of files to harm, neither of which changes while the trials
 * run side by side. Try goes from Choose through Damage to the launch, compares the realm noted
 * there with the undamaged one, and leaves the files and the logged errors to Judge. A failed
 * launch or a changed realm counts as a lost realm; other findings do not.
 */
using static Hexhold.Workbench.DamageLaunches;

namespace Hexhold.Workbench;

/// <summary>
/// Damages one file of a lived-in data directory. The game must start, keep what it could not read, and lose nothing of
/// the realm.
/// </summary>
internal sealed class DamageSoak : Soak
{
    private static readonly string[] StoreFiles =
    [
        HexMapProgressStorage.CHUNK_FILE_NAME,
        HexMapProgressStorage.PAGE_FILE_NAME,
    ];

    /// <summary>Files that hold no progress, besides the caches that the leaderboards' index names.</summary>
    private static readonly string[] Dispensable =
    [
        "lock",
        "hexhold.log",
        SaveVault.SpareName,
        SaveVault.JournalName,
        SaveVault.SealName,
        LeaderboardsCacheManager.LeaderboardsStr,
        RatingFightsLeaderboard.TABLE_CACHE_FILENAME,
        RatingFightsLeaderboard.PLAYER_CACHE_FILENAME,
    ];

    private static readonly string[] Guarded = SaveFiles.Names;

    /// <summary>
    /// The folder belongs to the first run in TryAll, which is disposed only after the last trial.
    /// Trials copy from it and must not write to it.
    /// </summary>
    private RunFolder _intact = null!;
    private string[] _files = [];
    private string[] _realm = [];
    private int _unnoticedFlips;

    /// <summary>
    /// Choose picks by position in this order, so moving a member changes which harm a seed stands
    /// for.
    /// </summary>
    private enum Harm
    {
        Flipped,
        Truncated,
        Emptied,
        Removed,
    }

    public override string Name => "damage";

    protected override string Figure => "soak.damaged_files";

    protected override (int Short, int Full) Seeds => (18, 512);

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        using var filled = new JourneyRun(new DamageLaunches(), pictures);
        // A start leaves notes of its own, so it runs on a copy and the filled folder stays as the
        // deeds left it.
        using var undamaged = new JourneyRun(new DamageLaunches(), pictures);
        if (filled.Launch(FillLaunch) is (not 0, var output))
            return [Report(seeds[0], new Trial(0, $"the deeds fail.\n{output}"))];
        undamaged.Folder.CopyFrom(_intact = filled.Folder);
        if (undamaged.Launch(StartLaunch) is (not 0, var failure))
            return [Report(seeds[0], new Trial(0, $"the start fails without any damage.\n{failure}"))];
        // The baseline comes from a start and not from the filling launch, because the trials too
        // are read after Start has waited for the caravan and settled the achievements.
        _realm = undamaged.Folder.Recall<string[]>(RealmNote);
        // The ordinal order makes the choice of the one board below the same each time.
        string[] files =
        [
            .. Directory
                .GetFiles(_intact.DataDirectory)
                .Select(path => Path.GetFileName(path))
                .Order(StringComparer.Ordinal),
        ];
        var boards = File.ReadAllLines(Path.Combine(_intact.DataDirectory, LeaderboardsCacheManager.LeaderboardsStr));
        // Each file must be accounted for, so a new kind of save file stops the soak here until it
        // is listed.
        if (files.Except([.. Guarded, .. Dispensable, .. boards]).FirstOrDefault() is { } unknown)
            return [Report(seeds[0], new Trial(0, $"{unknown} is neither in the spare copy nor known to be a cache."))];
        if (Guarded.Except(files).FirstOrDefault() is { } unwritten)
            return [Report(seeds[0], new Trial(0, $"no deed writes {unwritten}."))];

        // One board stands for all.
        _files = [.. Guarded, .. Dispensable, files.First(boards.Contains)];
        var trials = base.TryAll(seeds, pictures);
        Console.WriteLine($"soak.flips_unnoticed {_unnoticedFlips}");
        return trials;
    }

    protected override Trial Try(int seed, string? pictures)
    {
        // One generator serves Choose and then Damage, so adding or reordering a draw changes what
        // a seed does.
        var dice = new Random(seed);
        var (file, harm) = Choose(seed, dice);
        using var run = new JourneyRun(new DamageLaunches(), pictures);
        run.Folder.CopyFrom(_intact);
        Damage(Path.Combine(run.Folder.DataDirectory, file), harm, dice);
        if (run.Launch(StartLaunch, LongestLaunch) is (not 0, var output))
            return new Trial(1, $"{file} {harm}: the start fails.\n{output}", IsRealmLost: true);
        if (run.Folder.Recall<string[]>(RealmNote) is var realm && !realm.SequenceEqual(_realm))
            return new Trial(
                1,
                $"{file} {harm}: the realm has changed.\n{Realm.Compare(_realm, realm)}",
                IsRealmLost: true
            );
        // A flip that leaves the realm whole and no copy set aside is counted, not reported.
        // Trials run in parallel, hence the interlocked increment.
        if (harm == Harm.Flipped && Guarded.Contains(file) && !IsSetAside(run.Folder, file))
            Interlocked.Increment(ref _unnoticedFlips);
        var fault = Judge(run.Folder, file, harm);
        // The second start runs in the same folder and overwrites the complaints, so Judge has to
        // come first.
        if (fault is null && seed % 4 == 0 && run.Folder.Recall<string[]>(ComplaintsNote).Length > 0)
            fault = JudgeNextStart(run);
        return new Trial(1, fault is null ? null : $"{file} {harm}: {fault}");
    }

    /// <summary>What one start has dealt with must not trouble the next.</summary>
    private static string? JudgeNextStart(JourneyRun run) =>
        run.Launch(StartLaunch, LongestLaunch) is (not 0, var output) ? $"the second start fails.\n{output}"
        : run.Folder.Recall<string[]>(ComplaintsNote) is [var complaint, ..]
            ? $"the second start still complains: {complaint}"
        : null;

    private static bool IsSetAside(RunFolder folder, string file) =>
        Directory.GetFiles(folder.DataDirectory, $"{file}.damaged*").Length > 0;

    private static void Damage(string path, Harm harm, Random dice)
    {
        var bytes = File.ReadAllBytes(path);
        if (harm == Harm.Flipped)
        {
            // An empty file has no bit to flip, and gets some rubbish instead.
            bytes = bytes.Length > 0 ? bytes : new byte[64];

            // The low bits of digits are the treacherous ones: the text stays readable and says something else.
            int[] digits = [.. Enumerable.Range(0, bytes.Length).Where(i => char.IsAsciiDigit((char)bytes[i]))];
            var aimsAtDigits = digits.Length > 0 && dice.Next(2) == 0;
            // The number of flips is a power of two from 1 to 128. The same bit may be hit twice,
            // which puts it back.
            for (var flips = 1 << dice.Next(8); flips > 0; flips--)
            {
                var place = aimsAtDigits ? digits[dice.Next(digits.Length)] : dice.Next(bytes.Length);
                // Flipping one of the three low bits turns the digit 5 (0x35) into 4, 7 or 1,
                // while 8 may also become a colon.
                bytes[place] ^= (byte)(1 << dice.Next(aimsAtDigits ? 3 : 8));
            }
        }
        // Truncation keeps between 0 and Length - 1 bytes, so a file with content gets shorter and
        // an empty one stays empty.
        if (harm == Harm.Removed)
            File.Delete(path);
        else
            File.WriteAllBytes(
                path,
                harm switch
                {
                    Harm.Emptied => [],
                    Harm.Truncated => bytes[..dice.Next(bytes.Length)],
                    _ => bytes,
                }
            );
    }

    /// <summary>First every harm for every file; after that the two that vary, half of them on the files of the map.</summary>
    private (string File, Harm Harm) Choose(int seed, Random dice)
    {
        var harms = Enum.GetValues<Harm>();
        var (round, file) = Math.DivRem(seed - 1, _files.Length);
        // Adding the file's position shifts the harm, so even one round mixes them: in round 0 the
        // first five files are flipped, truncated, emptied, removed and flipped. Four rounds give
        // each file each harm once.
        if (round < harms.Length)
            return (_files[file], harms[(round + file) % harms.Length]);
        var victims = dice.Next(2) == 0 ? _files : StoreFiles;
        return (victims[dice.Next(victims.Length)], dice.Next(4) == 0 ? Harm.Truncated : Harm.Flipped);
    }

    private string? Judge(RunFolder folder, string file, Harm harm)
    {
        // The harmed file may be missing without a copy only if the harm was its removal.
        if (
            _files.FirstOrDefault(name =>
                !File.Exists(Path.Combine(folder.DataDirectory, name))
                && !IsSetAside(folder, name)
                && (name, harm) != (file, Harm.Removed)
            ) is
            { } gone
        )
            return $"{gone} is gone.";
        // Emptied and removed files have no content left to keep, so a complaint alone is no fault
        // for them.
        if (
            harm is Harm.Flipped or Harm.Truncated
            && folder.Recall<string[]>(ComplaintsNote) is [var complaint, ..]
            && !IsSetAside(folder, file)
        )
            return $"the game could not read it and kept no copy: {complaint}";
        return null;
    }
}
