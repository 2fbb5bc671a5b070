using System.Text;

namespace Hexhold.Storage;

/// <summary>Texts and byte arrays by key, a file to each. The safe variants are enciphered.</summary>
public static class FilePrefs
{
    /// <summary>The data directory, ending in a slash.</summary>
    public static string Path => Application.DataDirectory + "/";

    public static void SetString(string key, string text) => SetBytes(key, Encoding.UTF8.GetBytes(text));

    public static string GetString(string key) => Encoding.UTF8.GetString(GetBytes(key) ?? []);

    public static void SetStringSafe(string key, string text) => SetString(key, BlowFish.Encrypt(text));

    public static string GetStringSafe(string key) =>
        GetString(key) is { Length: > 0 } stored ? BlowFish.Decrypt(stored) : "";

    /// <summary>Replaces the file in one step, so that an interrupted write leaves the old content.</summary>
    public static void SetBytes(string key, byte[] bytes) => SafeFile.Write(Path + key, bytes);

    public static byte[]? GetBytes(string key) => SafeFile.Read(Path + key);

    public static void SetBytesSafe(string key, byte[] bytes) => SetBytes(key, BlowFish.Encrypt(bytes));

    public static byte[]? GetBytesSafe(string key) => GetBytes(key) is { } stored ? BlowFish.Decrypt(stored) : null;

    public static bool Exists(string key) => SafeFile.Exists(Path + key);

    /// <summary>Writes a cache. One that the disk refuses is only made again.</summary>
    /// <returns>Whether it is on the disk.</returns>
    public static bool TryCache(string key, byte[] bytes)
    {
        try
        {
            SetBytes(key, bytes);
            return true;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Warning($"The cache {key} is not kept: {e.Message}");
            return false;
        }
    }

    /// <summary>Renames a file that is of no use here out of the way, and logs why.</summary>
    public static void SetAside(string key, string reason) => SafeFile.SetAside(Path + key, reason);

    /// <summary>Deals with a damaged file: see <see cref="SafeFile.Reject"/>.</summary>
    public static void Reject(string key, string reason) => SafeFile.Reject(Path + key, reason);

    /// <summary>Whether an exception means that a stored file cannot be deciphered or parsed.</summary>
    public static bool IsDamage(Exception exception) =>
        exception is InvalidDataException or EndOfStreamException or FormatException or System.Text.Json.JsonException;

    /// <summary>Whether a cache is of no use: it is damaged, or the disk refuses.</summary>
    public static bool IsUnreadable(Exception exception) => IsDamage(exception) || SafeFile.IsDiskFailure(exception);
}
