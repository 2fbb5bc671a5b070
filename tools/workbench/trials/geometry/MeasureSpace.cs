namespace Hexhold.Workbench;

/// <summary>Marks the edge of the walkable ground that lies closest to its object.</summary>
internal sealed class MeasureSpace : Component
{
    private const float ChordDegrees = 12;

    public LineRenderer Ray { get; private set; } = null!;
    public LineRenderer Chord { get; private set; } = null!;

    /// <summary>Draws only the circle's first chord, which is enough to read its radius.</summary>
    public void DrawCircle(Vector3 center, float radius, Color color)
    {
        Chord.Color = color;
        Chord.SetPoints(center + Vector3.UnitX * radius, center + Maths.Direction(ChordDegrees).ToXZ() * radius);
    }

    protected override void OnCreate() =>
        (Ray, Chord) = (DebugLine.AddTo(Object, "Ray"), DebugLine.AddTo(Object, "Chord"));

    protected override void Update()
    {
        if (NavSurface.Current?.Mesh.FindClosestEdge(Position) is { } edge)
            Ray.SetPoints(edge, edge + Vector3.UnitY);
        else
            Ray.SetPoints();
    }
}
