using System.Diagnostics;

namespace Hexhold.Workbench;

/// <summary>Counts the writes to saved files and, given a moment, kills the process outright when it has come.</summary>
internal sealed class Reaper
{
    /// <summary>The note that tells a death by this class from any other.</summary>
    public const string DeathNote = "death";

    private const string FlushedNote = "flushed-";

    private readonly Moment? _moment;

    public Reaper(Moment? moment)
    {
        _moment = moment;
        Disk.Current = new WatchedDisk(this);
        Streams.EveryUpdate.Subscribe(_ =>
        {
            if (Time.Frame > moment?.Frame)
                Kill("outside any save");
        });
    }

    public Dictionary<int, int> WritesByFrame { get; } = [];

    public static void Kill(string when)
    {
        Launch.Current.SaveNotes();
        Launch.Current.Folder.Remember(DeathNote, $"in frame {Time.Frame}, {when}");
        Process.GetCurrentProcess().Kill();
        Thread.Sleep(Timeout.Infinite);
    }

    /// <summary>What a file held when it was last flushed to the disk; null if it never was.</summary>
    public static byte[]? LastFlushed(RunFolder folder, string file) =>
        folder.Remembers(FlushedNote + file) ? folder.Recall<byte[]>(FlushedNote + file) : null;

    /// <summary>Counts a write, and gives the share of it that is made if it is the fatal one.</summary>
    private double? CountWrite()
    {
        var write = WritesByFrame.GetValueOrDefault(Time.Frame);
        WritesByFrame[Time.Frame] = write + 1;
        return _moment is not null && (Time.Frame, write).CompareTo((_moment.Frame, _moment.Write)) >= 0
            ? _moment.Share
            : null;
    }

    private sealed class WatchedDisk(Reaper reaper) : Disk
    {
        public override FileStream Open(string path, FileMode mode, FileAccess access) =>
            new WatchedFile(path, mode, access, reaper);

        // A temporary file is about to be renamed into place.
        public override void Flush(FileStream file) =>
            Launch.Current.Folder.Remember(
                FlushedNote + Path.GetFileName(file.Name).Replace(".tmp", ""),
                File.ReadAllBytes(file.Name)
            );
    }

    private sealed class WatchedFile(string path, FileMode mode, FileAccess access, Reaper reaper)
        : FileStream(path, mode, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)
    {
        // The other ways of writing end up here in a derived stream.
        public override void Write(byte[] buffer, int offset, int count)
        {
            var share = reaper.CountWrite();
            var written = (int)(count * (share ?? 1));
            base.Write(buffer, offset, written);
            if (share is not null)
                Kill($"after {written} of {count} bytes for {Path.GetFileName(Name)}");
        }
    }
}
