using static Hexhold.Workbench.DamageLaunches;

namespace Hexhold.Workbench;

/// <summary>
/// Damages one file of a lived-in data directory. The game must start, keep what it could not read, and lose nothing of
/// the realm to the damage of a file that does not hold it.
/// </summary>
internal sealed class DamageSoak : Soak
{
    private static readonly string[] StoreFiles =
    [
        HexMapProgressStorage.CHUNK_FILE_NAME,
        HexMapProgressStorage.PAGE_FILE_NAME,
    ];

    private RunFolder _intact = null!;
    private string[] _files = [];
    private string[] _realm = [];

    private enum Harm
    {
        Flipped,
        Truncated,
        Emptied,
        Removed,
    }

    public override string Name => "damage";

    protected override string Figure => "soak.damaged_files";

    protected override (int Short, int Full) Seeds => (16, 512);

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        using var filled = new JourneyRun(new DamageLaunches(), pictures);
        using var undamaged = new JourneyRun(new DamageLaunches(), pictures);
        if (filled.Launch(FillLaunch) is (not 0, var output))
            return [Report(seeds[0], new Trial(0, $"the deeds fail.\n{output}"))];
        undamaged.Folder.CopyFrom(_intact = filled.Folder);
        if (undamaged.Launch(StartLaunch) is (not 0, var failure))
            return [Report(seeds[0], new Trial(0, $"the start fails without any damage.\n{failure}"))];
        _realm = undamaged.Folder.Recall<string[]>(RealmNote);
        _files =
        [
            .. Directory
                .GetFiles(_intact.DataDirectory)
                .Select(path => Path.GetFileName(path))
                .Order(StringComparer.Ordinal),
        ];
        return base.TryAll(seeds, pictures);
    }

    protected override Trial Try(int seed, string? pictures)
    {
        var dice = new Random(seed);
        var (file, harm) = Choose(seed, dice);
        using var run = new JourneyRun(new DamageLaunches(), pictures);
        run.Folder.CopyFrom(_intact);
        Damage(Path.Combine(run.Folder.DataDirectory, file), harm, dice);
        var fault = run.Launch(StartLaunch, LongestLaunch) is (not 0, var output)
            ? $"the start fails.\n{output}"
            : Judge(run.Folder, file, harm);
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
            for (var flips = 1 << dice.Next(8); flips > 0; flips--)
            {
                var place = aimsAtDigits ? digits[dice.Next(digits.Length)] : dice.Next(bytes.Length);
                bytes[place] ^= (byte)(1 << dice.Next(aimsAtDigits ? 3 : 8));
            }
        }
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

    /// <summary>First every harm for every file; after that the two that vary, mostly on the files of the realm.</summary>
    private (string File, Harm Harm) Choose(int seed, Random dice)
    {
        var harms = Enum.GetValues<Harm>();
        var (round, file) = Math.DivRem(seed - 1, _files.Length);
        if (round < harms.Length)
            return (_files[file], harms[(round + file) % harms.Length]);
        var victims = dice.Next(4) == 0 ? _files : StoreFiles;
        return (victims[dice.Next(victims.Length)], dice.Next(4) == 0 ? Harm.Truncated : Harm.Flipped);
    }

    private string? Judge(RunFolder folder, string file, Harm harm)
    {
        bool IsSetAside(string name) => Directory.GetFiles(folder.DataDirectory, $"{name}.damaged*").Length > 0;

        if (
            _files.FirstOrDefault(name =>
                !File.Exists(Path.Combine(folder.DataDirectory, name))
                && !IsSetAside(name)
                && (name, harm) != (file, Harm.Removed)
            ) is
            { } gone
        )
            return $"{gone} is gone.";
        if (
            harm is Harm.Flipped or Harm.Truncated
            && folder.Recall<string[]>(ComplaintsNote) is [var complaint, ..]
            && !IsSetAside(file)
        )
            return $"the game could not read it and kept no copy: {complaint}";

        // Without its install id a directory counts as another installation's, whose realm is set aside.
        var realm = folder.Recall<string[]>(RealmNote);
        var isDisowned =
            harm == Harm.Removed
            && file is Hasher.InstallHashStr or UserDataService.CLIENT_ID_KEY
            && StoreFiles.All(IsSetAside);

        // The preferences hold the clock and what a battle spent, and a changed digit in them cannot be noticed.
        var holdsRealm = StoreFiles.Contains(file) || (file, harm) == (Prefs.FileName, Harm.Flipped);
        return holdsRealm || isDisowned || realm.SequenceEqual(_realm)
            ? null
            : $"the realm has changed.\n{Realm.Compare(_realm, realm)}";
    }
}
