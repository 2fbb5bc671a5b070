namespace Hexhold.DevTools;

/// <summary>
/// Wipes what the data directory holds, for a fresh start. A running game would write it all back, so every operation
/// takes the <see cref="FolderLock"/>, and throws an <see cref="IOException"/> before touching anything if a game has it.
/// </summary>
public static class ClearPrefs
{
    /// <summary>A file whose name contains one of these holds a part of the client id.</summary>
    private static readonly string[] IdentityNames =
    [
        UserDataService.CLIENT_ID_KEY,
        Hasher.InstallHashStr,
        Application.DeviceIdFile,
    ];

    public static void Preferences()
    {
        using var folder = TakeFolder();
        DeletePreferences();
    }

    public static void All() => DeleteAll(includeClientID: false);

    public static void AllWithClientID() => DeleteAll(includeClientID: true);

    public static void DataFilesWithoutClientID() => DataFiles(includeClientID: false);

    public static void DataFiles(bool includeClientID)
    {
        using var folder = TakeFolder();
        DeleteFiles(includeClientID);
    }

    private static FileStream TakeFolder()
    {
        var folder = FolderLock.Take(Application.DataDirectory);
        try
        {
            // Or the next start would take the wipe for damage, and mend it.
            SaveFiles.Discard();
            return folder;
        }
        catch
        {
            folder.Dispose();
            throw;
        }
    }

    private static void DeleteAll(bool includeClientID)
    {
        using var folder = TakeFolder();
        DeletePreferences();
        DeleteFiles(includeClientID);
    }

    private static void DeletePreferences()
    {
        File.Delete(Path.Combine(Application.DataDirectory, Prefs.FileName));
        Prefs.Reload();
    }

    private static void DeleteFiles(bool includeClientID)
    {
        var files = Array.FindAll(
            new DirectoryInfo(Application.DataDirectory).GetFiles(),
            file => file.Name != FolderLock.FileName && (includeClientID || !IdentityNames.Any(file.Name.Contains))
        );
        foreach (var file in files)
            file.Delete();
        Log.Info(
            $"{files.Length} file(s) deleted in FilePrefs: {string.Concat(files.Select(file => "\n\t" + file.Name))}\n"
        );
    }
}
