/*
 * Damages one named file in a directory: deletes it, halves it, or zeroes its start while keeping
 * its length.
 */
namespace Hexhold.Workbench;

/// <summary>Damage to a file of the data directory.</summary>
internal sealed record Harm(string File, HarmKind Kind)
{
    private const int SectorSize = 512;

    public void Do(string directory)
    {
        var path = Path.Combine(directory, File);
        if (Kind == HarmKind.Deleted)
        {
            System.IO.File.Delete(path);
            return;
        }
        using var file = new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        // A file of 1001 bytes is cut to 500. Zeroing covers at most 512 bytes, and a file of 100
        // gets just 100.
        if (Kind == HarmKind.Truncated)
            file.SetLength(file.Length / 2);
        else
            file.Write(new byte[Math.Min(SectorSize, file.Length)]);
    }
}

internal enum HarmKind
{
    Deleted,
    Truncated,
    Zeroed,
}
