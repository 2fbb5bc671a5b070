namespace Hexhold.Engine;

/// <summary>A saved file as the game has it. It knows which of its blocks the disk still lacks.</summary>
internal sealed class SavedFile : MemoryStream
{
    // A save of the world changes a thousand scattered places, which is too many to write one by one.
    private const int BlockSize = 2048;

    /// <summary>Stands for the length of a file on the disk that has yet to be renamed out of the way.</summary>
    private const long Unwanted = -2;

    private readonly string _path;
    private readonly List<int> _changedBlocks = [];
    private long _lengthOnDisk;
    private FileSum? _sum;

    public SavedFile(string path, byte[]? onDisk)
    {
        _path = path;
        Name = Path.GetFileName(path);
        if (onDisk is not null)
            Replace(onDisk);
        _changedBlocks.Clear();
        _lengthOnDisk = StoredLength;
    }

    public string Name { get; }

    public bool Exists { get; private set; }

    public bool IsChanged => _changedBlocks.Count > 0 || StoredLength != _lengthOnDisk;

    public FileSum Sum => _sum ??= Exists ? FileSum.Of(Content) : FileSum.Absent;

    public ReadOnlySpan<byte> Content => GetBuffer().AsSpan(0, (int)Length);

    private long StoredLength => Exists ? Length : FileChange.Absent;

    /// <summary>Gives the file another content.</summary>
    public void Replace(ReadOnlySpan<byte> content)
    {
        Position = 0;
        Write(content);
        SetLength(content.Length);
    }

    public void Remove()
    {
        SetLength(0);
        Exists = false;
    }

    /// <summary>Has the disk's file renamed out of the way and written anew.</summary>
    public void Rewrite()
    {
        _lengthOnDisk = Unwanted;
        _changedBlocks.Clear();
        for (var block = 0; block * BlockSize < Length; block++)
            _changedBlocks.Add(block);
    }

    // The other ways of writing end up here in a derived stream.
    public override void Write(byte[] buffer, int offset, int count)
    {
        var (start, end) = ((int)Math.Min(Position, Length), (int)Position + count);
        for (var block = start / BlockSize; block * BlockSize < end; block++)
        {
            var from = Math.Max(block * BlockSize, (int)Position);
            var to = Math.Min((block + 1) * BlockSize, end);
            var isSame =
                end <= Length
                && Content[from..to].SequenceEqual(buffer.AsSpan(offset + from - (int)Position, to - from));
            if (!isSame && _changedBlocks.BinarySearch(block) is < 0 and var place)
                _changedBlocks.Insert(~place, block);
        }
        base.Write(buffer, offset, count);
        (Exists, _sum) = (true, null);
    }

    public override void SetLength(long value)
    {
        base.SetLength(value);
        (Exists, _sum) = (true, null);
    }

    /// <summary>Stays open for the next user.</summary>
    public override void Close() { }

    /// <summary>Adds the changed blocks to a record, neighbours as one, or the whole content.</summary>
    public void Describe(Stream record, bool isWhole)
    {
        if (isWhole || _changedBlocks.Count == 0)
            record.Write(FileChange.Encode(Name, StoredLength, 0, isWhole ? Content : []));
        else
            for (var index = 0; NextRun(ref index, out var offset, out var bytes); )
                record.Write(FileChange.Encode(Name, StoredLength, offset, bytes));
    }

    /// <summary>Brings the disk's file up to date.</summary>
    public void Store()
    {
        if (!TryUpdate())
        {
            if (_lengthOnDisk == Unwanted)
                SafeFile.MoveAside(_path);
            if (Exists)
                SafeFile.Replace(_path, Content);
            else
                Disk.Current.Delete(_path);
        }
        _changedBlocks.Clear();
        _lengthOnDisk = StoredLength;
    }

    /// <summary>Whether the disk still has what was written to it.</summary>
    public bool IsIntact()
    {
        try
        {
            using var file = Disk.Current.Open(_path, FileMode.Open, FileAccess.Read);
            return FileSum.Of(file) == Sum;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            return !Exists && SafeFile.IsAbsence(e);
        }
    }

    /// <summary>Fails where the file has gone or changed, and where its folder may still take a new one in its place.</summary>
    private bool TryUpdate()
    {
        if (!Exists || _lengthOnDisk < 0)
            return false;
        try
        {
            using var file = Disk.Current.Open(_path, FileMode.Open, FileAccess.ReadWrite);
            if (file.Length != _lengthOnDisk)
                return false;
            for (var index = 0; NextRun(ref index, out var offset, out var bytes); )
            {
                file.Position = offset;
                file.Write(bytes);
            }
            if (Length != file.Length)
                file.SetLength(Length);
            return true;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            return false;
        }
    }

    private bool NextRun(ref int index, out int offset, out ReadOnlySpan<byte> bytes)
    {
        offset = 0;
        bytes = default;
        if (index == _changedBlocks.Count)
            return false;
        var first = index++;
        while (index < _changedBlocks.Count && _changedBlocks[index] == _changedBlocks[index - 1] + 1)
            index++;

        // The file may have become shorter since a block was changed.
        offset = (int)Math.Min(_changedBlocks[first] * BlockSize, Length);
        bytes = Content[offset..(int)Math.Min((_changedBlocks[index - 1] + 1) * BlockSize, Length)];
        return true;
    }
}
