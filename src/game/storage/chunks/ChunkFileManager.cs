/*
 * Maps a group and chunk id to a slot, and a slot to its record, with the file as the lasting
 * copy. The constructor checks the header and loads the busy records; after that, lookups are
 * answered from memory, and a change goes to the file first, then to the index. _groups, _chunks
 * and _busyChunksBitmap describe the same slots, so they must stay in step. The page chains that
 * the records name are the caller's to write and release.
 */
namespace Hexhold.Storage;

using ChunkIndices = System.Collections.Generic.Dictionary<int, int>;

/// <summary>The chunk file: a table of records, indexed in memory by group and chunk id.</summary>
internal sealed class ChunkFileManager
{
    private const uint CHUNK_FILE_SIGNATURE = 0xBADC0DE0;
    private const int INCREASE_CHUNK_RECORDS = 256;

    private readonly StoreFile _file;
    private readonly Bitmap _busyChunksBitmap = new(0);
    private readonly Dictionary<int, ChunkIndices> _groups = [];
    private ChunkRecord[] _chunks = [];

    public ChunkFileManager(StoreFile file)
    {
        _file = file;
        var recordSize = file.OpenHeader(CHUNK_FILE_SIGNATURE, ChunkRecord.Size);
        if (recordSize != ChunkRecord.Size)
            throw file.Damage($"Bad chunkRecordSize={recordSize}");
        LoadChunkTableFromFile();
    }

    public IEnumerable<int> GroupIDs => _groups.Keys;

    public IEnumerable<ChunkRecord> Chunks =>
        _groups.Values.SelectMany(group => group.Values).Select(slot => _chunks[slot]);

    public IEnumerable<int> ChunkIDs(int groupID) => _groups.TryGetValue(groupID, out var group) ? group.Keys : [];

    public bool TryFindChunk(int groupID, int chunkID, out ChunkRecord chunk)
    {
        var slot = FindSlot(groupID, chunkID);
        // On a miss the record is all zeros, and its firstPage of 0 tells
        // PageFileManager.WriteData to start a new chain.
        chunk = slot < 0 ? default : _chunks[slot];
        return slot >= 0;
    }

    public void WriteChunk(ChunkRecord chunk)
    {
        // Rewriting a chunk in place with the same size leaves its record equal, and then the
        // table is not touched.
        var slot = FindSlot(chunk.groupID, chunk.chunkID);
        if (slot < 0)
            slot = FindFreeSlot();
        else if (_chunks[slot] == chunk)
            return;
        WriteSlot(slot, chunk);
        Index(slot, chunk);
    }

    public void FreeChunk(int groupID, int chunkID)
    {
        var slot = FindSlot(groupID, chunkID);
        if (slot < 0)
            return;
        WriteSlot(slot, _chunks[slot] with { flags = _chunks[slot].flags & ~ChunkFlags.Busy });
        _busyChunksBitmap.SetFree(slot);
        _groups[groupID].Remove(chunkID);
    }

    /// <summary>
    /// The cast comes before the product, which could overflow an int; slot 3 lies at 8 + 24 * 3 =
    /// 80.
    /// </summary>
    private static long CalcFileOffsetForChunk(int index) => StoreFile.HeaderSize + (long)ChunkRecord.Size * index;

    private int FindSlot(int groupID, int chunkID) =>
        _groups.TryGetValue(groupID, out var group) && group.TryGetValue(chunkID, out var slot) ? slot : -1;

    /// <summary>
    /// Reserves nothing: Index marks the slot busy later. The slots below the lowest free one are
    /// already in the file, so writing it leaves no gap.
    /// </summary>
    private int FindFreeSlot()
    {
        if (_busyChunksBitmap.freeCount == 0)
            CreateOrGrowChunkTable(INCREASE_CHUNK_RECORDS);
        return _busyChunksBitmap.FindFree();
    }

    private void WriteSlot(int slot, ChunkRecord chunk)
    {
        Span<byte> bytes = stackalloc byte[ChunkRecord.Size];
        chunk.Write(bytes);
        _file.Write(CalcFileOffsetForChunk(slot), bytes);
    }

    private void Index(int slot, ChunkRecord chunk)
    {
        if (!_groups.TryGetValue(chunk.groupID, out var group))
            _groups[chunk.groupID] = group = [];
        group[chunk.chunkID] = slot;
        _chunks[slot] = chunk;
        _busyChunksBitmap.SetBusy(slot);
    }

    private void CreateOrGrowChunkTable(int slots)
    {
        Array.Resize(ref _chunks, _chunks.Length + slots);
        _busyChunksBitmap.AddBitCount(slots);
    }

    private void LoadChunkTableFromFile()
    {
        var table = new byte[_file.Length - StoreFile.HeaderSize];
        // The division drops a record cut short: 50 bytes give 2 slots.
        var slots = _file.Read(StoreFile.HeaderSize, table) / ChunkRecord.Size;
        CreateOrGrowChunkTable(slots + INCREASE_CHUNK_RECORDS);
        for (var slot = 0; slot < slots; slot++)
            if (ChunkRecord.Read(table.AsSpan(slot * ChunkRecord.Size)) is { IsBusy: true } chunk)
                Index(slot, chunk);
    }
}
