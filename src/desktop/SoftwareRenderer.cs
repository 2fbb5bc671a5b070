using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Drawing without a graphics card: other cores paint a picture for some milliseconds after the last call.</summary>
internal static class SoftwareRenderer
{
    private const string Gl = "libGL.so.1";
    private const int GlRenderer = 0x1f01;
    private const int GlCommandsComplete = 0x9117;
    private const int GlFlushCommands = 1;
    private const int GlTimeoutExpired = 0x911b;

    private static readonly string[] Names = ["llvmpipe", "softpipe", "Software Rasterizer"];
    private static nint _end;

    public static bool IsInUse { get; private set; }

    /// <summary>Call it once the window is open.</summary>
    public static void Find() =>
        IsInUse =
            OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad(Gl, out _)
            && Marshal.PtrToStringUTF8(glGetString(GlRenderer)) is { } renderer
            && Names.Any(renderer.Contains);

    /// <summary>Has the other cores paint what was drawn so far.</summary>
    public static void BeginPainting()
    {
        if (!IsInUse)
            return;
        glDeleteSync(_end);
        _end = glFenceSync(GlCommandsComplete, 0);
        glFlush();
    }

    /// <summary>Whether they are done, or will be within that time. A graphics card needs no waiting for.</summary>
    public static bool IsPaintedWithin(TimeSpan time) =>
        !IsInUse
        || glClientWaitSync(_end, GlFlushCommands, (ulong)Math.Max(time.TotalNanoseconds, 0)) != GlTimeoutExpired;

    [DllImport(Gl)]
    private static extern nint glGetString(int name);

    [DllImport(Gl)]
    private static extern void glFlush();

    [DllImport(Gl)]
    private static extern nint glFenceSync(int condition, int flags);

    [DllImport(Gl)]
    private static extern int glClientWaitSync(nint sync, int flags, ulong nanoseconds);

    [DllImport(Gl)]
    private static extern void glDeleteSync(nint sync);
}
