/*
 * Turns a kill into a power cut by rewriting the files of the data directory once the play launch
 * has died. Each file ends up between its last flushed content and what was written since, and the
 * inherited trial then starts the game on the result.
 */
namespace Hexhold.Workbench;

/// <summary>A kill after which the disk lacks some of what was not flushed. Nothing as of the last spare copy may be missing.</summary>
internal sealed class PowerCutSoak : KillSoak
{
    private const int SectorSize = 512;

    public override string Name => "power";

    protected override string Figure => "soak.power_cuts";

    protected override (int Short, int Full) Seeds => (8, base.Seeds.Full);

    /// <summary>
    /// With three deeds spared, the search starts at index 2, the third deed. None spared gives -1,
    /// which the caller raises to 0.
    /// </summary>
    protected override int FirstPossibleDeed(RunFolder folder, int safe) =>
        folder.Recall<int>(KillLaunches.SparedNote) - 1;

    protected override void AfterDeath(RunFolder folder, Random dice)
    {
        // From a few stray sectors to nearly everything.
        var share = Math.Pow(dice.NextDouble(), 2);
        // A fixed order gives each file the same rolls whenever a seed is repeated.
        foreach (var path in Directory.GetFiles(folder.DataDirectory).Order(StringComparer.Ordinal))
        {
            var (written, flushed) = (File.ReadAllBytes(path), Reaper.LastFlushed(folder, Path.GetFileName(path)));
            if (flushed is null && dice.NextDouble() < share / 2)
                File.Delete(path);
            else
                File.WriteAllBytes(path, Lose(written, flushed ?? [], share, dice));
        }
    }

    private static byte[] Lose(byte[] written, byte[] flushed, double share, Random dice)
    {
        if (dice.NextDouble() < share / 2)
            return flushed;
        // Brings the old content to the written length, so that each sector has a counterpart.
        // Sectors beyond the old end compare with zeros.
        Array.Resize(ref flushed, written.Length);
        for (var start = 0; start < written.Length; start += SectorSize)
        {
            var sector = written.AsSpan(start, Math.Min(SectorSize, written.Length - start));
            var old = flushed.AsSpan(start, sector.Length);
            if (sector.SequenceEqual(old) || dice.NextDouble() >= share)
                continue;
            if (dice.Next(2) == 0)
                old.CopyTo(sector);
            else
                sector.Clear();
        }
        return written;
    }
}
