/*
 * Builds the file in memory as a signature and three chunks: IHDR with the size and format, IDAT
 * with the rows as one zlib stream, and an empty IEND. Chunk frames each of them, and BigEndian
 * writes numbers in PNG's byte order.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Hexhold.CampaignMapBaking;

/// <summary>Writes a texture as an 8-bit RGBA PNG file.</summary>
public static class PngEncoder
{
    public static byte[] Encode(PixelTexture texture)
    {
        var rows = new MemoryStream();
        // Disposing the stream writes the end of the zlib data, so rows may be read only after
        // this block.
        using (var deflate = new ZLibStream(rows, CompressionLevel.Optimal))
        {
            var rowBytes = texture.Width * 4;
            // Writes the last row of Pixels first, as PNG stores rows from the top down.
            for (var y = texture.Height - 1; y >= 0; y--)
            {
                const byte unfiltered = 0;
                deflate.WriteByte(unfiltered);
                deflate.Write(texture.Pixels, y * rowBytes, rowBytes);
            }
        }

        const byte bitDepth = 8;
        const byte rgba = 6;
        return
        [
            0x89,
            .. "PNG\r\n\x1a\n"u8,
            .. Chunk([
                .. "IHDR"u8,
                .. BigEndian((uint)texture.Width),
                .. BigEndian((uint)texture.Height),
                bitDepth,
                rgba,
                0,
                0,
                0,
            ]),
            .. Chunk([.. "IDAT"u8, .. rows.ToArray()]),
            .. Chunk([.. "IEND"u8]),
        ];
    }

    /// <summary>
    /// The length leaves out the four type bytes, but the checksum covers them: for IHDR 17 bytes
    /// come in and 13 is written.
    /// </summary>
    private static byte[] Chunk(byte[] typeAndData) =>
        [.. BigEndian((uint)typeAndData.Length - 4), .. typeAndData, .. BigEndian(Crc32.HashToUInt32(typeAndData))];

    private static byte[] BigEndian(uint value)
    {
        var bytes = new byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, value);
        return bytes;
    }
}
