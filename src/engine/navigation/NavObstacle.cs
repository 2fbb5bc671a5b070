namespace Hexhold.Engine;

/// <summary>An ellipse that paths ignore and agents step round, unless it is where they are going.</summary>
public sealed class NavObstacle(Vector2 radii)
{
    private NavSurface? _surface;

    internal Vector2 Centre { get; private set; }

    /// <summary>Puts it on the current surface, if there is one.</summary>
    public void Place(Vector3 centre)
    {
        Leave();
        Centre = centre.XZ;
        _surface = NavSurface.Current;
        _surface?.Obstacles.Add(this);
    }

    /// <summary>Takes it off its surface.</summary>
    public void Leave()
    {
        _surface?.Obstacles.Remove(this);
        _surface = null;
    }

    internal bool Covers(Vector2 point) => ((point - Centre) / radii).LengthSquared() < 1f;

    internal Vector2 Outward(Vector2 point) => ((point - Centre) / (radii * radii)).Normalized;
}
