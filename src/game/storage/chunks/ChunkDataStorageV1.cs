using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Hexhold.Storage;

/// <summary>A small database of byte arrays by group and chunk id, in a chunk file and a page file.</summary>
public sealed class ChunkDataStorageV1 : IDisposable
{
    private readonly StoreFile _chunkFile;
    private readonly StoreFile _pageFile;
    private readonly ChunkFileManager _chunks;
    private readonly PageFileManager _pages;
    private readonly List<ChunkRecord> _brokenChunks;
    private byte[] _readBuffer = new byte[4096];
    private bool _isDisposed;

    /// <summary>Opens or creates both files.</summary>
    /// <exception cref="InvalidDataException">A file is no valid store.</exception>
    public ChunkDataStorageV1(
        string chunkFilePath,
        string pageFilePath,
        int pageSize,
        Func<string, Stream>? openFile = null
    )
    {
        openFile ??= OpenFile;
        try
        {
            _chunkFile = new StoreFile(openFile(chunkFilePath), nameof(ChunkFileManager), chunkFilePath);
            _chunks = new ChunkFileManager(_chunkFile);
            _pageFile = new StoreFile(openFile(pageFilePath), nameof(PageFileManager), pageFilePath);
            _pages = new PageFileManager(_pageFile, pageSize);
        }
        catch
        {
            _chunkFile?.Dispose();
            _pageFile?.Dispose();
            throw;
        }
        HashSet<int> seenPages = [];
        _brokenChunks =
        [
            .. _chunks.Chunks.Where(chunk =>
                chunk.dataSize < 0 || !_pages.IsChainSound(chunk.firstPage, chunk.dataSize, seenPages)
            ),
        ];
        IsDamaged = _brokenChunks.Count > 0 || (_chunkFile.Length - StoreFile.HeaderSize) % ChunkRecord.Size != 0;
    }

    /// <summary>The files opened, but the table ends mid-record or some chunks have lost their pages.</summary>
    public bool IsDamaged { get; }

    public static Stream OpenFile(string path) => SafeFile.Open(path);

    /// <summary>Forgets the chunks whose pages were found broken. The pages stay taken: another chunk may own them.</summary>
    public void DropBrokenChunks()
    {
        foreach (var chunk in _brokenChunks)
            _chunks.FreeChunk(chunk.groupID, chunk.chunkID);
        _brokenChunks.Clear();
    }

    public void Write(int groupID, int chunkID, ReadOnlySpan<byte> buffer)
    {
        if (!IsUsable())
            return;
        DropBrokenChunks();
        _chunks.TryFindChunk(groupID, chunkID, out var old);
        var firstPage = _pages.WriteData(old.firstPage, buffer);
        _chunks.WriteChunk(new ChunkRecord(ChunkFlags.Busy, groupID, chunkID, buffer.Length, firstPage));
    }

    /// <summary>Copies a chunk into the buffer, replacing one that is too short, and returns its size; 0 when absent.</summary>
    public int Read(int groupID, int chunkID, [NotNullIfNotNull(nameof(dstBuffer))] ref byte[]? dstBuffer)
    {
        if (!IsUsable() || !_chunks.TryFindChunk(groupID, chunkID, out var chunk) || _brokenChunks.Contains(chunk))
            return 0;
        if (dstBuffer is null || dstBuffer.Length < chunk.dataSize)
            dstBuffer = new byte[chunk.dataSize];
        return _pages.ReadData(chunk.firstPage, dstBuffer.AsSpan(0, chunk.dataSize));
    }

    /// <summary>Reads into the store's own buffer, which the next read overwrites.</summary>
    public (byte[] bytes, int count) ReadToInternalBuffer(int groupID, int chunkID)
    {
        var count = Read(groupID, chunkID, ref _readBuffer);
        return (_readBuffer, count);
    }

    public void Delete(int groupID, int chunkID)
    {
        if (!IsUsable())
            return;
        DropBrokenChunks();
        if (!_chunks.TryFindChunk(groupID, chunkID, out var chunk))
            return;
        _chunks.FreeChunk(groupID, chunkID);
        _pages.ReleasePageChain(chunk.firstPage);
    }

    /// <summary>Hands everything written to the files.</summary>
    public void Flush()
    {
        if (!IsUsable())
            return;
        _pageFile.Flush();
        _chunkFile.Flush();
    }

    public List<int> GetGroupIDs() => [.. _chunks.GroupIDs];

    public IEnumerator<int> GetGroupEnumerator() => _chunks.GroupIDs.GetEnumerator();

    public List<int> GetChunkIDs(int groupID) => [.. _chunks.ChunkIDs(groupID)];

    /// <summary>Walks the index itself: the group must not gain or lose chunks meanwhile.</summary>
    public IEnumerator<int> GetChunkEnumerator(int groupID) => _chunks.ChunkIDs(groupID).GetEnumerator();

    /// <summary>Only reports a closed store: the page file writes its table itself.</summary>
    public void DumpPAT(string title) => IsUsable();

    public void Dispose()
    {
        if (_isDisposed)
            return;
        using (_chunkFile)
        using (_pageFile)
            Flush();
        _isDisposed = true;
    }

    private bool IsUsable([CallerMemberName] string operation = "")
    {
        if (_isDisposed)
            Log.Error($"{nameof(ChunkDataStorageV1)} is disposed. Failed operation: {operation}");
        return !_isDisposed;
    }
}
