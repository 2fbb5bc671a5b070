namespace Hexhold.Campaigns;

/// <summary>Keeps a list's picture downloads few, by cancelling the oldest.</summary>
public sealed class AvatarDownloadPool
{
    public const int Size = 20;

    private readonly Queue<IDisposable> _downloadQueue = new();

    public void Enqueue(IDisposable download)
    {
        if (_downloadQueue.Count == Size)
            _downloadQueue.Dequeue().Dispose();
        _downloadQueue.Enqueue(download);
    }

    /// <summary>Forgets the downloads, and lets them run.</summary>
    public void Clear() => _downloadQueue.Clear();
}
