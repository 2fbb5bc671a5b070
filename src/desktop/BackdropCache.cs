using System.Runtime.InteropServices;
using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>Keeps the pixels of a frame's backdrop while it stays the same, since one copy costs less than its many layers.</summary>
internal sealed class BackdropCache
{
    private const string Gl = "libGL.so.1";
    private const int GlTexture2D = 0x0de1;
    private const int GlRgba = 0x1908;
    private const int GlBgra = 0x80e1;
    private const int GlUnsignedByte = 0x1401;
    private const uint GlReadFramebuffer = 0x8ca8;
    private const uint GlDrawFramebuffer = 0x8ca9;
    private const int GlColorBuffer = 0x4000;
    private const uint Window = 0;

    private readonly List<Vertex> _vertices = [];
    private readonly List<DrawBatch> _batches = [];
    private (Rect Viewport, Engine.Color Background) _view;
    private RenderTexture2D _pixels;
    private bool _isUnchanged;
    private bool _isKept;

    /// <summary>Copies the list's backdrop to the window if it is the one kept. Otherwise draw it, and call <see cref="Offer"/>.</summary>
    public bool TryRestore(DrawList list, Rect viewport)
    {
        var batches = list.Batches[..list.BackdropBatches];
        var vertices = list.Vertices[..(batches.IsEmpty ? 0 : (batches[^1].FirstQuad + batches[^1].QuadCount) * 4)];
        _isUnchanged =
            !batches.IsEmpty
            && _view == (viewport, list.Background)
            && batches.SequenceEqual(CollectionsMarshal.AsSpan(_batches))
            && vertices.SequenceEqual(CollectionsMarshal.AsSpan(_vertices));
        if (!_isUnchanged)
        {
            (_view, _isKept) = ((viewport, list.Background), false);
            _batches.Clear();
            _batches.AddRange(batches);
            _vertices.Clear();
            _vertices.AddRange(vertices);
        }
        if (_isKept)
            Copy(_pixels.Id, Window);
        return _isKept;
    }

    /// <summary>Keeps what the window shows now, but only on seeing it twice: a moving camera pays for no copies.</summary>
    public void Offer()
    {
        if (!_isUnchanged)
            return;
        var (width, height) = ((int)_view.Viewport.XMax, (int)_view.Viewport.YMax);
        if ((_pixels.Texture.Width, _pixels.Texture.Height) != (width, height))
        {
            Raylib.UnloadRenderTexture(_pixels);
            _pixels = Raylib.LoadRenderTexture(width, height);
            MatchWindowFormat(_pixels.Texture);
        }
        Copy(Window, _pixels.Id);
        _isKept = true;
    }

    /// <summary>An X window's pixels have blue first. Between like formats a software renderer just copies the memory.</summary>
    private static void MatchWindowFormat(Texture2D texture)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(Gl, out _))
            return;
        Rlgl.EnableTexture(texture.Id);
        glTexImage2D(GlTexture2D, 0, GlRgba, texture.Width, texture.Height, 0, GlBgra, GlUnsignedByte, 0);
    }

    [DllImport(Gl)]
    private static extern void glTexImage2D(
        int target,
        int level,
        int storedAs,
        int width,
        int height,
        int border,
        int format,
        int type,
        nint pixels
    );

    // The binding declares this function without its parameters.
    [DllImport(Raylib.NativeLibName)]
    private static extern void rlBlitFramebuffer(
        int fromX,
        int fromY,
        int fromXMax,
        int fromYMax,
        int toX,
        int toY,
        int toXMax,
        int toYMax,
        int buffers
    );

    // Both copies turn the picture over: a window's top row comes first in memory, and so the copy's does too.
    private void Copy(uint from, uint to)
    {
        var (width, height) = (_pixels.Texture.Width, _pixels.Texture.Height);
        Rlgl.BindFramebuffer(GlReadFramebuffer, from);
        Rlgl.BindFramebuffer(GlDrawFramebuffer, to);
        rlBlitFramebuffer(0, 0, width, height, 0, height, width, 0, GlColorBuffer);
        Rlgl.DisableFramebuffer();
    }
}
