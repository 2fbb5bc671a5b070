using System.Text;

namespace Hexhold.Engine;

/// <summary>
/// Keeps the random device id. Saves are tied to it, so it stands in two files and either restores the other.
/// </summary>
internal static class DeviceIdentity
{
    private const int IdLength = 32;

    private static (string Path, string Id) _known;

    public static string Of(string path)
    {
        if (_known.Path != path)
            _known = (path, Load([path, path + ".copy"]));
        return _known.Id;
    }

    private static string Load(string[] paths)
    {
        var stored = Array.ConvertAll(paths, Read);
        var id = stored[0] ?? stored[1] ?? Guid.NewGuid().ToString("N");
        for (var i = 0; i < paths.Length; i++)
        {
            if (stored[i] is null)
                Write(paths[i], id);
        }
        return id;
    }

    // The id stands twice in a file, which exposes any changed bit.
    private static string? Read(string path)
    {
        var text = Encoding.ASCII.GetString(SafeFile.Read(path) ?? []);
        return text.Length == 2 * IdLength && text[..IdLength] == text[IdLength..] ? text[..IdLength] : null;
    }

    private static void Write(string path, string id)
    {
        SafeFile.SetAside(path, "it holds no device id");
        SafeFile.Write(path, Encoding.ASCII.GetBytes(id + id));
    }
}
