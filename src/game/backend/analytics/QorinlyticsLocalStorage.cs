/*
 * Turns serialized events into batch texts and keeps the list of those awaiting upload.
 * BufferEvent opens a batch with a header, appends events and closes the batch once it reaches the
 * preferred size. Closing puts the text into _lastSavedBatch and into a file, so a batch just
 * closed can be uploaded without reading it back. The uploader calls GetNextBatchPath, then
 * LoadBatchData, and RemoveBatchFile once the batch is done with.
 */
using System.Text;

namespace Hexhold.Backend;

/// <summary>Collects events into batches, and keeps each finished batch in an enciphered file until it is uploaded.</summary>
internal sealed class QorinlyticsLocalStorage
{
    private const string _eventSeparator = ",\n";
    private const string _batchFolderWithSlash = "stats/";

    /// <summary>While set, a full batch keeps growing.</summary>
    public bool forbidFileOperations;

    private readonly string _directory = FilePrefs.Path;
    private readonly int _preferredBatchSize;
    private readonly StringBuilder _buffer;
    private readonly Qorinlytics.BatchHeaderEvent_Internal _batchHeaderEvent;
    /// <summary>
    /// Paths are relative to _directory, such as "stats/name.ext"; FilePrefs is given them in this
    /// form, and RemoveBatchFile puts the directory in front.
    /// </summary>
    private readonly List<string> _savedBatchPaths = [];
    private (string Path, string Data)? _lastSavedBatch;

    public QorinlyticsLocalStorage(string clientId, string sessionGuid, int preferredBatchSize)
    {
        _preferredBatchSize = preferredBatchSize;
        // The extra 8192 characters leave room for the last event, which may carry a batch past
        // the preferred size.
        _buffer = new StringBuilder(preferredBatchSize + 8192);
        _batchHeaderEvent = new(clientId, sessionGuid);
        Attempt(
            () =>
                _savedBatchPaths.AddRange(
                    Directory
                        .GetFiles(_directory + _batchFolderWithSlash)
                        .Select(file => _batchFolderWithSlash + Path.GetFileName(file))
                ),
            when: Directory.Exists(_directory + _batchFolderWithSlash)
        );
    }

    public bool isBufferEmpty => _buffer.Length == 0;
    public bool isBufferFull => _buffer.Length >= _preferredBatchSize;

    public IReadOnlyList<string> GetSavedBatchPaths() => _savedBatchPaths;

    public void BufferEvent(Qorinlytics.Event analyticsEvent)
    {
        // The batch is full here only if it grew while file operations were forbidden; closing it
        // first puts the new event into a fresh batch.
        if (isBufferFull)
            SaveBufferToBatchFile();
        if (isBufferEmpty)
        {
            _buffer.Append("[\n").Append(_batchHeaderEvent.Serialize());
            // Raised after the header is written, so that the next batch carries the next number.
            _batchHeaderEvent.BatchId++;
        }
        _buffer.Append(_eventSeparator).Append(analyticsEvent.Serialize());
        if (isBufferFull)
            SaveBufferToBatchFile();
    }

    public void SaveBufferToBatchFile()
    {
        if (isBufferEmpty || forbidFileOperations)
            return;
        var data = _buffer.Append("\n]").ToString();
        var path = _batchFolderWithSlash + Path.GetRandomFileName();
        _buffer.Clear();
        // Set before the write, so that the batch can still be uploaded in this run if the write
        // fails.
        _lastSavedBatch = (path, data);
        Attempt(() =>
        {
            FilePrefs.SetBytesSafe(path, data.ToByteArrayUnsafe(StringType.Tight));
            _savedBatchPaths.Add(path);
        });
    }

    /// <summary>The newest batch that is not uploaded yet.</summary>
    public string? GetNextBatchPath() => _lastSavedBatch?.Path ?? _savedBatchPaths.LastOrDefault();

    /// <summary>The text of a batch; null when its file is unreadable.</summary>
    public string? LoadBatchData(string path)
    {
        string? data = null;
        // The text in memory is handed out once; a later attempt at the same path reads the file.
        if (_lastSavedBatch?.Path == path)
            (data, _lastSavedBatch) = (_lastSavedBatch.Value.Data, null);
        else
            Attempt(() => data = FilePrefs.GetBytesSafe(path)?.ToStringUnsafe(StringType.Tight));
        return data;
    }

    public void RemoveBatchFile(string path) =>
        Attempt(() =>
        {
            File.Delete(_directory + path);
            _savedBatchPaths.Remove(path);
        });

    /// <summary>Analytics is never worth troubling the player: a file that fails is passed over.</summary>
    private static void Attempt(Action fileOperation, bool when = true)
    {
        try
        {
            fileOperation.InvokeIf(when);
        }
        catch (Exception e) when (FilePrefs.IsUnreadable(e))
        {
            Log.Info("[Qorinlytics] A batch file was passed over: " + e.Message);
        }
    }
}
