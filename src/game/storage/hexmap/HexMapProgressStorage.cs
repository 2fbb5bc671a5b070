using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Hexhold.Storage;

/// <summary>
/// The local save of the hex maps, the squads and the player: one JSON record to a chunk, written as things change.
/// This file keeps the store itself; what is saved in it is in the other half of the class.
/// </summary>
public sealed partial class HexMapProgressStorage : IProgressStorage
{
    public const string CHUNK_FILE_NAME = BASE_FILE_NAME + "_ch1";
    public const string PAGE_FILE_NAME = BASE_FILE_NAME + "_pg1";

    private const string NAME = nameof(HexMapProgressStorage);
    private const string BASE_FILE_NAME = "9a2be73cab0fed1bf9c479d1cb04e5ca";
    private const int PAGE_SIZE = 128;

    private readonly string _chunkPath = FilePrefs.Path + CHUNK_FILE_NAME;
    private readonly string _pagePath = FilePrefs.Path + PAGE_FILE_NAME;
    private readonly FieldJsonWriter _json = new();
    private ChunkDataStorageV1? _storage;
    private bool? _isCopyKept;
    private bool _isInBatch;

    /// <exception cref="InvalidDataException">The files are no valid store.</exception>
    public void OpenStorage()
    {
        if (_storage != null)
            return;
        if (SafeFile.HasContent(_chunkPath) != SafeFile.HasContent(_pagePath))
            throw new InvalidDataException($"{NAME}: one of the two files is empty or missing");
        _storage = new ChunkDataStorageV1(_chunkPath, _pagePath, PAGE_SIZE);
        if (_storage.IsDamaged)
        {
            KeepCopy("some records are cut off", isDamage: true);
            Change(_storage.DropBrokenChunks);
        }
    }

    public void FlushStorage() => Change(() => { });

    public void CloseStorage()
    {
        _storage?.Dispose();
        _storage = null;
        _bareHexes.Clear();
    }

    public void WipeStorage()
    {
        CloseStorage();
        try
        {
            SafeFile.Delete(_chunkPath);
            SafeFile.Delete(_pagePath);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"{NAME}: Failed to wipe storage: {_chunkPath}  or  {_pagePath}. See exception below.\n{e}");
        }
    }

    /// <summary>Closes the store, renames its files out of the way, and tells whether there was anything in them.</summary>
    public bool SetAside(string reason)
    {
        CloseStorage();
        if (!SafeFile.HasContent(_chunkPath) && !SafeFile.HasContent(_pagePath))
            return false;
        SafeFile.SetAside(_chunkPath, reason);
        SafeFile.SetAside(_pagePath, reason);
        return true;
    }

    /// <summary>Gives up the files because they are no valid store.</summary>
    public void Reject(string reason)
    {
        CloseStorage();
        SafeFile.Reject(_chunkPath, reason);
        SafeFile.Reject(_pagePath, reason);
    }

    /// <summary>The bytes of a record as they are stored, valid until the next call.</summary>
    public ReadOnlySpan<byte> SerializeData(object data) => _json.Write(data).AsTightBytes();

    private bool IsOpen(string operation)
    {
        if (_storage is null)
            Log.Error($"{NAME} is closed. Failed operation: {operation}");
        return _storage != null;
    }

    private void SerializeAndSaveData(
        object data,
        ChunkGroupID groupID,
        int chunkID,
        [CallerMemberName] string operation = ""
    )
    {
        if (IsOpen(operation))
            Change(() => _storage!.Write((int)groupID, chunkID, SerializeData(data)));
    }

    private void Delete(ChunkGroupID groupID, int chunkID, [CallerMemberName] string operation = "")
    {
        if (IsOpen(operation))
            Change(() => _storage!.Delete((int)groupID, chunkID));
    }

    private void DeleteAllBut(ChunkGroupID groupID, IEnumerable<int> keptIDs)
    {
        foreach (var chunkID in _storage!.GetChunkIDs((int)groupID).Except(keptIDs))
            Delete(groupID, chunkID);
    }

    /// <summary>Makes many changes and flushes them together.</summary>
    private void Batch(Action changes)
    {
        _isInBatch = true;
        try
        {
            changes();
        }
        finally
        {
            _isInBatch = false;
            FlushStorage();
        }
    }

    /// <summary>Makes a change and flushes it.</summary>
    private void Change(Action change)
    {
        change();
        if (!_isInBatch)
            _storage?.Flush();
    }

    private T? LoadProgressData<T>(ChunkGroupID groupID, int chunkID)
        where T : class
    {
        if (_storage is null && !IsOpen($"{nameof(LoadProgressData)}<{typeof(T)}>"))
            return null;
        var (bytes, count) = _storage!.ReadToInternalBuffer((int)groupID, chunkID);
        var json = bytes.ToStringUnsafe(StringType.Tight, count);
        if (json.IsNullOrWhiteSpace())
            return null;
        try
        {
            var record = FieldJson.Read<T>(json);
            return record is null || SavedRecordCheck.IsInPlace(record, groupID, chunkID)
                ? record
                : throw new JsonException("The record belongs under another id.");
        }
        catch (JsonException e)
        {
            Log.Error(
                $"{NAME}.{nameof(LoadProgressData)}<{typeof(T)}>: failed to deserialize progress data: group/ID={groupID}/{chunkID} json={json}\n{e.Message}"
            );
            Discard(groupID, chunkID, "a record is unreadable", isDamage: true);
            return null;
        }
    }

    /// <summary>Loads a record and builds the game's object from it; design data may have changed since it was saved.</summary>
    private T? Build<TRecord, T>(
        ChunkGroupID groupID,
        int chunkID,
        Func<TRecord, T> build,
        [CallerMemberName] string operation = ""
    )
        where TRecord : class
        where T : class
    {
        if (LoadProgressData<TRecord>(groupID, chunkID) is not { } record)
            return null;
        try
        {
            if (SavedRecordCheck.DropUnsoundItems(record))
                KeepCopy("a record holds unknown items");
            return build(record);
        }
        catch (Exception e)
        {
            Log.Error(
                $"{NAME}.{operation}: failed to create {typeof(T).Name} from group/chunk={groupID}/{chunkID}\n{e}"
            );
            Discard(groupID, chunkID, "a record makes no sense");
            return null;
        }
    }

    private ChunkDataLoader<T> LoadAll<T>(
        ChunkGroupID groupID,
        Func<ChunkGroupID, int, T?> load,
        [CallerMemberName] string operation = ""
    )
        where T : class => new(groupID, IsOpen(operation) ? _storage!.GetChunkIDs((int)groupID) : [], load);

    /// <summary>Once it is safe in the copy, a bad record goes, or every start would make another copy for it.</summary>
    private void Discard(ChunkGroupID groupID, int chunkID, string reason, bool isDamage = false)
    {
        _bareHexes.Remove((groupID, chunkID));
        if (KeepCopy(reason, isDamage))
            Delete(groupID, chunkID);
    }

    /// <summary>The game goes on with what is intact and overwrites the rest, so the files are first copied as they are.</summary>
    /// <param name="isDamage">The bytes are bad, and not merely older than the design data.</param>
    public bool KeepCopy(string reason, bool isDamage = false) =>
        _isCopyKept ??= isDamage
            ? SafeFile.Reject(_chunkPath, reason, keepOriginal: true)
                & SafeFile.Reject(_pagePath, reason, keepOriginal: true)
            : SafeFile.SetAside(_chunkPath, reason, keepOriginal: true)
                & SafeFile.SetAside(_pagePath, reason, keepOriginal: true);
}
