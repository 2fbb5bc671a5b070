namespace Hexhold.Engine;

/// <summary>
/// What every saved file held when the last frame that saved had ended. Files that differ from it have been damaged or
/// have lost writes to a power cut, however sensible each of them looks.
/// </summary>
internal sealed class SaveSeal
{
    public const string FileName = "save.seal";

    private readonly MemoryStream _buffer = new();
    private readonly BinaryWriter _writer;

    public SaveSeal() => _writer = new BinaryWriter(_buffer);

    /// <summary>Counts the frames that saved, which tells the older of two sound sets of files.</summary>
    public long Sequence { get; set; }

    /// <summary>The run that wrote it has ended in good order.</summary>
    public bool IsClosed { get; set; }

    public Dictionary<string, FileSum> Files { get; } = [];

    /// <summary>Null for bytes that are no seal.</summary>
    public static SaveSeal? Decode(byte[] bytes)
    {
        var size = bytes.Length - sizeof(uint);
        if (size <= 0 || Crc.Of(bytes.AsSpan(0, size)) != BitConverter.ToUInt32(bytes, size))
            return null;
        using var reader = new BinaryReader(new MemoryStream(bytes, 0, size));
        var seal = new SaveSeal { Sequence = reader.ReadInt64(), IsClosed = reader.ReadBoolean() };
        while (reader.BaseStream.Position < size)
            seal.Files[reader.ReadString()] = new FileSum(reader.ReadInt64(), reader.ReadUInt32());
        return seal;
    }

    /// <summary>The seal as it is stored, valid until the next call.</summary>
    public ReadOnlySpan<byte> Encode()
    {
        _buffer.SetLength(0);
        _writer.Write(Sequence);
        _writer.Write(IsClosed);
        foreach (var (name, sum) in Files)
        {
            _writer.Write(name);
            _writer.Write(sum.Length);
            _writer.Write(sum.Checksum);
        }
        _writer.Write(Crc.Of(Written));
        return Written;
    }

    private ReadOnlySpan<byte> Written => _buffer.GetBuffer().AsSpan(0, (int)_buffer.Length);
}
