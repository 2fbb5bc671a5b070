namespace Hexhold.Engine;

public sealed partial class NavMesh
{
    private const float Diagonal = 1.4142135f;

    private static readonly (int X, int Y)[] Steps =
    [
        (1, 0),
        (-1, 0),
        (0, 1),
        (0, -1),
        (1, 1),
        (1, -1),
        (-1, 1),
        (-1, -1),
    ];

    private readonly PriorityQueue<int, float> _open = new(1024);
    private readonly List<Vector2> _trail = new(256);
    private readonly float[] _costs;
    private readonly int[] _cameFrom;

    // Cells are stamped with the number of the search that saw them, so nothing is cleared between searches.
    private readonly int[] _reachedIn;
    private readonly int[] _settledIn;
    private int _search;

    /// <summary>Fills the path with a short way between the walkable points closest to the two given ones.</summary>
    public void CalculatePath(Vector3 from, Vector3 to, NavPath path)
    {
        path.Clear();
        if (!float.IsFinite(from.X + from.Z + to.X + to.Z))
            return;

        var start = Snap(from.XZ);
        var goal = Snap(to.XZ);
        var region = _regions[CellAt(start)];
        path.Status = _regions[CellAt(goal)] == region ? NavPathStatus.Complete : NavPathStatus.Partial;
        if (path.Status == NavPathStatus.Partial)
            goal = ClosestInRegion(goal, region);

        path.Points.Add(start);
        if (!IsClearLine(start, goal))
        {
            Search(CellAt(start), CellAt(goal));
            AddTurns(path.Points, start, goal);
        }
        if (goal != start)
            path.Points.Add(goal);
    }

    /// <summary>A diagonal step may not cut the corner of a blocked cell.</summary>
    private bool CanStep(int x, int y, int dx, int dy) =>
        IsOpen(x + dx, y + dy) && IsOpen(x + dx, y) && IsOpen(x, y + dy);

    private Vector2 ClosestInRegion(Vector2 point, int region)
    {
        var (best, least) = (0, float.PositiveInfinity);
        for (var cell = 0; cell < _regions.Length; cell++)
        {
            var distance = Vector2.DistanceSquared(CentreOf(cell), point);
            if (_regions[cell] == region && distance < least)
                (best, least) = (cell, distance);
        }
        return ClosestInCell(point, best);
    }

    /// <summary>A* between two cells of one region; leaves the way back in <see cref="_cameFrom"/>.</summary>
    private void Search(int start, int goal)
    {
        _search++;
        _open.Clear();
        _open.Enqueue(start, 0f);
        _costs[start] = 0f;
        _reachedIn[start] = _search;
        var (goalY, goalX) = Math.DivRem(goal, _width);

        while (_open.TryDequeue(out var cell, out _) && cell != goal)
        {
            if (_settledIn[cell] == _search)
                continue;
            _settledIn[cell] = _search;

            var (y, x) = Math.DivRem(cell, _width);
            foreach (var (dx, dy) in Steps)
            {
                if (!CanStep(x, y, dx, dy))
                    continue;
                var next = cell + dx + dy * _width;
                var cost = _costs[cell] + (dx != 0 && dy != 0 ? Diagonal : 1f);
                if (_reachedIn[next] == _search && _costs[next] <= cost)
                    continue;
                _reachedIn[next] = _search;
                _costs[next] = cost;
                _cameFrom[next] = cell;
                _open.Enqueue(next, cost + Estimate(Math.Abs(goalX - x - dx), Math.Abs(goalY - y - dy)));
            }
        }
    }

    /// <summary>The cost over open ground, raised a hair so that ties go to the cell nearer the goal.</summary>
    private static float Estimate(int dx, int dy) => (Math.Max(dx, dy) + (Diagonal - 1f) * Math.Min(dx, dy)) * 1.001f;

    /// <summary>Pulls the chain of cells taut, keeping only the points where the way has to turn.</summary>
    private void AddTurns(List<Vector2> corners, Vector2 start, Vector2 goal)
    {
        _trail.Clear();
        _trail.Add(goal);
        var first = CellAt(start);
        for (var cell = CellAt(goal); cell != first; cell = _cameFrom[cell])
            _trail.Add(CentreOf(cell));
        _trail.Add(CentreOf(first));

        // The trail runs from the goal back, so the first point in sight is the one farthest along.
        var reached = _trail.Count;
        while (reached > 0)
        {
            var next = 0;
            while (next < reached - 1 && !IsClearLine(corners[^1], _trail[next]))
                next++;
            reached = next;
            if (reached > 0)
                corners.Add(_trail[reached]);
        }
    }
}
