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
        try
        {
            var text = File.Exists(path) ? File.ReadAllText(path) : "";
            return text.Length == 2 * IdLength && text[..IdLength] == text[IdLength..] ? text[..IdLength] : null;
        }
        catch (Exception exception) when (SafeFile.IsDiskFailure(exception))
        {
            Log.Warning($"[Device] Cannot read {Path.GetFileName(path)}: {exception.Message}");
            return null;
        }
    }

    // Not through SafeFile.Write: the journal could undo that, and an id that was handed out must stay.
    private static void Write(string path, string id)
    {
        try
        {
            if (File.Exists(path))
            {
                Log.Warning($"[Device] {Path.GetFileName(path)} is damaged and is set aside.");
                File.Move(path, $"{path}.damaged-{Guid.NewGuid():N}");
            }
            File.WriteAllText(path + ".tmp", id + id);
            File.Move(path + ".tmp", path);
        }
        catch (Exception exception) when (SafeFile.IsDiskFailure(exception))
        {
            Log.Error($"[Device] Cannot write {Path.GetFileName(path)}: {exception.Message}");
        }
    }
}
