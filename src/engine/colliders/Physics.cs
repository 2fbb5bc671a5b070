namespace Hexhold.Engine;

/// <summary>Queries over the enabled colliders. A layer mask has one bit for each layer.</summary>
public static class Physics
{
    /// <summary>Finds the nearest collider along a ray.</summary>
    public static bool Raycast(Ray ray, out RaycastHit hit, int layerMask = -1)
    {
        hit = default;
        foreach (var collider in Collider.Running)
        {
            if (!IsOn(collider, layerMask) || !collider.Hit(ray, out var point))
                continue;
            var distance = Vector3.Distance(ray.Origin, point);
            if (hit.Collider is null || distance < hit.Distance)
                hit = new RaycastHit(collider, point, distance);
        }
        return hit.Collider is not null;
    }

    private static bool IsOn(Collider collider, int layerMask) => (layerMask >> collider.Object.Layer & 1) != 0;
}
