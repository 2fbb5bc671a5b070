namespace Hexhold.Engine;

/// <summary>The walkable part of the ground plane (y = 0), kept as a grid of square cells.</summary>
public sealed partial class NavMesh
{
    private const int Blocked = -1;

    private readonly Vector2 _origin;
    private readonly float _cellSize;
    private readonly int _width;
    private readonly int _height;

    /// <summary>Per cell, the number of its connected piece of ground.</summary>
    private readonly int[] _regions;

    /// <summary>Per cell, the closest walkable cell.</summary>
    private readonly int[] _nearest;

    /// <summary>Bakes an area of the x–z plane by asking about the centre of each cell.</summary>
    public NavMesh(Rect area, float cellSize, Func<Vector2, bool> isWalkable)
    {
        Area = area;
        _origin = area.Min;
        _cellSize = cellSize;
        _width = Maths.CeilToInt(area.Width / cellSize);
        _height = Maths.CeilToInt(area.Height / cellSize);

        var count = _width * _height;
        _regions = new int[count];
        _nearest = new int[count];
        _costs = new float[count];
        _cameFrom = new int[count];
        _reachedIn = new int[count];
        _settledIn = new int[count];

        for (var cell = 0; cell < count; cell++)
            _regions[cell] = isWalkable(CentreOf(cell)) ? 0 : Blocked;
        if (!_regions.Contains(0))
            throw new ArgumentException("Nothing in the area is walkable.", nameof(isWalkable));
        NumberRegions();
        FindNearestCells();
    }

    public Rect Area { get; }

    public bool IsWalkable(Vector3 point) => IsWalkable(point.XZ);

    /// <summary>Finds the walkable point closest to the given one, if it lies within the distance.</summary>
    public bool SamplePosition(Vector3 point, out Vector3 nearest, float maxDistance)
    {
        var snapped = Snap(point.XZ);
        nearest = snapped.ToXZ();
        return Vector2.Distance(snapped, point.XZ) <= maxDistance;
    }

    /// <summary>The closest point at which the walkable ground ends, from either side.</summary>
    public Vector3 FindClosestEdge(Vector3 point)
    {
        var from = point.XZ;
        if (!IsWalkable(from))
            return Snap(from).ToXZ();
        var (centreX, centreY) = (CellAt(from) % _width, CellAt(from) / _width);
        var (edge, distance) = (from, float.MaxValue);

        // Ring by ring until none can hold anything closer. Cells outside the area count as blocked, so that ends.
        for (var ring = 1; (ring - 1) * _cellSize < distance; ring++)
        for (var dy = -ring; dy <= ring; dy++)
        for (var dx = -ring; dx <= ring; dx += Math.Abs(dy) == ring ? 1 : 2 * ring)
        {
            var corner = _origin + new Vector2(centreX + dx, centreY + dy) * _cellSize;
            var closest = Vector2.Clamp(from, corner, corner + new Vector2(_cellSize));
            if (!IsOpen(centreX + dx, centreY + dy) && Vector2.Distance(from, closest) < distance)
                (edge, distance) = (closest, Vector2.Distance(from, closest));
        }
        return edge.ToXZ();
    }

    internal bool IsWalkable(Vector2 point)
    {
        var local = (point - _origin) / _cellSize;
        return IsOpen((int)MathF.Floor(local.X), (int)MathF.Floor(local.Y));
    }

    internal Vector2 Snap(Vector2 point) => IsWalkable(point) ? point : ClosestInCell(point, _nearest[CellAt(point)]);

    /// <summary>Whether every cell that the segment touches is walkable.</summary>
    internal bool IsClearLine(Vector2 from, Vector2 to)
    {
        var start = (from - _origin) / _cellSize;
        var end = (to - _origin) / _cellSize;
        var (x, y) = ((int)MathF.Floor(start.X), (int)MathF.Floor(start.Y));
        var (endX, endY) = ((int)MathF.Floor(end.X), (int)MathF.Floor(end.Y));
        var (stepX, stepY) = (Math.Sign(endX - x), Math.Sign(endY - y));

        // The shares of the segment that one cell takes, and that lie before the next cell border.
        var perCell = Vector2.One / Vector2.Abs(end - start);
        var nextX = (stepX > 0 ? x + 1 - start.X : start.X - x) * perCell.X;
        var nextY = (stepY > 0 ? y + 1 - start.Y : start.Y - y) * perCell.Y;

        while (IsOpen(x, y))
        {
            if (x == endX && y == endY)
                return true;
            if (y == endY || (x != endX && nextX < nextY))
            {
                x += stepX;
                nextX += perCell.X;
            }
            else
            {
                y += stepY;
                nextY += perCell.Y;
            }
        }
        return false;
    }

    private bool IsInside(int x, int y) => (uint)x < (uint)_width && (uint)y < (uint)_height;

    private bool IsOpen(int x, int y) => IsInside(x, y) && _regions[x + y * _width] != Blocked;

    private int CellAt(Vector2 point)
    {
        var local = (point - _origin) / _cellSize;
        return Math.Clamp((int)local.X, 0, _width - 1) + Math.Clamp((int)local.Y, 0, _height - 1) * _width;
    }

    private Vector2 CentreOf(int cell) => _origin + new Vector2(cell % _width + 0.5f, cell / _width + 0.5f) * _cellSize;

    private Vector2 ClosestInCell(Vector2 point, int cell)
    {
        // A little short of the border, so that the answer does not round into the neighbour.
        var reach = new Vector2(_cellSize * 0.45f);
        return Vector2.Clamp(point, CentreOf(cell) - reach, CentreOf(cell) + reach);
    }

    private void NumberRegions()
    {
        var frontier = new Queue<int>();
        var region = 0;
        for (var seed = 0; seed < _regions.Length; seed++)
        {
            if (_regions[seed] != 0)
                continue;
            _regions[seed] = ++region;
            frontier.Enqueue(seed);
            while (frontier.TryDequeue(out var cell))
            {
                foreach (var (dx, dy) in Steps)
                {
                    var next = cell + dx + dy * _width;
                    if (!CanStep(cell % _width, cell / _width, dx, dy) || _regions[next] != 0)
                        continue;
                    _regions[next] = region;
                    frontier.Enqueue(next);
                }
            }
        }
    }

    /// <summary>Spreads the walkable cells over the blocked ones, each keeping the closest that reaches it.</summary>
    private void FindNearestCells()
    {
        var frontier = new Queue<int>();
        for (var cell = 0; cell < _regions.Length; cell++)
        {
            _nearest[cell] = _regions[cell] == Blocked ? Blocked : cell;
            if (_regions[cell] != Blocked)
                frontier.Enqueue(cell);
        }

        while (frontier.TryDequeue(out var cell))
        {
            foreach (var (dx, dy) in Steps)
            {
                if (!IsInside(cell % _width + dx, cell / _width + dy))
                    continue;
                var next = cell + dx + dy * _width;
                if (_nearest[next] != Blocked && CellsApart(next, _nearest[next]) <= CellsApart(next, _nearest[cell]))
                    continue;
                _nearest[next] = _nearest[cell];
                frontier.Enqueue(next);
            }
        }
    }

    private float CellsApart(int a, int b) => new Vector2(a % _width - b % _width, a / _width - b / _width).Length();
}
