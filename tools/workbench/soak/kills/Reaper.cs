using System.Diagnostics;

namespace Hexhold.Workbench;

/// <summary>Counts the writes to saved files and, given a moment, kills the process outright when it has come.</summary>
internal sealed class Reaper
{
    /// <summary>The note that tells a death by this class from any other.</summary>
    public const string DeathNote = "death";

    private readonly Moment? _moment;

    public Reaper(Moment? moment)
    {
        _moment = moment;
        SafeFile.Open = (path, mode) => new WatchedFile(path, mode, this);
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

    /// <summary>Counts a write, and gives the share of it that is made if it is the fatal one.</summary>
    private double? CountWrite()
    {
        var write = WritesByFrame.GetValueOrDefault(Time.Frame);
        WritesByFrame[Time.Frame] = write + 1;
        return _moment is not null && (Time.Frame, write).CompareTo((_moment.Frame, _moment.Write)) >= 0
            ? _moment.Share
            : null;
    }

    private sealed class WatchedFile(string path, FileMode mode, Reaper reaper)
        : FileStream(path, mode, FileAccess.ReadWrite, FileShare.Read, bufferSize: 0)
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
