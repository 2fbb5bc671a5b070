using System.Buffers.Binary;

namespace Hexhold.Storage;

/// <summary>One of the chunk store's two files: a header of signature, version and block size, then equal blocks.</summary>
internal sealed class StoreFile(Stream stream, string owner, string path) : IDisposable
{
    public const int HeaderSize = 8;

    private const byte FormatVersion = 1;

    public long Length => stream.Length;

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
        stream.Position = offset;
        return stream.ReadAtLeast(buffer, buffer.Length, throwOnEndOfStream: false);
    }

    public void Write(long offset, ReadOnlySpan<byte> bytes)
    {
        stream.Position = offset;
        stream.Write(bytes);
    }

    public InvalidDataException Damage(string what) => new($"{owner}: {what} in {path}");

    public void Flush() => stream.Flush();

    public void Dispose() => stream.Dispose();
}
