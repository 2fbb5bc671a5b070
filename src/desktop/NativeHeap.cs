using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>The C library's heap, from which a software renderer takes a few megabytes in every frame.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostMappings = -4;
    private const int UsualMostMappings = 65536;
    private const int LargePagesAdvice = 14;
    private const int SystemPage = 4096;
    private const int KeptBytes = 16 << 20;
    private const int SmallestMappedBytes = 2 << 20;

    /// <summary>
    /// Makes it keep that memory between frames instead of fetching it from the system each time. Textures still go back.
    /// Call it once the window is open: with a graphics card, the heap stays as it is.
    /// </summary>
    public static void KeepFrameMemory()
    {
        if (!SoftwareRenderer.IsInUse)
            return;
        SetOption(TrimThreshold, KeptBytes);
        SetOption(MapThreshold, SmallestMappedBytes);
    }

    /// <summary>
    /// Leaves a gap of large pages in the heap, where a software renderer will then put the first textures. Fetching
    /// them in small pages takes a fifth of the game's start. Until it is touched, the gap costs nothing.
    /// </summary>
    public static void MakeRoom(int bytes)
    {
        if (!SoftwareRenderer.IsInUse || !SetOption(MostMappings, 0))
            return;
        var gap = NativeMemory.Alloc((nuint)bytes);

        // Never freed: it keeps the gap from the heap's end, where it would be handed back at once.
        _ = NativeMemory.Alloc(SmallestMappedBytes);
        PreferLargePages(gap, bytes);
        NativeMemory.Free(gap);
        SetOption(MostMappings, UsualMostMappings);
    }

    /// <summary>Gives free memory back to the system, also from the middle of the heap.</summary>
    public static void Trim()
    {
        if (SoftwareRenderer.IsInUse && Find("malloc_trim") is not 0 and var trim)
            ((delegate* unmanaged<nuint, int>)trim)(KeptBytes);
    }

    public static void PreferLargePages(void* memory, int bytes)
    {
        if (Find("madvise") is not 0 and var advise)
            ((delegate* unmanaged<nint, nint, int, int>)advise)((nint)memory & -SystemPage, bytes, LargePagesAdvice);
    }

    private static bool SetOption(int option, int value) =>
        Find("mallopt") is not 0 and var set && ((delegate* unmanaged<int, int, int>)set)(option, value) == 1;

    private static nint Find(string function) =>
        OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad("libc.so.6", out var library)
        && NativeLibrary.TryGetExport(library, function, out var address)
            ? address
            : 0;
}
