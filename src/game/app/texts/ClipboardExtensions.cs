namespace Hexhold.App;

/// <summary>Puts texts on the system clipboard.</summary>
public static class ClipboardExtensions
{
    public static void CopyToClipboard(this string str) => Application.Clipboard = str;
}
