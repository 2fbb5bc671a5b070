namespace Hexhold.Workbench;

/// <summary>Finds its object's polygon, for a debugger to look at. It draws nothing.</summary>
internal sealed class PolygonColliderDebugDraw : Component
{
    public PolygonCollider2D? pc2;

    protected override void OnStart() => pc2 = Get<PolygonCollider2D>();
}
