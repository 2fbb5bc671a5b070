/*
 * Enciphers byte arrays, texts and integers with a key from the settings, and deciphers them with
 * the same tables. The static constructor fills the tables once, and afterwards they are only
 * read. Byte arrays and integers are split into a left and a right half, which a Transform method
 * passes through RunRounds by way of a BlockCipher. Byte arrays grow by a fill, texts end up as
 * Base64, and integers keep their width.
 */
using System.Buffers.Binary;

namespace Hexhold.Storage;

/// <summary>
/// The cipher of everything kept on the device: 64-bit blocks, 16 rounds, no chaining. It keeps saves from casual
/// editing and adds no integrity check. Its tables and key must never change, or old saves become unreadable.
/// </summary>
public static class BlowFish
{
    private const int BlockSize = 8;
    private const int Rounds = 16;
    private const int SBoxSize = 256;
    private const int PKeySize = 18;
    private const byte PadMask = 0x5A;
    private const ulong TableSeed = 0x48_65_78_68_6F_6C_64_21;

    private static readonly uint[] PKey = new uint[PKeySize];
    private static readonly uint[] SBox1 = new uint[SBoxSize];
    private static readonly uint[] SBox2 = new uint[SBoxSize];
    private static readonly uint[] SBox3 = new uint[SBoxSize];
    private static readonly uint[] SBox4 = new uint[SBoxSize];

    /// <summary>
    /// Reads the key from the settings, so these must be in place before the first use of the
    /// class.
    /// </summary>
    static BlowFish()
    {
        uint[][] tables = [PKey, SBox1, SBox2, SBox3, SBox4];
        var state = TableSeed;
        foreach (var table in tables)
        {
            for (var i = 0; i < table.Length; i++)
            {
                // The arithmetic has to wrap at 64 bits; the upper half of the state becomes the
                // entry.
                state = state * 6364136223846793005 + 1442695040888963407;
                table[i] = (uint)(state >> 32);
            }
        }

        var key = AppSettings.Current.cipherKey;
        // A short key repeats, and elements past the eighteenth go unused: with 5 elements,
        // PKey[7] takes key[2].
        for (var i = 0; i < PKeySize; i++)
            PKey[i] ^= key[i % key.Length];

        uint l = 0,
            r = 0;
        // Each new pair changes what the next EncryptBlock reads, so the order of tables and
        // entries determines the result. Every table has an even length, which keeps i + 1 in
        // range.
        foreach (var table in tables)
        {
            for (var i = 0; i < table.Length; i += 2)
            {
                EncryptBlock(ref l, ref r);
                (table[i], table[i + 1]) = (l, r);
            }
        }
    }

    private delegate void BlockCipher(ref uint l, ref uint r);

    /// <summary>Enciphers bytes, filled up to whole blocks; the last byte holds the masked fill count.</summary>
    public static byte[] Encrypt(byte[] clearData)
    {
        // The fill is 1 to 8 bytes, never 0, so that there is always a count to read back: 13
        // bytes get 3 and become 16, while 16 get 8 and become 24.
        var pad = BlockSize - clearData.Length % BlockSize;
        var data = new byte[clearData.Length + pad];
        clearData.CopyTo(data, 0);
        data[^1] = (byte)(pad ^ PadMask);
        Transform(data, EncryptBlock);
        return data;
    }

    /// <exception cref="InvalidDataException">The bytes are not this cipher's output.</exception>
    public static byte[] Decrypt(byte[] encryptedData)
    {
        if (encryptedData.Length == 0 || encryptedData.Length % BlockSize != 0)
            throw new InvalidDataException("Enciphered data must be a whole number of blocks");
        // Transform overwrites its input, so the caller's array is copied first.
        byte[] data = [.. encryptedData];
        Transform(data, DecryptBlock);
        var pad = data[^1] ^ PadMask;
        return pad is >= 1 and <= BlockSize
            ? data[..^pad]
            : throw new InvalidDataException("Enciphered data ends in a bad fill count");
    }

    public static string Encrypt(string clearData) =>
        Convert.ToBase64String(Encrypt(clearData.ToByteArrayUnsafe(StringType.Tight)));

    /// <summary>
    /// Text that is not Base64 raises a FormatException here, which FilePrefs.IsDamage counts as
    /// damage just like the InvalidDataException of the byte version.
    /// </summary>
    public static string Decrypt(string encryptedData) =>
        Decrypt(Convert.FromBase64String(encryptedData)).ToStringUnsafe(StringType.Tight);

    public static ulong Encrypt(ulong value) => Transform(value, 32, EncryptBlock);

    public static ulong Decrypt(ulong value) => Transform(value, 32, DecryptBlock);

    public static long Encrypt(long value) => (long)Encrypt((ulong)value);

    public static long Decrypt(long value) => (long)Decrypt((ulong)value);

    public static uint Encrypt(uint value) =>
        (uint)Transform(value, 16, static (ref l, ref r) => RunRounds(ref l, ref r, isForward: true, isNarrow: true));

    public static uint Decrypt(uint value) =>
        (uint)Transform(value, 16, static (ref l, ref r) => RunRounds(ref l, ref r, isForward: false, isNarrow: true));

    public static int Encrypt(int value) => (int)Encrypt((uint)value);

    public static int Decrypt(int value) => (int)Decrypt((uint)value);

    public static void EncryptBlock(ref uint l, ref uint r) =>
        RunRounds(ref l, ref r, isForward: true, isNarrow: false);

    public static void DecryptBlock(ref uint l, ref uint r) =>
        RunRounds(ref l, ref r, isForward: false, isNarrow: false);

    /// <summary>In the narrow variant only the low 16 bits of each half count.</summary>
    private static void RunRounds(ref uint l, ref uint r, bool isForward, bool isNarrow)
    {
        // Deciphering takes the same steps with the subkeys reversed: forward uses 0 to 15, then
        // 16 and 17; backward uses 17 down to 2, then 1 and 0. The swap after the loop undoes that
        // of the last round, without which the two directions would not cancel out.
        for (var round = 0; round < Rounds; round++)
        {
            r ^= PKey[isForward ? round : PKeySize - 1 - round];
            l ^= isNarrow ? FunctionF((ushort)r) : FunctionF(r);
            (l, r) = (r, l);
        }
        (l, r) = (r, l);
        l ^= PKey[isForward ? Rounds : 1];
        r ^= PKey[isForward ? Rounds + 1 : 0];
    }

    private static uint FunctionF(uint x) =>
        ((SBox1[x & 255] + SBox2[(x >> 8) & 255]) ^ SBox3[(x >> 16) & 255]) + SBox4[x >> 24];

    /// <summary>
    /// Picks one entry per four bits, so only the first 16 of each table serve: 0x1234 reads
    /// SBox1[3], SBox2[4], SBox3[1] and SBox4[2].
    /// </summary>
    private static uint FunctionF(ushort x) =>
        ((SBox1[(x >> 4) & 15] + SBox2[x & 15]) ^ SBox3[x >> 12]) + SBox4[(x >> 8) & 15];

    private static ulong Transform(ulong value, int halfBits, BlockCipher cipher)
    {
        var mask = uint.MaxValue >> (32 - halfBits);
        uint l = (uint)(value >> halfBits),
            r = (uint)value & mask;
        cipher(ref l, ref r);
        // Narrow rounds leave stray bits above the low 16, because subkeys and table sums are 32
        // bits wide. Xor never carries them downwards, so cutting them off once at the end is
        // enough.
        return ((ulong)(l & mask) << halfBits) | (r & mask);
    }

    private static void Transform(Span<byte> data, BlockCipher cipher)
    {
        // The length must be a multiple of 8, or the last read or slice throws. The fixed byte
        // order gives the same output on any processor.
        for (; !data.IsEmpty; data = data[BlockSize..])
        {
            var l = BinaryPrimitives.ReadUInt32LittleEndian(data);
            var r = BinaryPrimitives.ReadUInt32LittleEndian(data[4..]);
            cipher(ref l, ref r);
            BinaryPrimitives.WriteUInt32LittleEndian(data, l);
            BinaryPrimitives.WriteUInt32LittleEndian(data[4..], r);
        }
    }
}
