namespace Hexhold.Workbench;

/// <summary>Once a second, finds the first point on the line from a target to this object that a path gets close to.</summary>
internal sealed class ShowGoldenPath : Component
{
    public readonly NavPath path = new();
    public required SceneObject target;

    /// <summary>Is put on each point as it is tried.</summary>
    public required SceneObject pointS;

    // How many points there are, how far apart, and how close the path must get.
    public int count;
    public float mul;
    public float dist;

    private float elapsed;

    public LineRenderer Line { get; private set; } = null!;

    protected override void OnStart() => Line = DebugLine.AddTo(Object, "Path");

    protected override void Update()
    {
        elapsed += Time.Delta;
        if (elapsed <= 1)
            return;
        elapsed -= 1;
        Search();
        Line.SetPoints([.. Enumerable.Range(0, path.CornerCount).Select(corner => path[corner])]);
    }

    private void Search()
    {
        var direction = (Position - target.Position).Normalized;
        for (var i = 0; i < count; i++)
        {
            var candidate = pointS.Position = target.Position + direction * i * mul;
            NavSurface.Current?.Mesh.CalculatePath(Position, candidate, path);
            if (path.CornerCount > 1 && Vector3.Distance(path[path.CornerCount - 1], candidate) < dist)
                return;
        }
    }
}
