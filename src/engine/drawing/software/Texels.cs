using System.Runtime.InteropServices;

namespace Hexhold.Engine;

/// <summary>The part of a texture that one quad shows, in memory, for the processor to sample.</summary>
internal sealed class Texels
{
    /// <summary>Pages are read from their files once for each sprite. Few sprites are ever drawn this way.</summary>
    private static readonly Dictionary<(AtlasPage, Vector2Int, Vector2Int), Texels> _cutOut = [];

    private readonly byte[] _bytes;
    private readonly Vector2Int _size;
    private readonly Vector2 _uvScale;
    private readonly Vector2 _origin;
    private readonly bool _isPremultiplied;

    private Texels(Texture texture, byte[] bytes, Vector2Int corner, Vector2Int size)
    {
        (_bytes, _size, _isPremultiplied) = (bytes, size, texture is AtlasPage);
        _uvScale = new Vector2(texture.Width, texture.Height);
        _origin = new Vector2(corner.X + 0.5f, corner.Y + 0.5f);
    }

    /// <summary>Null for a texture that only the host holds.</summary>
    public static Texels? Of(Texture? texture, Vector2 uvMin, Vector2 uvMax)
    {
        if (texture is PixelTexture own)
            return new Texels(own, own.Pixels, default, new Vector2Int(own.Width, own.Height));
        if (texture is not AtlasPage page)
            return null;

        var corner = new Vector2Int(
            Math.Clamp((int)(uvMin.X * page.Width) - 1, 0, page.Width - 1),
            Math.Clamp((int)(uvMin.Y * page.Height) - 1, 0, page.Height - 1)
        );
        var size = new Vector2Int(
            Math.Min((int)(uvMax.X * page.Width) + 2, page.Width) - corner.X,
            Math.Min((int)(uvMax.Y * page.Height) + 2, page.Height) - corner.Y
        );
        if (!_cutOut.TryGetValue((page, corner, size), out var texels))
            _cutOut[(page, corner, size)] = texels = new Texels(page, Read(page, corner, size), corner, size);
        return texels;
    }

    /// <summary>Four bytes as channels from 0 to 1.</summary>
    public static Vector4 Unpack(ReadOnlySpan<byte> rgba) => new Vector4(rgba[0], rgba[1], rgba[2], rgba[3]) / 255;

    public static Vector4 Premultiplied(Vector4 color) => new(color.AsVector3() * color.W, color.W);

    /// <summary>The premultiplied colour at a texture coordinate, blended from the four texels round it.</summary>
    public Vector4 Sample(Vector2 uv)
    {
        var place = Vector2.Clamp(uv * _uvScale - _origin, Vector2.Zero, new Vector2(_size.X - 1, _size.Y - 1));
        var (x, y) = ((int)place.X, (int)place.Y);
        var (nextX, nextY) = (Math.Min(x + 1, _size.X - 1), Math.Min(y + 1, _size.Y - 1));
        return Vector4.Lerp(
            Vector4.Lerp(At(x, y), At(nextX, y), place.X - x),
            Vector4.Lerp(At(x, nextY), At(nextX, nextY), place.X - x),
            place.Y - y
        );
    }

    private static byte[] Read(AtlasPage page, Vector2Int corner, Vector2Int size)
    {
        using var reader = new QoiReader(File.OpenRead(page.Path));
        var (row, bytes) = (new uint[page.Width], new byte[size.X * size.Y * 4]);
        for (var y = -corner.Y; y < size.Y; y++)
        {
            reader.Read(row);
            if (y >= 0)
                MemoryMarshal.AsBytes(row.AsSpan(corner.X, size.X)).CopyTo(bytes.AsSpan(y * size.X * 4));
        }
        return bytes;
    }

    private Vector4 At(int x, int y)
    {
        var color = Unpack(_bytes.AsSpan((y * _size.X + x) * 4, 4));
        return _isPremultiplied ? color : Premultiplied(color);
    }
}
