using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

/// <summary>A disk that fails as it is told to, until it is disposed.</summary>
internal sealed class FaultyDisk : Disk, IDisposable
{
    private readonly Disk _healthy = Current;

    public FaultyDisk() => Current = this;

    /// <summary>The bytes that may still be written. The write that exceeds them is cut short, and later ones fail.</summary>
    public int Room { get; set; } = int.MaxValue;

    /// <summary>The files that can be neither read nor written nor renamed, as another program holds them.</summary>
    public string[] Unreadable { get; set; } = [];

    public bool FailsToFlush { get; set; }

    /// <summary>How often it still refuses before it is healthy again.</summary>
    public int Refusals { get; set; } = int.MaxValue;

    public void Dispose() => Current = _healthy;

    public override FileStream Open(string path, FileMode mode, FileAccess access) =>
        Unreadable.Contains(Path.GetFileName(path))
            ? throw Refusal("Input/output error")
            : new File(path, mode, access, this);

    public override void Move(string from, string to)
    {
        if (Unreadable.Contains(Path.GetFileName(from)))
            throw Refusal("Input/output error");
        Take(0);
        base.Move(from, to);
    }

    public override void Flush(FileStream file)
    {
        if (FailsToFlush)
            throw new IOException("Input/output error");
    }

    private IOException Refusal(string message)
    {
        if (--Refusals == 0)
            (Room, Unreadable, Refusals) = (int.MaxValue, [], int.MaxValue);
        return new IOException(message);
    }

    private int Take(int count)
    {
        if (Room <= 0)
            throw Refusal("No space left on device");
        var taken = Math.Min(Room, count);
        Room -= count;
        return taken;
    }

    private sealed class File(string path, FileMode mode, FileAccess access, FaultyDisk disk)
        : FileStream(path, mode, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)
    {
        public override void Write(byte[] buffer, int offset, int count)
        {
            var taken = disk.Take(count);
            base.Write(buffer, offset, taken);
            if (taken < count)
                throw new IOException("No space left on device");
        }
    }
}
