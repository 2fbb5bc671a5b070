namespace Hexhold.Engine;

/// <summary>Keeps two programs from using one data directory at the same time.</summary>
public static class FolderLock
{
    /// <summary>The file's name within the directory. Deleting it while it is held would let a second program in.</summary>
    public const string FileName = "lock";

    /// <summary>A held file would block, says Linux or macOS, or is shared otherwise, says Windows.</summary>
    private static readonly int[] HeldCodes = [11, 35, unchecked((int)0x8007_0020)];

    /// <summary>Whether <see cref="Take"/> failed because another program holds the directory.</summary>
    public static bool IsHeld(Exception exception) => HeldCodes.Contains(exception.HResult);

    /// <summary>Holds the directory, making it if need be, until the result is disposed.</summary>
    /// <exception cref="IOException">Another program holds it, or the disk refuses.</exception>
    public static FileStream Take(string directory)
    {
        Directory.CreateDirectory(directory);
        var path = Path.Combine(directory, FileName);

        // Opened for reading where it exists, so that a read-only folder can still be played from.
        var access = File.Exists(path) ? FileAccess.Read : FileAccess.ReadWrite;
        return SafeFile.Insist(() => new FileStream(path, FileMode.OpenOrCreate, access, FileShare.None));
    }
}
