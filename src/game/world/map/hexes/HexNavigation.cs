/*
 * Finds paths over the cells last given to Rebuild, which must run again whenever passable ground
 * changes. CalculatePath searches from cell to cell, turns the chain of cells into points and lets
 * Straighten remove needless corners. The search tables are fields reused by each call, so one
 * instance can serve only one search at a time.
 */
namespace Hexhold.WorldMap;

/// <summary>The walkable ground of a layer, and the ways across it.</summary>
public sealed class HexNavigation
{
    private const int Directions = 6;
    private const float ProbeStep = 0.2f;

    // A shortcut keeps this far from the shore, so that no point of it belongs to a cell that cannot be stood on.
    private const float Clearance = 0.15f;

    private readonly HashSet<Vector2Int> _cells = [];
    /// <summary>
    /// For each cell found, the cell it was entered from and the steps taken; the start points to
    /// itself with 0 steps.
    /// </summary>
    private readonly Dictionary<Vector2Int, (Vector2Int from, int steps)> _reached = [];
    private readonly PriorityQueue<Vector2Int, int> _frontier = new();

    public void Rebuild(IEnumerable<Vector2Int> passableCells)
    {
        _cells.Clear();
        _cells.UnionWith(passableCells);
    }

    public bool Contains(Vector3 point) => _cells.Contains(MapHexBasis.GetPosition(point));

    /// <summary>How far a point lies off the walkable ground; 0 on it.</summary>
    public float DistanceToSurface(Vector3 point) =>
        Contains(point)
            ? 0
            : _cells
                .Select(cell => Vector3.Distance(point, ClosestPoint(cell, point)))
                .DefaultIfEmpty(float.PositiveInfinity)
                .Min();

    /// <summary>Fills in the corners of the way to a goal, or to the nearest point that can be reached.</summary>
    public void CalculatePath(Vector3 start, Vector3 goal, List<Vector3> corners)
    {
        // Cleared before the check below, so a layer without walkable cells yields an empty path.
        corners.Clear();
        if (_cells.Count == 0)
            return;
        // A start off the ground is served from the cell whose inner rectangle lies nearest.
        var first = Contains(start)
            ? MapHexBasis.GetPosition(start)
            : _cells.MinBy(cell => Vector3.Distance(start, ClosestPoint(cell, start)));
        var target = MapHexBasis.GetPosition(goal);
        var last = Search(first, target);

        // The exact goal is kept only if its cell was reached; otherwise the way ends at the
        // nearest point inside the last cell. Points are gathered from goal to start, hence the
        // reversal at the end.
        corners.Add(last == target ? goal : ClosestPoint(last, goal));
        for (var cell = last; cell != first; cell = _reached[cell].from)
            corners.Add(MapHexBasis.GetPosition(cell));
        corners.Add(MapHexBasis.GetPosition(first));
        corners.Add(start);
        corners.Reverse();
        Straighten(corners);
    }

    private static Vector3 ClosestPoint(Vector2Int cell, Vector3 point)
    {
        // Half a cell less the clearance: 5 - 0.15 = 4.85 along x and 4 - 0.15 = 3.85 along z. For
        // a cell centred on the origin, the point (9, 0, 1) becomes (4.85, 0, 1).
        var reach = new Vector3(MapHexBasis.ColumnWidth / 2f - Clearance, 0, MapHexBasis.RowHeight / 2f - Clearance);
        var centre = MapHexBasis.GetPosition(cell);
        return Vector3.Clamp(point, centre - reach, centre + reach);
    }

    // A* over true neighbours; returns the target, or the reachable cell nearest to it.
    private Vector2Int Search(Vector2Int start, Vector2Int target)
    {
        _reached.Clear();
        _frontier.Clear();
        _reached[start] = (start, 0);
        _frontier.Enqueue(start, 0);
        var nearest = start;
        // If the target cannot be reached, the queue runs dry and the closest cell seen is
        // returned.
        while (nearest != target && _frontier.TryDequeue(out var cell, out _))
        {
            if (HexTools.Distance(cell, target) < HexTools.Distance(nearest, target))
                nearest = cell;
            var steps = _reached[cell].steps + 1;
            for (var direction = 1; direction <= Directions; direction++)
            {
                var next = Lib.GetPositionByDirect(cell, direction);
                // A cell is entered again only by a shorter way. Its older queue entry may remain,
                // since steps are read from _reached and not from the queue.
                if (!_cells.Contains(next) || (_reached.TryGetValue(next, out var known) && known.steps <= steps))
                    continue;
                _reached[next] = (cell, steps);
                _frontier.Enqueue(next, steps + HexTools.Distance(next, target));
            }
        }
        return nearest;
    }

    private void Straighten(List<Vector3> corners)
    {
        for (var i = 1; i < corners.Count - 1; )
        {
            // After a removal the index stays, because the next corner has moved into its place.
            // The first and last points are never removed.
            if (IsClear(corners[i - 1], corners[i + 1]))
                corners.RemoveAt(i);
            else
                i++;
        }
    }

    private bool IsClear(Vector3 from, Vector3 to)
    {
        // A distance of 0.9 gives 5 probes, tested at 1/5 to 4/5 of the way; the ends are not
        // tested, and below 0.2 nothing is.
        var probes = Maths.CeilToInt(Vector3.Distance(from, to) / ProbeStep);
        var rising = new Vector3(Clearance, 0, Clearance);
        var falling = new Vector3(Clearance, 0, -Clearance);
        for (var i = 1; i < probes; i++)
        {
            var point = Vector3.Lerp(from, to, (float)i / probes);
            if (
                !Contains(point + rising)
                || !Contains(point - rising)
                || !Contains(point + falling)
                || !Contains(point - falling)
            )
                return false;
        }
        return true;
    }
}
