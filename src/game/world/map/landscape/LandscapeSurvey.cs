namespace Hexhold.WorldMap;

/// <summary>What there is to see in each cell of the world at one moment, also beyond the designed map's rim.</summary>
public sealed class LandscapeSurvey
{
    /// <summary>The sight of a cell by its steps from the nearest known one.</summary>
    private static readonly Sight[] SightBySteps =
    [
        Sight.Known,
        Sight.Glimpsed,
        Sight.Glimpsed,
        Sight.Glimpsed,
        Sight.CloudEdge,
        Sight.Clouded,
    ];

    private readonly IReadOnlyDictionary<Vector2Int, WorldTile> _tiles;
    private readonly Dictionary<Vector2Int, HexData> _known;
    private readonly Dictionary<Vector2Int, int> _stepsFromKnown;

    public LandscapeSurvey(IReadOnlyDictionary<Vector2Int, WorldTile> tiles, IEnumerable<HexData> known)
    {
        _tiles = tiles;
        _known = known.ToDictionary(hex => hex.position);
        _stepsFromKnown = _known.Keys.ToDictionary(cell => cell, _ => 0);
        LastCell = new Vector2Int(tiles.Keys.Max(cell => cell.X), tiles.Keys.Max(cell => cell.Y));
        for (var steps = 1; steps < SightBySteps.Length; steps++)
        {
            foreach (var neighbour in _stepsFromKnown.Keys.SelectMany(Neighbours).ToList())
                _stepsFromKnown.TryAdd(neighbour, steps);
        }
    }

    /// <summary>The far corner of the designed map, which starts at cell (0, 0).</summary>
    public Vector2Int LastCell { get; }

    /// <summary>A cell's centre. Unlike the rules' own conversion, this pair holds below row and column 0 too.</summary>
    public static Vector3 CentreOf(Vector2Int cell) =>
        new((cell.X + (cell.Y & 1) / 2f) * MapHexBasis.ColumnWidth, 0, cell.Y * MapHexBasis.RowHeight);

    public static Vector2Int CellAt(Vector3 centre)
    {
        var row = Maths.RoundToInt(centre.Z / MapHexBasis.RowHeight);
        return new Vector2Int(Maths.RoundToInt(centre.X / MapHexBasis.ColumnWidth - (row & 1) / 2f), row);
    }

    public Sight SightOf(Vector2Int cell) =>
        _stepsFromKnown.TryGetValue(cell, out var steps) ? SightBySteps[steps] : Sight.Remote;

    /// <summary>Past the rim, the rim's terrain goes on.</summary>
    public HexType TerrainOf(Vector2Int cell)
    {
        if (_known.TryGetValue(cell, out var hex))
            return hex.type;
        var onMap = new Vector2Int(Math.Clamp(cell.X, 0, LastCell.X), Math.Clamp(cell.Y, 0, LastCell.Y));
        return _tiles.GetValueOrDefault(onMap)?.hexType ?? HexType.Water;
    }

    public bool IsBuiltOn(Vector2Int cell) => _known.GetValueOrDefault(cell)?.buildData is not null;

    /// <summary>Whether the cell lies within an owner's border. Land that nobody can enter lies within none.</summary>
    public bool IsHeldBy(Vector2Int cell, int owner) =>
        _known.TryGetValue(cell, out var hex) && hex.playerID == owner && !hex.isImpassable;

    /// <summary>Whether the enemy camps in the cell. A boss's lair speaks for itself.</summary>
    public bool HasOutpost(Vector2Int cell) =>
        IsHeldBy(cell, Owners.Enemy) && !$"{TerrainOf(cell)}".StartsWith("Boss", StringComparison.Ordinal);

    /// <summary>The stretches of road that lead from every building to the Town, the shortest way over own land.</summary>
    public IEnumerable<(Vector2Int From, Vector2Int To)> Roads()
    {
        var towardsTown = WaysToTown();
        foreach (var building in _known.Keys.Where(IsBuiltOn))
        {
            // A stretch is struck out once it is laid, so a later road ends where it meets an earlier one.
            for (var cell = building; towardsTown.Remove(cell, out var next) && next != cell; cell = next)
                yield return (cell, next);
        }
    }

    /// <summary>The index of the region tile centred on a point: see <see cref="LandscapeTiling"/>.</summary>
    public static int RegionTileAt(Vector3 centre, bool mirrored, Func<Vector2Int, bool> isInRegion)
    {
        var index = mirrored ? LandscapeTiling.Mirrored : 0;
        for (var bit = 0; bit < LandscapeTiling.HexesPerTile; bit++)
        {
            if (isInRegion(CellAt(centre + LandscapeTiling.HexOffset(bit, mirrored).ToXZ())))
                index |= 1 << bit;
        }
        return index;
    }

    private Dictionary<Vector2Int, Vector2Int> WaysToTown()
    {
        var frontier = new Queue<Vector2Int>(_known.Keys.Where(cell => _known[cell].buildData?.type == BuildType.Town));
        var ways = frontier.ToDictionary(town => town);
        while (frontier.TryDequeue(out var cell))
        {
            foreach (var neighbour in Neighbours(cell))
            {
                if (IsHeldBy(neighbour, Owners.Human) && ways.TryAdd(neighbour, cell))
                    frontier.Enqueue(neighbour);
            }
        }
        return ways;
    }

    private static IEnumerable<Vector2Int> Neighbours(Vector2Int cell)
    {
        var left = cell.X - 1 + (cell.Y & 1);
        return
        [
            new(cell.X - 1, cell.Y),
            new(cell.X + 1, cell.Y),
            new(left, cell.Y - 1),
            new(left + 1, cell.Y - 1),
            new(left, cell.Y + 1),
            new(left + 1, cell.Y + 1),
        ];
    }
}
