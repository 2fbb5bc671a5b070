namespace Hexhold.BattleAI;

/// <summary>The road from one building to another. Two are equal when they join the same pair in the same direction.</summary>
public sealed class PathInfo(
    BuildingPresenterProxy firstPoint,
    BuildingPresenterProxy secondPoint,
    NavMeshPath2D path,
    List<IntersectionInfo> intersections
)
{
    public BuildingPresenterProxy firstPoint { get; } = firstPoint;
    public BuildingPresenterProxy secondPoint { get; } = secondPoint;

    /// <summary>The buildings that the road passes, its two ends among them.</summary>
    public List<IntersectionInfo> intersections { get; } =
        intersections ?? throw new ArgumentException("Intersection buildings can't be null");

    public NavMeshPath2D path { get; } = path ?? throw new ArgumentException("Path can't be null");

    /// <summary>Infinite when the road does not arrive.</summary>
    public float pathLength { get; } = ReactiveNavMesh2DUtils.GetPathCost(path, rawMagnitude: true);

    public bool Contains(BuildingPresenterProxy first, BuildingPresenterProxy second) =>
        firstPoint == first && secondPoint == second;

    public override bool Equals(object? obj) => obj is PathInfo other && Contains(other.firstPoint, other.secondPoint);

    public override int GetHashCode() => firstPoint.GetHashCode() ^ secondPoint.GetHashCode();

    public override string ToString() => $"From {firstPoint} To {secondPoint} pathLength: {pathLength}";
}
