namespace Hexhold.Engine;

/// <summary>Keeps two programs from using one data directory at the same time.</summary>
public static class FolderLock
{
    /// <summary>The file's name within the directory. Deleting it while it is held would let a second program in.</summary>
    public const string FileName = "lock";

    /// <summary>Holds the directory, making it if need be, until the result is disposed.</summary>
    /// <exception cref="IOException">Another program holds it, or the disk refuses.</exception>
    public static FileStream Take(string directory)
    {
        Directory.CreateDirectory(directory);
        var path = Path.Combine(directory, FileName);

        // Opened for reading where it exists, so that a read-only folder can still be played from.
        var access = File.Exists(path) ? FileAccess.Read : FileAccess.ReadWrite;
        return new FileStream(path, FileMode.OpenOrCreate, access, FileShare.None);
    }
}
