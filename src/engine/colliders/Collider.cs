namespace Hexhold.Engine;

/// <summary>A shape that rays and points can be tested against. There is no simulation.</summary>
public abstract class Collider : Component
{
    /// <summary>The box in the world around the shape.</summary>
    public abstract Bounds Bounds { get; }

    internal static List<Collider> Running { get; } = [];

    /// <summary>Where a ray first meets the shape.</summary>
    internal abstract bool Hit(Ray ray, out Vector3 point);

    private protected sealed override void OnRunningChanged(bool isRunning)
    {
        if (isRunning)
            Running.Add(this);
        else
            Running.Remove(this);
    }
}
