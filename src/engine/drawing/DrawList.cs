using System.Runtime.InteropServices;

namespace Hexhold.Engine;

/// <summary>One frame's quads, back to front, gathered into as few batches as their order allows.</summary>
public sealed class DrawList
{
    // Beyond this many screen pixels a new batch costs less than the effect shader on a plain quad.
    private const float LargeQuadArea = 60_000;
    private const float TintMix = 0.6f;
    private const uint GreyOrText = 0xff0000ff;

    private readonly List<Vertex> _vertices = [];
    private readonly List<DrawBatch> _batches = [];
    private Matrix4x4 _viewProjection;
    private float _largeArea;
    private bool _startsBatch;
    private bool _isBackdropOver;
    private uint _color;
    private uint _effect;
    private Texture? _paintTexture;

    /// <summary>Four to a quad: bottom left, top left, top right, bottom right.</summary>
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>How many of the first batches hold nothing but backdrop; see <see cref="Renderer.IsBackdrop"/>.</summary>
    public int BackdropBatches { get; private set; }

    /// <summary>What the screen is cleared to.</summary>
    public Color Background { get; private set; }

    /// <summary>Takes the local coordinates of the rectangle methods to the world.</summary>
    public Matrix4x4 Transform { get; set; }

    internal float GroupAlpha { get; set; }

    internal bool GroupIsGrey { get; set; }

    internal Rect Clip
    {
        get;
        set
        {
            _startsBatch |= field != value;
            field = value;
        }
    }

    private bool NeedsEffects => (_effect & GreyOrText) != 0;

    /// <summary>Chooses the look of the quads that follow; false when they would be invisible.</summary>
    public bool SetPaint(Color color, Material? material = null)
    {
        var shading = material?.Shading ?? Shading.Normal;
        var intensity = material?.Intensity ?? 1;
        var mix = 0f;
        if (shading == Shading.Colorize)
        {
            var strength = MathF.Max(color.R, MathF.Max(color.G, color.B));
            mix = strength < 0.01f ? 0 : MathF.Min(strength, 1) * TintMix;
            color = mix == 0 ? Color.White : (color * (1 / strength)).WithAlpha(1);
        }
        _paintTexture = shading == Shading.MultiTexture ? material!.TextureOfAlpha(color.A) : null;
        if (_paintTexture is not null)
            color = color.WithAlpha(1);
        color *= material?.Tint ?? Color.White;

        var alpha = Maths.Clamp01(color.A) * GroupAlpha;
        _color = (color * (alpha * MathF.Min(intensity, 1))).WithAlpha(shading == Shading.Additive ? 0 : alpha).Pack();
        _effect = new Color(GroupIsGrey || shading == Shading.Grey ? 1 : 0, mix, (intensity - 1) / 2, 0).Pack();
        return _color != 0;
    }

    /// <summary>Draws a sprite's painted part between four corners in the world.</summary>
    public void AddQuad(Sprite sprite, Vector3 bottomLeft, Vector3 topLeft, Vector3 topRight, Vector3 bottomRight) =>
        AddQuad(sprite.Texture, sprite.Uv, bottomLeft, topLeft, topRight, bottomRight);

    /// <summary>Draws a sprite with its pivot at a place in the world; the axes are one unit of its width and height.</summary>
    public void AddSprite(Sprite sprite, Vector3 position, Vector3 right, Vector3 up)
    {
        var painted = sprite.Painted;
        (right, up) = (right / sprite.PixelsPerUnit, up / sprite.PixelsPerUnit);
        var corner = position + right * painted.X + up * painted.Y;
        (right, up) = (right * painted.Width, up * painted.Height);
        AddQuad(sprite, corner, corner + up, corner + up + right, corner + right);
    }

    /// <summary>Draws part of a texture on a rectangle under <see cref="Transform"/>.</summary>
    public void AddRect(Texture? texture, Rect rect, Rect uv)
    {
        var transform = Transform;
        var corner = Vector3.Transform(rect.Min.ToVector3(), transform);
        var (right, up) = (transform.X.AsVector3() * rect.Width, transform.Y.AsVector3() * rect.Height);
        AddQuad(texture, uv, corner, corner + up, corner + up + right, corner + right);
    }

    /// <summary>Draws part of a texture between four corners in the world, unless all lie beyond one edge of the view.</summary>
    public void AddQuad(
        Texture? texture,
        Rect uv,
        Vector3 bottomLeft,
        Vector3 topLeft,
        Vector3 topRight,
        Vector3 bottomRight
    )
    {
        if (bottomLeft == topRight || IsOutOfView(bottomLeft, topLeft, topRight, bottomRight))
            return;
        var quad = Reserve(texture, bottomLeft, topRight);
        quad[0] = new Vertex(bottomLeft, uv.Min, _color, _effect);
        quad[1] = new Vertex(topLeft, new Vector2(uv.X, uv.YMax), _color, _effect);
        quad[2] = new Vertex(topRight, uv.Max, _color, _effect);
        quad[3] = new Vertex(bottomRight, new Vector2(uv.XMax, uv.Y), _color, _effect);
    }

    /// <summary>Draws a convex polygon in the world, each corner with its own texture coordinate.</summary>
    public void AddPolygon(Texture texture, ReadOnlySpan<Vector3> corners, ReadOnlySpan<Vector2> uvs)
    {
        for (var first = 1; first < corners.Length - 1; first += 2)
        {
            var quad = Reserve(texture, corners[0], corners[first + 1]);
            for (var i = 0; i < 4; i++)
            {
                var corner = i == 0 ? 0 : Math.Min(first + i - 1, corners.Length - 1);
                quad[i] = new Vertex(corners[corner], uvs[corner], _color, _effect);
            }
        }
    }

    /// <summary>Draws the hexagon, pointed at top and bottom, within a sprite that spans two edges from its corner.</summary>
    internal void AddHexagon(Sprite sprite, Vector3 corner, Vector3 right, Vector3 up, float taper)
    {
        if (IsOutOfView(corner, corner + up, corner + up + right, corner + right))
            return;
        Span<Vector2> uvs =
        [
            new(0.5f, 0),
            new(0, taper),
            new(0, 1 - taper),
            new(0.5f, 1),
            new(1, 1 - taper),
            new(1, taper),
        ];
        Span<Vector3> corners = stackalloc Vector3[uvs.Length];
        for (var i = 0; i < uvs.Length; i++)
            (corners[i], uvs[i]) = (corner + right * uvs[i].X + up * uvs[i].Y, sprite.Uv.PointAt(uvs[i]));
        AddPolygon(sprite.Texture, corners, uvs);
    }

    /// <summary>Like <see cref="SetPaint"/> for glyphs; a level below one half fattens them.</summary>
    internal bool SetTextPaint(Color color, Material? material, float edgeLevel)
    {
        var isVisible = SetPaint(color, material);
        _effect = (_effect & 0xff) | (uint)(Maths.Clamp(edgeLevel, 0.04f, 1) * 255) << 24;
        return isVisible;
    }

    /// <summary>Drops everything drawn so far.</summary>
    internal void Clear(Color background)
    {
        _vertices.Clear();
        _batches.Clear();
        (Background, BackdropBatches, _isBackdropOver) = (background, 0, false);
    }

    /// <summary>Says that what follows is no backdrop. Only the first call of a frame counts.</summary>
    internal void EndBackdrop()
    {
        if (!_isBackdropOver)
            (BackdropBatches, _isBackdropOver, _startsBatch) = (_batches.Count, true, true);
    }

    internal void BeginView(in Matrix4x4 viewProjection, float pixelsPerUnit)
    {
        _startsBatch |= _viewProjection != viewProjection;
        _viewProjection = viewProjection;
        _largeArea = LargeQuadArea / (pixelsPerUnit * pixelsPerUnit);
        (GroupAlpha, GroupIsGrey, Clip) = (1, false, Screen.Rect);
    }

    private bool IsOutOfView(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
        (SidesBeyond(a) & SidesBeyond(b) & SidesBeyond(c) & SidesBeyond(d)) != 0;

    /// <summary>A bit for each edge of the view that a point lies beyond.</summary>
    private int SidesBeyond(Vector3 point)
    {
        var seen = Vector4.Transform(point, _viewProjection);
        return (seen.X < -seen.W ? 1 : 0)
            | (seen.X > seen.W ? 2 : 0)
            | (seen.Y < -seen.W ? 4 : 0)
            | (seen.Y > seen.W ? 8 : 0);
    }

    private Span<Vertex> Reserve(Texture? texture, Vector3 corner, Vector3 opposite)
    {
        texture = _paintTexture ?? texture;
        var diagonal = opposite - corner;
        if (!CanJoinLastBatch(texture, MathF.Abs(diagonal.X * diagonal.Y)))
            _batches.Add(
                new DrawBatch
                {
                    Clip = Clip,
                    ViewProjection = _viewProjection,
                    FirstQuad = _vertices.Count / 4,
                    HasEffects = NeedsEffects,
                }
            );
        _startsBatch = false;

        ref var batch = ref CollectionsMarshal.AsSpan(_batches)[^1];
        batch.Texture ??= texture;
        batch.QuadCount++;
        CollectionsMarshal.SetCount(_vertices, _vertices.Count + 4);
        return CollectionsMarshal.AsSpan(_vertices)[^4..];
    }

    private bool CanJoinLastBatch(Texture? texture, float area)
    {
        if (_startsBatch || _batches.Count == 0)
            return false;
        ref readonly var last = ref Batches[^1];
        if (texture is not null && last.Texture is not null && texture != last.Texture)
            return false;
        return NeedsEffects ? last.HasEffects : !last.HasEffects || area < _largeArea;
    }
}
