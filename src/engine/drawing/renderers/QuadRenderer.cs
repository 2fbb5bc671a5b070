namespace Hexhold.Engine;

/// <summary>Draws many still quads, given in local coordinates, in the order added and culled as one.</summary>
public sealed class QuadRenderer : Renderer
{
    private readonly List<Quad> _quads = [];
    private Vector3 _min;
    private Vector3 _max;

    public int Count => _quads.Count;

    public override Bounds Bounds =>
        new(Object.TransformPoint((_min + _max) / 2), Vector3.Abs((_max - _min) * Object.WorldScale));

    public void Clear() => _quads.Clear();

    /// <summary>Adds a sprite's painted part between four corners.</summary>
    public void AddQuad(
        Sprite sprite,
        Vector3 bottomLeft,
        Vector3 topLeft,
        Vector3 topRight,
        Vector3 bottomRight,
        Color? color = null
    ) =>
        Add(
            new Quad(sprite, color ?? Color.White, bottomLeft, topLeft, topRight, bottomRight, FacingScale: default),
            Vector3.Min(Vector3.Min(bottomLeft, topLeft), Vector3.Min(topRight, bottomRight)),
            Vector3.Max(Vector3.Max(bottomLeft, topLeft), Vector3.Max(topRight, bottomRight))
        );

    /// <summary>Adds a sprite that stands at a place and faces the camera.</summary>
    public void AddSprite(Sprite sprite, Vector3 position, float scale = 1, Color? color = null, bool flipX = false)
    {
        var reach = new Vector3(sprite.WorldSize.Length() * scale);
        Add(
            new Quad(
                sprite,
                color ?? Color.White,
                position,
                default,
                default,
                default,
                new Vector2(flipX ? -scale : scale, scale)
            ),
            position - reach,
            position + reach
        );
    }

    /// <summary>Adds a sprite that lies on the x-z plane, its top towards +z until turned counter-clockwise.</summary>
    public void AddGround(Sprite sprite, Vector3 position, float scale = 1, Color? color = null, float angle = 0)
    {
        var painted = sprite.Painted;
        AddQuad(sprite, Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0), color);

        Vector3 Corner(float x, float y) =>
            position + (painted.PointAt(new Vector2(x, y)) * scale / sprite.PixelsPerUnit).Rotated(angle).ToXZ();
    }

    /// <summary>Lays a sprite like <see cref="AddGround"/>, but only the hexagon within it: empty corners cost as much as full ones.</summary>
    /// <param name="taper">The share of its height that the top point and the bottom point each take.</param>
    public void AddGroundHexagon(Sprite sprite, Vector3 position, float taper)
    {
        AddGround(sprite, position);
        _quads[^1] = _quads[^1] with { Taper = taper };
    }

    public override void Draw(DrawList list, Camera camera)
    {
        if (_quads.Count == 0 || !camera.Sees(Bounds))
            return;
        var pose = Object.ToWorld;
        var (right, up) = (camera.Object.Right, camera.Object.Up);
        foreach (var quad in _quads)
        {
            if (!list.SetPaint(quad.Color * Color, Material))
                continue;
            var first = Vector3.Transform(quad.A, pose);
            if (quad.FacingScale != default)
                list.AddSprite(quad.Sprite, first, right * quad.FacingScale.X, up * quad.FacingScale.Y);
            else if (quad.Taper > 0)
                list.AddHexagon(
                    quad.Sprite,
                    first,
                    Vector3.TransformNormal(quad.D - quad.A, pose),
                    Vector3.TransformNormal(quad.B - quad.A, pose),
                    quad.Taper
                );
            else
                list.AddQuad(
                    quad.Sprite,
                    first,
                    Vector3.Transform(quad.B, pose),
                    Vector3.Transform(quad.C, pose),
                    Vector3.Transform(quad.D, pose)
                );
        }
    }

    private void Add(Quad quad, Vector3 min, Vector3 max)
    {
        (_min, _max) = _quads.Count == 0 ? (min, max) : (Vector3.Min(_min, min), Vector3.Max(_max, max));
        _quads.Add(quad);
    }

    /// <summary>Four corners, or with a facing scale a camera-facing sprite at the first.</summary>
    private readonly record struct Quad(
        Sprite Sprite,
        Color Color,
        Vector3 A,
        Vector3 B,
        Vector3 C,
        Vector3 D,
        Vector2 FacingScale,
        float Taper = 0
    );
}
