using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Pages that other cores decode before they are first drawn. Native memory, so that it goes back at once.</summary>
internal static unsafe class DecodedPages
{
    private static readonly ConcurrentDictionary<AtlasPage, Task<nint>> Pages = [];

    public static void Begin(AtlasPage page) => Pages.GetOrAdd(page, page => Task.Run(() => Decode(page)));

    /// <summary>Lends a page's pixels once, if they were decoded ahead.</summary>
    public static bool TryUse(AtlasPage page, Action<nint> use)
    {
        if (!Pages.TryRemove(page, out var decoding))
            return false;
        var pixels = decoding.GetAwaiter().GetResult();
        use(pixels);
        NativeMemory.Free((void*)pixels);
        return true;
    }

    public static void Clear()
    {
        foreach (var page in Pages.Keys)
            TryUse(page, _ => { });
    }

    private static nint Decode(AtlasPage page)
    {
        var count = page.Width * page.Height;
        var pixels = NativeMemory.Alloc((nuint)count, sizeof(uint));
        NativeHeap.PreferLargePages(pixels, count * sizeof(uint));
        using var reader = new QoiReader(File.OpenRead(page.Path));
        reader.Read(new Span<uint>(pixels, count));
        return (nint)pixels;
    }
}
