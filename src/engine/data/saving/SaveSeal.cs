namespace Hexhold.Engine;

/// <summary>
/// What every saved file held when a frame that saved had ended. Files that differ from it have been damaged or have
/// lost writes to a power cut, however sensible each of them looks.
/// </summary>
internal sealed class SaveSeal
{
    private readonly MemoryStream _buffer = new();
    private readonly BinaryWriter _writer;

    public SaveSeal() => _writer = new BinaryWriter(_buffer);

    /// <summary>A copy, which stays as it is.</summary>
    public SaveSeal(SaveSeal other)
        : this() =>
        (Sequence, Time, Untold, Files) = (other.Sequence, other.Time, other.Untold, other.Files.ToDictionary());

    /// <summary>Counts the frames that saved, which tells the older of two sound sets of files.</summary>
    public long Sequence { get; set; }

    /// <summary>In universal time; the default value for a seal of version 1.1.</summary>
    public DateTime Time { get; private set; }

    /// <summary>
    /// The run that made the seal. It takes the place of the time's fraction of a second, which nobody needs, because the
    /// layout of a seal was settled before runs had to be told apart.
    /// </summary>
    public long Run => Time.Ticks % TimeSpan.TicksPerSecond;

    /// <summary>What the player has yet to be told of the saves.</summary>
    public SaveCondition Untold { get; set; }

    public Dictionary<string, FileSum> Files { get; } = [];

    private ReadOnlySpan<byte> Written => _buffer.GetBuffer().AsSpan(0, (int)_buffer.Length);

    /// <summary>Null for bytes that are no seal.</summary>
    /// <param name="isEarlier">Version 1.1 had a flag in the place of the time.</param>
    public static SaveSeal? Decode(byte[] bytes, bool isEarlier = false)
    {
        var size = bytes.Length - sizeof(uint);
        if (size <= 0 || Crc.Of(bytes.AsSpan(0, size)) != BitConverter.ToUInt32(bytes, size))
            return null;
        using var reader = new BinaryReader(new MemoryStream(bytes, 0, size));
        var seal = new SaveSeal { Sequence = reader.ReadInt64() };
        if (isEarlier)
            reader.ReadBoolean();
        else
            (seal.Time, seal.Untold) = (
                new DateTime(reader.ReadInt64(), DateTimeKind.Utc),
                (SaveCondition)reader.ReadByte()
            );
        while (reader.BaseStream.Position < size)
            seal.Files[reader.ReadString()] = new FileSum(reader.ReadInt64(), reader.ReadUInt32());
        return seal;
    }

    /// <summary>A number for a new run, which no other is likely to have.</summary>
    public static long NameRun() => (uint)Guid.NewGuid().GetHashCode() % TimeSpan.TicksPerSecond;

    /// <summary>Dates the seal, and names the run that makes it.</summary>
    public void Stamp(DateTime time, long run) => Time = time.AddTicks(run - time.Ticks % TimeSpan.TicksPerSecond);

    /// <summary>The seal as it is stored, valid until the next call.</summary>
    public ReadOnlySpan<byte> Encode()
    {
        _buffer.SetLength(0);
        _writer.Write(Sequence);
        _writer.Write(Time.Ticks);
        _writer.Write((byte)Untold);
        foreach (var (name, sum) in Files)
        {
            _writer.Write(name);
            _writer.Write(sum.Length);
            _writer.Write(sum.Checksum);
        }
        _writer.Write(Crc.Of(Written));
        return Written;
    }

    /// <summary>Whether one run made both after the same frame. Each is dated as it is written, so the times differ.</summary>
    public bool IsSameAs(SaveSeal? other) => (Sequence, Run) == (other?.Sequence, other?.Run);

    public bool Matches(IReadOnlyDictionary<string, byte[]?> contents)
    {
        foreach (var (name, sum) in Files)
        {
            if (FileSum.Of(contents.GetValueOrDefault(name)) != sum)
                return false;
        }
        return true;
    }
}
