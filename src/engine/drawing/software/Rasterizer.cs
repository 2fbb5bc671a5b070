using System.Runtime.CompilerServices;

namespace Hexhold.Engine;

/// <summary>Draws a list's quads on the processor: texture, tint and alpha, but no text and no perspective.</summary>
internal static class Rasterizer
{
    private const uint TextEdge = 0xff000000;

    /// <summary>Lets no pixel fall between the two halves of a quad.</summary>
    private const float Seam = 1e-5f;

    /// <summary>The list's view fills the target, over what is there.</summary>
    public static void Draw(DrawList list, PixelTexture target)
    {
        foreach (var batch in list.Batches)
        {
            for (var i = batch.FirstQuad; i < batch.FirstQuad + batch.QuadCount; i++)
            {
                var quad = list.Vertices.Slice(i * 4, 4);
                var (uvMin, uvMax) = (Vector2.Min(quad[0].Uv, quad[2].Uv), Vector2.Max(quad[0].Uv, quad[2].Uv));
                if ((quad[0].Effect & TextEdge) == 0 && Texels.Of(batch.Texture, uvMin, uvMax) is { } texels)
                    DrawQuad(quad, batch.ViewProjection, texels, target);
            }
        }
        target.Apply();
    }

    // It runs once, behind a loading screen, before the runtime would get round to optimising it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void DrawQuad(ReadOnlySpan<Vertex> quad, in Matrix4x4 view, Texels texels, PixelTexture target)
    {
        var size = new Vector2(target.Width, target.Height);
        Span<Vector2> corners = stackalloc Vector2[4];
        var (min, max) = (size, Vector2.Zero);
        for (var i = 0; i < 4; i++)
        {
            corners[i] = (Vector3.Transform(quad[i].Position, view).XY + Vector2.One) / 2 * size;
            (min, max) = (Vector2.Min(min, corners[i]), Vector2.Max(max, corners[i]));
        }
        (min, max) = (Vector2.Max(min, Vector2.Zero), Vector2.Min(max, size));

        var tint = Texels.Unpack(BitConverter.GetBytes(quad[0].Color));
        var (upper, lower) = (
            SharesIn(corners[0], corners[1], corners[2]),
            SharesIn(corners[0], corners[3], corners[2])
        );
        for (var y = (int)min.Y; y < max.Y; y++)
        {
            for (var x = (int)min.X; x < max.X; x++)
            {
                var centre = new Vector2(x + 0.5f, y + 0.5f);
                var (shares, side) = (Vector2.Transform(centre, upper), 1);
                if (!IsInside(shares))
                    (shares, side) = (Vector2.Transform(centre, lower), 3);
                if (!IsInside(shares))
                    continue;
                var uv = quad[0].Uv + (quad[side].Uv - quad[0].Uv) * shares.X + (quad[2].Uv - quad[0].Uv) * shares.Y;
                Blend(texels.Sample(uv) * tint, target.Pixels.AsSpan((y * target.Width + x) * 4, 4));
            }
        }
    }

    /// <summary>Takes a point to its shares of the two sides that leave a triangle's first corner. None without an area.</summary>
    private static Matrix3x2 SharesIn(Vector2 a, Vector2 b, Vector2 c)
    {
        Matrix3x2.Invert(new Matrix3x2(b.X - a.X, b.Y - a.Y, c.X - a.X, c.Y - a.Y, a.X, a.Y), out var inverse);
        return inverse;
    }

    private static bool IsInside(Vector2 shares) =>
        shares.X >= -Seam && shares.Y >= -Seam && shares.X + shares.Y <= 1 + Seam;

    private static void Blend(Vector4 source, Span<byte> pixel)
    {
        if (source == Vector4.Zero)
            return;
        var sum = source + Texels.Premultiplied(Texels.Unpack(pixel)) * (1 - source.W);
        var straight = sum.W > 0 ? new Vector4(sum.AsVector3() / sum.W, sum.W) : Vector4.Zero;
        var bytes = Vector4.Min(straight, Vector4.One) * 255 + new Vector4(0.5f);
        (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, (byte)bytes.W);
    }
}
