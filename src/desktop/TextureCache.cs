/*
 * Keeps one graphics card copy per texture, which EntryOf loads on first use and stamps with the
 * current frame. IdOf also refreshes pixel textures whose version has changed. DropUnused compares
 * the stamps, frees what is too old and moves the frame counter on, so it must run once a frame,
 * after the drawing. Atlas pages come from DecodedPages or, failing that, are decoded from their
 * file.
 */
using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>The graphics card's copies of textures: made when first drawn, dropped when a scene no longer uses them.</summary>
internal sealed unsafe class TextureCache
{
    private const int FramesKept = 600;
    private const long BudgetInPixels = 20_000_000;
    private const int LargeInPixels = 2_000_000;

    private readonly Dictionary<Texture, Entry> _entries = [];
    private readonly uint[] _band = new uint[128 * 1024];
    private byte[] _premultiplied = [];
    private int _frame;
    private int _trimFrame = -1;

    public uint IdOf(Texture texture)
    {
        var entry = EntryOf(texture);
        // A new entry has version -1, so a texture at version 0 gets its pixels on first use; Load
        // only makes room for them.
        if (texture is PixelTexture pixels && pixels.Version != entry.Version)
        {
            Raylib.UpdateTexture(entry.Texture, Premultiply(pixels.Pixels));
            entry.Version = pixels.Version;
        }
        return entry.Texture.Id;
    }

    public uint FramebufferOf(RenderTexture texture) => EntryOf(texture).Target.Id;

    /// <summary>Ends a frame. Over budget, every large texture that the frame did not draw goes at once.</summary>
    public void DropUnused()
    {
        var pixels = 0L;
        foreach (var texture in _entries.Keys)
            pixels += texture.Width * texture.Height;
        foreach (var (texture, entry) in _entries)
        {
            var isUrgent = pixels > BudgetInPixels && texture.Width * texture.Height >= LargeInPixels;
            // At frame 1000 a texture last drawn in frame 400 stays and one from 399 goes. When
            // urgent, even one from 999 goes.
            var oldestKept = _frame - (isUrgent ? 0 : FramesKept);

            // What was rendered into a texture cannot be loaded again.
            if (texture is RenderTexture rendered ? !rendered.IsReleased : entry.LastFrame >= oldestKept)
                continue;
            if (texture is RenderTexture)
                Raylib.UnloadRenderTexture(entry.Target);
            else
                Raylib.UnloadTexture(entry.Texture);
            // The dictionary allows removal while it is enumerated, but adding an entry here would
            // break the loop.
            _entries.Remove(texture);

            // The renderer lets go of it once the frames that drew it are done.
            if (texture is AtlasPage)
                _trimFrame = _frame + 2;
        }
        if (_frame == _trimFrame)
            NativeHeap.Trim();
        // Happens when the counter reaches 600, not every 600 frames.
        if (++_frame == FramesKept)
            DecodedPages.Clear();
    }

    private Entry Load(Texture texture)
    {
        var target = texture is RenderTexture ? Raylib.LoadRenderTexture(texture.Width, texture.Height) : default;
        var loaded = texture is RenderTexture ? target.Texture : Allocate(texture);
        if (
            texture is AtlasPage page
            && !DecodedPages.TryUse(page, pixels => Raylib.UpdateTexture(loaded, (void*)pixels))
        )
            Fill(loaded, page);
        Raylib.SetTextureFilter(loaded, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(loaded, TextureWrap.Clamp);
        return new Entry(loaded, target);
    }

    private static Texture2D Allocate(Texture texture) =>
        new()
        {
            Id = Rlgl.LoadTexture(null, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1),
            Width = texture.Width,
            Height = texture.Height,
            Format = PixelFormat.UncompressedR8G8B8A8,
            Mipmaps = 1,
        };

    // A band at a time: touching fresh memory for a whole page would take longer than decoding it.
    private void Fill(Texture2D texture, AtlasPage page)
    {
        using var reader = new QoiReader(File.OpenRead(page.Path));
        // A page 4,096 pixels wide is read 32 rows at a time. No page may be wider than the band's
        // 131,072 pixels, or the step would be 0 rows.
        var bandRows = _band.Length / page.Width;
        for (var top = 0; top < page.Height; top += bandRows)
        {
            var rows = Math.Min(bandRows, page.Height - top);
            var pixels = _band.AsSpan(0, rows * page.Width);
            reader.Read(pixels);
            Raylib.UpdateTextureRec<uint>(texture, new Rectangle(0, top, page.Width, rows), pixels);
        }
    }

    private Entry EntryOf(Texture texture)
    {
        if (!_entries.TryGetValue(texture, out var entry))
            _entries[texture] = entry = Load(texture);
        entry.LastFrame = _frame;
        return entry;
    }

    /// <summary>
    /// The result lies in a shared buffer: it holds until the next call and may be longer than the
    /// pixels given.
    /// </summary>
    private ReadOnlySpan<byte> Premultiply(byte[] pixels)
    {
        if (_premultiplied.Length < pixels.Length)
            _premultiplied = new byte[pixels.Length];
        // The index i | 3 is the alpha byte of the same pixel, 7 for byte 5. A colour of 200 at
        // alpha 128 becomes 200 * 128 / 255 = 100.
        for (var i = 0; i < pixels.Length; i++)
            _premultiplied[i] = i % 4 == 3 ? pixels[i] : (byte)(pixels[i] * pixels[i | 3] / 255);
        return _premultiplied;
    }

    /// <summary>
    /// Target is filled only for render textures. Texture is then its colour attachment, and is
    /// freed together with it.
    /// </summary>
    private sealed record Entry(Texture2D Texture, RenderTexture2D Target)
    {
        public int Version { get; set; } = -1;

        public int LastFrame { get; set; }
    }
}
