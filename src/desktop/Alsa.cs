using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Linux's sound library, which prints dozens of lines while it looks in vain for a sound card.</summary>
internal static unsafe class Alsa
{
    /// <summary>Gives it an error handler that says nothing. The library stays loaded, or it would forget.</summary>
    public static void Silence()
    {
        if (
            OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler)
        )
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static void Ignore() { }
}
