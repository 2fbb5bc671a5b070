namespace Hexhold.Desktop;

/// <summary>
/// Names files for the window library, which on Windows opens them by the system's old code page. A folder with letters of
/// another language has no name there, so the way starts in the current folder.
/// </summary>
internal static class NativePath
{
    public static string Of(string path) => Path.GetRelativePath(Environment.CurrentDirectory, path);
}
