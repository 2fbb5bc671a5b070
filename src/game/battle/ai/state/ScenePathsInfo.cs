/*
 * Requests a path for every ordered pair of different buildings and stores each result as a
 * PathInfo, together with the buildings whose circle the path crosses. The constructor sends all
 * the requests and the results come in through subscriptions, so callers wait until pending is
 * false before relying on GetPathInfo. The helper scene object carries the subscriptions and the
 * debug lines, and Dispose destroys it.
 */
namespace Hexhold.BattleAI;

/// <summary>The roads between all pairs of buildings, found once over the first frames of a battle.</summary>
public sealed class ScenePathsInfo : IDisposable
{
    private readonly Dictionary<(BuildingPresenterProxy, BuildingPresenterProxy), PathInfo> _buildingPathInfos = [];
    private readonly NavigationHelper _navigationHelper = SceneObject
        .Create(nameof(ScenePathsInfo))
        .Add<NavigationHelper>();
    private readonly BattleState _battleState;
    /// <summary>
    /// Kept squared because GetIntersectionLength compares squared distances.
    /// </summary>
    private readonly float _sqrAvoidRadius;
    private int _overallDistancesCount;

    public ScenePathsInfo(BattleState battleState, float avoidRadius)
    {
        _battleState = battleState;
        _sqrAvoidRadius = avoidRadius * avoidRadius;
        BakeAllDistancesCombinations();
    }

    /// <summary>
    /// Five buildings make 5 * 4 = 20 requests, so this stays true until 20 roads are stored. With
    /// fewer than two buildings it is false from the start.
    /// </summary>
    public bool pending => _buildingPathInfos.Count < _overallDistancesCount;

    /// <summary>
    /// The order of the arguments matters, as each direction has its own entry. Throws while that
    /// road has not arrived, and for a building paired with itself.
    /// </summary>
    public PathInfo GetPathInfo(BuildingPresenterProxy source, BuildingPresenterProxy destination) =>
        _buildingPathInfos.GetValueOrDefault((source, destination))
        ?? throw new InvalidOperationException($"There is no path info for {source} and {destination}");

    public void Dispose() => _navigationHelper.Object.Destroy();

    public void PrintInfo()
    {
        foreach (var road in _buildingPathInfos.Values)
            Log.Info($"{road}\nIntersections: \n{string.Join('\n', road.intersections)}");
    }

    public static void PrintIntersection(Line leg, BuildingPresenterProxy building, Vector2 first, Vector2 second) =>
        Log.Info($"Line ({leg.begin} - {leg.end}) in circle in {building} in ({first} and {second})");

    /// <summary>A development aid: lays every road over the field as a red line.</summary>
    public void DrawAllPaths()
    {
        foreach (var road in _buildingPathInfos.Values)
            DrawLine(Color.Red, road.path.corners);
    }

    /// <summary>A development aid: marks one leg of a road in blue.</summary>
    public void DrawCorner(Vector2 begin, Vector2 end) => DrawLine(Color.Blue, begin, end);

    /// <summary>A development aid: marks where a road enters and leaves a building's reach.</summary>
    public void DrawIntersectionPoints(Vector2 first, Vector2 second)
    {
        // Each mark is a horizontal dash 0.5 long, centred on its point.
        var half = new Vector2(0.25f, 0f);
        DrawLine(Color.Red, first - half, first + half);
        DrawLine(Color.Red, second - half, second + half);
    }

    /// <summary>The length of the path that lies inside a circle.</summary>
    internal static float GetIntersectionLength(Vector2 center, float sqrRadius, Vector2[] corners)
    {
        // For a circle of squared radius 25 around (0, 0) and corners (-10, 0), (0, 0), (3, 0),
        // the first leg enters at (-5, 0) and adds 5, the second lies inside and adds 3, which
        // makes 8. Fewer than two corners give 0.
        var sum = 0f;
        for (var i = 1; i < corners.Length; i++)
        {
            var (begin, end) = (corners[i - 1], corners[i]);
            var beginsInside = Vector2.DistanceSquared(center, begin) <= sqrRadius;
            // A circle is convex, so a leg with both ends inside lies wholly inside and needs no
            // crossing points.
            if (beginsInside && Vector2.DistanceSquared(center, end) <= sqrRadius)
            {
                sum += Vector2.Distance(begin, end);
                continue;
            }

            // One crossing with an end inside counts from the crossing to that end; two crossings
            // count the chord between them. A leg that misses the circle, or touches it once with
            // both ends outside, adds nothing.
            sum += GeometryUtils.GetIntersectionsWithCircle(
                new Line(begin, end),
                center,
                sqrRadius,
                out var first,
                out var second
            ) switch
            {
                1 when beginsInside => Vector2.Distance(first, begin),
                1 when Vector2.DistanceSquared(center, end) <= sqrRadius => Vector2.Distance(first, end),
                2 => Vector2.Distance(first, second),
                _ => 0f,
            };
        }
        return sum;
    }

    private void DrawLine(Color color, params Vector2[] points) =>
        DebugLine
            .AddTo(_navigationHelper.Object, "Line", color)
            .SetPoints([.. points.Select(point => point.ToVector3())]);

    private void BakeAllDistancesCombinations()
    {
        foreach (var from in _battleState.Buildings)
        foreach (var to in _battleState.Buildings.Where(building => building != from))
        {
            // Counted at the request, not at the answer, so the total is final when the
            // constructor returns and pending cannot turn false early.
            _overallDistancesCount++;
            _navigationHelper
                .CalculatePath(from.Position.XY, to.Position.XY)
                .Subscribe(path =>
                    _buildingPathInfos[(from, to)] = new PathInfo(from, to, path, GetIntersectionsListFor(path))
                )
                .AddTo(_navigationHelper);
        }
    }

    /// <summary>
    /// Uses the buildings listed in the battle state when the path arrives, and drops those whose
    /// circle the road does not enter.
    /// </summary>
    private List<IntersectionInfo> GetIntersectionsListFor(NavMeshPath2D path) =>
        [
            .. _battleState
                .Buildings.Select(building => new IntersectionInfo(
                    building,
                    GetIntersectionLength(building.Position.XY, _sqrAvoidRadius, path.corners)
                ))
                .Where(passed => passed.intersectionLength > 0f),
        ];
}
