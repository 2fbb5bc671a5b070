namespace Hexhold.Engine;

/// <summary>A way over the ground plane (y = 0) as a chain of straight legs. Searches refill it in place.</summary>
public sealed class NavPath
{
    internal List<Vector2> Points { get; } = [];

    public NavPathStatus Status { get; internal set; } = NavPathStatus.Invalid;

    public int CornerCount => Points.Count;

    /// <summary>The corner at an index; the first is the start.</summary>
    public Vector3 this[int index] => Points[index].ToXZ();

    /// <summary>The complete path of someone who already stands at the goal.</summary>
    public static NavPath At(Vector3 point) => new() { Points = { point.XZ }, Status = NavPathStatus.Complete };

    public NavPath Clone()
    {
        var copy = new NavPath();
        copy.CopyFrom(this);
        return copy;
    }

    internal void CopyFrom(NavPath other)
    {
        Points.Clear();
        Points.AddRange(other.Points);
        Status = other.Status;
    }

    internal void Clear()
    {
        Points.Clear();
        Status = NavPathStatus.Invalid;
    }
}
