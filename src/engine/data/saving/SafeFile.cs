namespace Hexhold.Engine;

/// <summary>
/// Files of the data directory. Those that the <see cref="SaveVault"/> holds are read from it and changed in it; the rest,
/// which are caches, go straight to the disk, never leave half a file behind and are never destroyed when damaged.
/// </summary>
public static class SafeFile
{
    /// <summary>Together half a second, as an antivirus or backup program holds a file for a moment.</summary>
    public const int Attempts = 6;

    /// <summary>A file system that is read-only, on Linux and macOS.</summary>
    private const int ReadOnlyCode = 30;

    /// <summary>No space and no quota left on Linux and macOS, and a full disk on Windows.</summary>
    private static readonly int[] FullDiskCodes =
    [
        28,
        122,
        69,
        unchecked((int)0x8007_0070),
        unchecked((int)0x8007_0027),
    ];

    private static readonly TimeSpan AttemptDelay = TimeSpan.FromMilliseconds(30);

    /// <summary>Whether an exception means that the disk refused, as a full or read-only one does.</summary>
    public static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;

    /// <summary>Whether the disk refused because it has no room.</summary>
    public static bool IsFull(Exception exception) => FullDiskCodes.Contains(exception.HResult);

    /// <summary>Whether the disk refused because the player may not read or write there, or cannot get there.</summary>
    public static bool IsDenied(Exception exception) =>
        exception is UnauthorizedAccessException or DirectoryNotFoundException or IOException { HResult: ReadOnlyCode };

    public static bool Exists(string path) => SaveVault.Find(path)?.Exists ?? File.Exists(path);

    public static bool HasContent(string path) =>
        SaveVault.Find(path) is { } saved ? saved.Length > 0 : new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>The file's content; null when there is no file.</summary>
    public static byte[]? Read(string path) =>
        SaveVault.Find(path) is { } saved ? (saved.Exists ? saved.ToArray() : null) : ReadFromDisk(path);

    /// <summary>Replaces a file in one step. When this throws, the old content is intact.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        if (SaveVault.Find(path) is { } saved)
            saved.Replace(content);
        else
            Replace(path, content);
    }

    public static void Delete(string path)
    {
        if (SaveVault.Find(path) is { } saved)
            saved.Remove();
        else
            Disk.Current.Delete(path);
    }

    /// <summary>Opens a file for changes in place, making it if need be.</summary>
    public static Stream Open(string path) =>
        (Stream?)SaveVault.Find(path) ?? Disk.Current.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite);

    /// <summary>Renames a damaged file out of the way, or copies one that stays in use, and logs why.</summary>
    /// <returns>Whether that was done.</returns>
    public static bool SetAside(string path, string reason, bool keepOriginal = false)
    {
        if (!Exists(path))
            return false;
        try
        {
            if (SaveVault.Find(path) is { } saved)
            {
                if (!keepOriginal)
                    saved.Remove();
                saved.Rewrite();
            }
            else if (keepOriginal)
                File.Copy(path, NameAside(path));
            else
                MoveAside(path);
            Log.Error($"Damaged file set aside: {Path.GetFileName(path)}, because {reason}");
            return true;
        }
        catch (Exception e) when (IsDiskFailure(e))
        {
            Log.Error($"Damaged file {Path.GetFileName(path)} ({reason}) could not be set aside: {e.Message}");
            return false;
        }
    }

    /// <summary>
    /// Deals with a file that its loader cannot make sense of: the next start takes it from the spare copy or, where that
    /// has nothing better, it is set aside.
    /// </summary>
    /// <returns>Whether that was done.</returns>
    public static bool Reject(string path, string reason, bool keepOriginal = false)
    {
        if (SaveVault.Find(path) is { } saved)
            SaveVault.Reject(saved);
        return SetAside(path, reason, keepOriginal);
    }

    internal static bool IsAbsence(Exception exception) =>
        exception is FileNotFoundException or DirectoryNotFoundException;

    internal static void MoveAside(string path)
    {
        if (File.Exists(path))
            Disk.Current.Move(path, NameAside(path));
    }

    /// <summary>Does what the disk may refuse for a moment, and tries again if it does.</summary>
    internal static T Insist<T>(Func<T> deed, int attempts = Attempts)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return deed();
            }
            catch (Exception e) when (IsDiskFailure(e) && !IsAbsence(e) && attempt < attempts)
            {
                Thread.Sleep(AttemptDelay * attempt);
            }
        }
    }

    /// <summary>Reads a file of the disk; null when there is none.</summary>
    internal static byte[]? ReadFromDisk(string path, int attempts = Attempts)
    {
        try
        {
            return Insist(
                () =>
                {
                    using var file = Disk.Current.Open(path, FileMode.Open, FileAccess.Read);
                    var content = new MemoryStream();
                    file.CopyTo(content);
                    return content.ToArray();
                },
                attempts
            );
        }
        catch (Exception e) when (IsAbsence(e))
        {
            return null;
        }
    }

    /// <summary>Writes over the start of a file of the disk, which may stay longer than that.</summary>
    internal static void Overwrite(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            using var file = Disk.Current.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite);
            file.Write(content);
        }
        catch (Exception e) when (IsDiskFailure(e))
        {
            // The folder may still take a new file in its place.
            Replace(path, content);
        }
    }

    /// <summary>Replaces a file of the disk in one step.</summary>
    /// <param name="isFlushed">The new content has to reach the disk first.</param>
    internal static void Replace(string path, ReadOnlySpan<byte> content, bool isFlushed = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var temporary = path + ".tmp";
        try
        {
            using (var file = Disk.Current.Open(temporary, FileMode.Create, FileAccess.ReadWrite))
            {
                file.Write(content);
                if (isFlushed)
                    Disk.Current.Flush(file);
            }
            Disk.Current.Move(temporary, path);
        }
        catch (Exception e) when (IsDiskFailure(e))
        {
            DeleteQuietly(temporary);
            throw;
        }
    }

    /// <summary>Half a file would take the room that others need.</summary>
    private static void DeleteQuietly(string path)
    {
        try
        {
            Disk.Current.Delete(path);
        }
        catch (Exception e) when (IsDiskFailure(e))
        {
            Log.Warning($"{Path.GetFileName(path)} cannot be removed: {e.Message}");
        }
    }

    private static string NameAside(string path)
    {
        var aside = path + ".damaged";
        for (var copy = 2; File.Exists(aside); copy++)
            aside = $"{path}.damaged{copy}";
        return aside;
    }
}
