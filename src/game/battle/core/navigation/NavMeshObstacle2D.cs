namespace Hexhold.BattleCore;

/// <summary>Makes those who pass its object walk round it.</summary>
public sealed class NavMeshObstacle2D(Vector2 radii) : Component
{
    private readonly NavObstacle _obstacle = new(radii);

    public void Place() => _obstacle.Place(NavMeshUtils2D.ProjectTo3D(Position.XY));

    protected override void OnDisable() => _obstacle.Leave();
}
