namespace Hexhold.Baker;

/// <summary>Finished work by fingerprint, in one folder that all of a user's checkouts share.</summary>
internal sealed class BakeCache(string folder)
{
    /// <summary>Raise this when the baker makes different bytes from the same drawing.</summary>
    private const int Version = 2;
    private const long BudgetBytes = 1L << 30;

    public static BakeCache ForUser()
    {
        var data = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create
        );
        return new BakeCache(Directory.CreateDirectory(Path.Combine(data, "HexholdBaker")).FullName);
    }

    public byte[] GetOrMake(Fingerprint key, Func<byte[]> make)
    {
        var path = Path.Combine(folder, key.With(Version).ToString());
        if (TryRead(path) is { } cached)
            return cached;
        var bytes = make();
        AtomicFile.Write(path, bytes);
        return bytes;
    }

    /// <summary>Drops what has gone unused the longest until the folder fits its budget.</summary>
    public void Prune()
    {
        long kept = 0;
        foreach (var file in new DirectoryInfo(folder).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
        {
            kept += file.Exists ? file.Length : 0;
            if (kept > BudgetBytes)
                file.Delete();
        }
    }

    private static byte[]? TryRead(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return File.ReadAllBytes(path);
        }
        catch (IOException)
        {
            // Another bake has just pruned it.
            return null;
        }
    }
}
