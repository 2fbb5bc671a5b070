using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>The C library's heap, from which a software renderer takes a few megabytes in every frame.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int KeptBytes = 16 << 20;
    private const int SmallestMappedBytes = 2 << 20;

    /// <summary>Makes it keep that memory between frames instead of fetching it from the system each time. Textures still go back.</summary>
    public static void KeepFrameMemory()
    {
        if (
            !OperatingSystem.IsLinux()
            || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var address)
        )
            return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        setOption(TrimThreshold, KeptBytes);
        setOption(MapThreshold, SmallestMappedBytes);
    }
}
