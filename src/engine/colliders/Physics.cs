namespace Hexhold.Engine;

/// <summary>Queries over the enabled colliders. A layer mask has one bit for each layer.</summary>
public static class Physics
{
    private static readonly List<RaycastHit> _hits = [];

    /// <summary>Finds the nearest collider along a ray.</summary>
    public static bool Raycast(Ray ray, out RaycastHit hit, int layerMask = -1)
    {
        RaycastAll(ray, _hits, layerMask);
        hit = _hits.Count > 0 ? _hits[0] : default;
        return _hits.Count > 0;
    }

    /// <summary>Replaces the list's content with all colliders along a ray, the nearest first.</summary>
    public static void RaycastAll(Ray ray, List<RaycastHit> hits, int layerMask = -1)
    {
        hits.Clear();
        foreach (var collider in Collider.Running)
        {
            if (!IsOn(collider, layerMask) || !collider.Hit(ray, out var point))
                continue;
            var distance = Vector3.Distance(ray.Origin, point);
            var index = hits.FindIndex(hit => distance < hit.Distance);
            hits.Insert(index < 0 ? hits.Count : index, new RaycastHit(collider, point, distance));
        }
    }

    private static bool IsOn(Collider collider, int layerMask) => (layerMask >> collider.Object.Layer & 1) != 0;
}
