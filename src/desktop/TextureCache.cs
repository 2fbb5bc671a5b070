using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>The graphics card's copies of textures: made when first drawn, dropped when a scene no longer uses them.</summary>
internal sealed unsafe class TextureCache
{
    private const int FramesKept = 600;
    private const long BudgetInPixels = 20_000_000;
    private const int GlMinFilter = 0x2801;
    private const int GlLinearMipmapNearest = 0x2701;

    private readonly Dictionary<Texture, Entry> _entries = [];
    private byte[] _premultiplied = [];
    private int _frame;

    public uint IdOf(Texture texture)
    {
        var entry = EntryOf(texture);
        if (texture is PixelTexture pixels && pixels.Version != entry.Version)
        {
            Raylib.UpdateTexture(entry.Texture, Premultiply(pixels.Pixels));
            entry.Version = pixels.Version;
        }
        return entry.Texture.Id;
    }

    public uint FramebufferOf(RenderTexture texture) => EntryOf(texture).Target.Id;

    /// <summary>Ends a frame. Over budget, everything that the frame did not draw goes at once.</summary>
    public void DropUnused()
    {
        var pixels = 0L;
        foreach (var texture in _entries.Keys)
            pixels += texture.Width * texture.Height;
        var oldestKept = _frame++ - (pixels > BudgetInPixels ? 0 : FramesKept);
        foreach (var (texture, entry) in _entries)
        {
            // What was rendered into a texture cannot be loaded again.
            if (texture is RenderTexture rendered ? !rendered.IsReleased : entry.LastFrame >= oldestKept)
                continue;
            if (texture is RenderTexture)
                Raylib.UnloadRenderTexture(entry.Target);
            else
                Raylib.UnloadTexture(entry.Texture);
            _entries.Remove(texture);
        }
    }

    private static Entry Load(Texture texture)
    {
        var target = texture is RenderTexture ? Raylib.LoadRenderTexture(texture.Width, texture.Height) : default;
        var loaded = texture is RenderTexture ? target.Texture : LoadPicture(texture);
        Raylib.SetTextureFilter(loaded, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(loaded, TextureWrap.Clamp);
        if (texture is AtlasPage { HasMipmaps: true })
        {
            Raylib.GenTextureMipmaps(ref loaded);
            Rlgl.TextureParameters(loaded.Id, GlMinFilter, GlLinearMipmapNearest);
        }
        return new Entry(loaded, target);
    }

    private static Texture2D LoadPicture(Texture texture)
    {
        var picture = texture is AtlasPage page
            ? Raylib.LoadImage(page.Path)
            : Raylib.GenImageColor(texture.Width, texture.Height, default);
        var loaded = Raylib.LoadTextureFromImage(picture);
        Raylib.UnloadImage(picture);
        return loaded;
    }

    private Entry EntryOf(Texture texture)
    {
        if (!_entries.TryGetValue(texture, out var entry))
            _entries[texture] = entry = Load(texture);
        entry.LastFrame = _frame;
        return entry;
    }

    private ReadOnlySpan<byte> Premultiply(byte[] pixels)
    {
        if (_premultiplied.Length < pixels.Length)
            _premultiplied = new byte[pixels.Length];
        for (var i = 0; i < pixels.Length; i++)
            _premultiplied[i] = i % 4 == 3 ? pixels[i] : (byte)(pixels[i] * pixels[i | 3] / 255);
        return _premultiplied;
    }

    private sealed record Entry(Texture2D Texture, RenderTexture2D Target)
    {
        public int Version { get; set; } = -1;

        public int LastFrame { get; set; }
    }
}
