namespace Hexhold.Desktop;

/// <summary>The data directory while this program owns it: locked against a second copy, with the log written into it.</summary>
public sealed class DataFolder : IDisposable
{
    // An error in every frame must not fill the disk that the saves are on, nor a flood of notes keep a crash out.
    private const int MostLinesOfALevel = 20_000;

    private readonly FileStream? _lock;
    private readonly int[] _lines = new int[Enum.GetValues<LogLevel>().Length];
    private StreamWriter? _log;

    private DataFolder(string path, FileStream? folderLock)
    {
        (Path, _lock) = (path, folderLock);
        Application.DataDirectory = path;
        Attempt(OpenLog);
        Log.Written += Write;
    }

    public static string DefaultPath =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "Hexhold"
        );

    public string Path { get; }

    /// <summary>Takes the folder, or gives null if another copy of the game has it.</summary>
    public static DataFolder? TryOpen(string path)
    {
        try
        {
            return new DataFolder(path, FolderLock.Take(path));
        }
        catch (Exception exception) when (FolderLock.IsHeld(exception))
        {
            return null;
        }
        catch (Exception exception) when (SafeFile.IsDiskFailure(exception))
        {
            // Where not even the lock can be written, the game can still be played, or tells what is wrong.
            return new DataFolder(path, null);
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        Attempt(() => _log?.Dispose());
        _lock?.Dispose();
    }

    private static void Attempt(Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (SafeFile.IsDiskFailure(exception))
        {
            Console.Error.WriteLine($"The log cannot be written: {exception.Message}");
        }
    }

    private void OpenLog()
    {
        var path = System.IO.Path.Combine(Path, "hexhold.log");
        if (File.Exists(path))
            File.Move(path, System.IO.Path.Combine(Path, "hexhold.previous.log"), overwrite: true);
        _log = new StreamWriter(path) { AutoFlush = true };
    }

    private void Write(LogLevel level, string message)
    {
        if (++_lines[(int)level] <= MostLinesOfALevel)
            Attempt(() => _log?.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {level}: {message}"));
    }
}
