using System.IO.Hashing;
using System.Security.Cryptography;

namespace Hexhold.Storage;

/// <summary>The identity of this installation on this device, and two hash functions.</summary>
public static class Hasher
{
    public const string InstallHashStr = "8c7690bb66d5bb1e3feb2365b8bd2995";

    private const string Lookup32 = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    private const int InstallIdSize = 16;

    private static Identity? _identity;

    public static Hash DeviceHash => Current.Device;
    public static Hash InstallHash => Current.Install;

    /// <summary>64 hexadecimal digits. They are the anonymous login's only credential: never log them.</summary>
    public static string ClientIdHexString => $"{DeviceHash}{InstallHash}";

    /// <summary>The id that the player may be shown, such as "7KQ2-M9XD".</summary>
    public static string ClientIdShort => $"{ComputeShortId(DeviceHash)}-{ComputeShortId(InstallHash)}";

    /// <summary>The install id had to be made anew in this run because its file was damaged.</summary>
    public static bool WasInstallHashDamaged => Current.WasDamaged;

    private static Identity Current => _identity?.Directory == Application.DataDirectory ? _identity : Init();

    public static byte[] ComputeHash(byte[] bytes) => MD5.HashData(bytes);

    /// <summary>FNV-1a, with a final mix so that similar inputs spread.</summary>
    public static int ComputeHashCode(ReadOnlySpan<byte> bytes)
    {
        var hash = unchecked((int)0x811C9DC5);
        foreach (var value in bytes)
            hash = (hash ^ value) * 16777619;
        hash += hash << 13;
        hash ^= hash >> 7;
        hash += hash << 3;
        hash ^= hash >> 17;
        return hash + (hash << 5);
    }

    /// <summary>Reads the identity from the data directory, making the install id if there is none.</summary>
    internal static Identity Init()
    {
        var device = new Hash(ComputeHash(Application.DeviceId.ToByteArrayUnsafe(StringType.Tight)));
        var wasStored = FilePrefs.Exists(InstallHashStr);
        var stored = ReadInstallId();
        return _identity = new Identity(
            Application.DataDirectory,
            device,
            new Hash(stored ?? MakeInstallId()),
            wasStored && stored is null
        );
    }

    private static byte[]? ReadInstallId()
    {
        try
        {
            var id = FilePrefs.GetBytesSafe(InstallHashStr);
            return id is null or { Length: InstallIdSize } ? id : throw new InvalidDataException("Wrong length");
        }
        catch (Exception e) when (FilePrefs.IsDamage(e))
        {
            FilePrefs.Reject(InstallHashStr, "the install id is unreadable: " + e.Message);
            return null;
        }
    }

    private static byte[] MakeInstallId()
    {
        var id = Guid.NewGuid().ToByteArray();
        try
        {
            FilePrefs.SetBytesSafe(InstallHashStr, id);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error("[Hasher] Can't store the install id: " + e.Message);
        }
        return id;
    }

    private static string ComputeShortId(Hash hash) =>
        string.Concat(Crc32.Hash(hash.ToByteArray()).Select(value => Lookup32[value & 31]));

    internal sealed record Identity(string Directory, Hash Device, Hash Install, bool WasDamaged);
}
