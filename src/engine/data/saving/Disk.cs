using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Hexhold.Engine;

/// <summary>The calls through which the game reaches its data directory. A host may replace them to watch or break them.</summary>
public class Disk
{
    /// <summary>The error of a file system that flushes nothing.</summary>
    private const int Unsupported = 22;

    public static Disk Current { get; set; } = new();

    /// <summary>Opens a file unbuffered, so that a write fails where it is made and not at some later flush.</summary>
    public virtual FileStream Open(string path, FileMode mode, FileAccess access) =>
        new(path, mode, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);

    /// <summary>Renames a file, over another if need be.</summary>
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);

    public virtual void Delete(string path) => File.Delete(path);

    /// <summary>Waits until what was written to a file would outlast a power cut.</summary>
    public virtual void Flush(FileStream file)
    {
        // The framework's own flush says nothing of an error, and the system reports it only once. On Linux it would
        // do the same again.
        if (
            !OperatingSystem.IsWindows()
            && fsync(file.SafeFileHandle) != 0
            && Marshal.GetLastPInvokeError() != Unsupported
        )
            throw new IOException(Marshal.GetLastPInvokeErrorMessage(), Marshal.GetLastPInvokeError());
        if (!OperatingSystem.IsLinux())
            file.Flush(flushToDisk: true);
    }

    [DllImport("libc", SetLastError = true)]
    private static extern int fsync(SafeFileHandle file);
}
