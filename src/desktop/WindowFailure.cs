using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>
/// Ends the program with a word where the window gets no OpenGL. The window library reports that and then crashes, so its
/// report is the last chance.
/// </summary>
internal static unsafe class WindowFailure
{
    /// <summary>No OpenGL at all, none of this version, none for this screen's colours, and a broken one on Windows.</summary>
    private static readonly string[] Reports =
    [
        "GLFW: Error: 65542 Description: ",
        "GLFW: Error: 65543 Description: ",
        "GLFW: Error: 65545 Description: ",
        "GLFW: Error: 65544 Description: WGL: ",
    ];

    private static Action<string> _tell = Notice.Show;

    public static void Watch(Action<string> tell)
    {
        _tell = tell;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    public static void StopWatching()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        Log.Warning($"[Window] {message}");
        if (Array.Find(Reports, message.StartsWith) is not { } report)
            return;
        _tell($"Hexhold needs OpenGL 3.3, which the graphics driver does not offer.\n{message[report.Length..]}");
        Environment.Exit(1);
    }
}
