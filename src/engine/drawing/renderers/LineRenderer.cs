namespace Hexhold.Engine;

/// <summary>Draws a band through points in the world, facing the camera, with a sprite stretched along it.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly List<Vector3> _points = [];

    public float Width { get; set; } = 0.1f;

    /// <summary>Its left edge lies at the first point. Null draws a plain band.</summary>
    public Sprite? Sprite { get; set; }

    public IReadOnlyList<Vector3> Points => _points;

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        _points.Clear();
        _points.AddRange(points);
    }

    public override void Draw(DrawList list, Camera camera)
    {
        if (!list.SetPaint(Color, Material))
            return;
        var sprite = Sprite ?? Sprites.White;
        var forward = camera.Object.Forward;
        var step = sprite.Uv.Width / (_points.Count - 1);
        for (var i = 0; i < _points.Count - 1; i++)
        {
            var (from, to) = (SideAt(i, forward), SideAt(i + 1, forward));
            var uv = sprite.Uv with { X = sprite.Uv.X + step * i, Width = step };
            list.AddQuad(
                sprite.Texture,
                uv,
                _points[i] - from,
                _points[i] + from,
                _points[i + 1] + to,
                _points[i + 1] - to
            );
        }
    }

    private Vector3 SideAt(int index, Vector3 forward)
    {
        var along = _points[Math.Min(index + 1, _points.Count - 1)] - _points[Math.Max(index - 1, 0)];
        return Vector3.Cross(forward, along).Normalized * Width / 2;
    }
}
