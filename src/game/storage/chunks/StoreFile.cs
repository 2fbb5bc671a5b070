using System.Buffers.Binary;

namespace Hexhold.Storage;

/// <summary>One of the chunk store's two files: a header of signature, version and block size, then equal blocks.</summary>
/// <remarks>It is held in memory, and changes reach the file with <see cref="Flush"/>.</remarks>
internal sealed class StoreFile(Stream stream, string owner, string path) : IDisposable
{
    public const int HeaderSize = 8;

    private const byte FormatVersion = 1;

    private const int BlockSize = 2048;

    // A save of the world changes a thousand scattered pages, which is too many to write one by one.
    private readonly MemoryStream _content = ReadAll(stream);
    private readonly List<long> _changedBlocks = [];

    public long Length => _content.Length;

    /// <summary>Checks the header, or writes it to an empty file, and returns the file's block size.</summary>
    public int OpenHeader(uint signature, int newBlockSize)
    {
        Span<byte> header = stackalloc byte[HeaderSize];
        if (Length == 0)
        {
            BinaryPrimitives.WriteUInt32LittleEndian(header, signature);
            header[4] = FormatVersion;
            BinaryPrimitives.WriteUInt16LittleEndian(header[6..], (ushort)newBlockSize);
            Write(0, header);
            return newBlockSize;
        }
        if (Read(0, header) < HeaderSize)
            throw Damage("Corrupt file header");
        if (BinaryPrimitives.ReadUInt32LittleEndian(header) != signature)
            throw Damage("Bad file signature");
        if (header[4] != FormatVersion)
            throw Damage($"Bad file format version={header[4]}");
        return BinaryPrimitives.ReadUInt16LittleEndian(header[6..]);
    }

    /// <summary>Fills the buffer, or as much of it as the file holds.</summary>
    public int Read(long offset, Span<byte> buffer)
    {
        _content.Position = offset;
        return _content.Read(buffer);
    }

    /// <summary>What makes the file longer is written at once, so that a full disk refuses it before anything changes.</summary>
    public void Write(long offset, ReadOnlySpan<byte> bytes)
    {
        if (offset + bytes.Length > Length)
            WriteOut(offset, bytes);
        else
            for (long block = offset / BlockSize; block * BlockSize < offset + bytes.Length; block++)
                if (_changedBlocks.BinarySearch(block) is < 0 and var place)
                    _changedBlocks.Insert(~place, block);
        _content.Position = offset;
        _content.Write(bytes);
    }

    public InvalidDataException Damage(string what) => new($"{owner}: {what} in {path}");

    /// <summary>Writes the changed blocks, neighbours in one write.</summary>
    public void Flush()
    {
        for (int start = 0, end = 1; start < _changedBlocks.Count; start = end++)
        {
            while (end < _changedBlocks.Count && _changedBlocks[end] == _changedBlocks[end - 1] + 1)
                end++;
            long offset = _changedBlocks[start] * BlockSize;
            int count = (int)Math.Min((end - start) * BlockSize, Length - offset);
            WriteOut(offset, _content.GetBuffer().AsSpan((int)offset, count));
        }
        _changedBlocks.Clear();
        stream.Flush();
    }

    public void Dispose() => stream.Dispose();

    private static MemoryStream ReadAll(Stream stream)
    {
        var content = new MemoryStream((int)stream.Length);
        stream.Position = 0;
        stream.CopyTo(content);
        return content;
    }

    private void WriteOut(long offset, ReadOnlySpan<byte> bytes)
    {
        stream.Position = offset;
        stream.Write(bytes);
    }
}
