namespace Hexhold.WorldMap;

/// <summary>Neighbours and distances on the hex grid, whose odd rows lie half a cell towards +x.</summary>
public static class HexTools
{
    /// <summary>A side of a cell; "top" is the next row.</summary>
    public enum NeighborType
    {
        None = 0,
        Left = 1,
        Right = 2,
        TopLeft = 3,
        TopRight = 4,
        BottomLeft = 5,
        BottomRight = 6,
    }

    /// <summary>
    /// The neighbours of a cell in an even row. In an odd row the two left diagonals lie two steps away, which the
    /// roaming of enemy heroes relies on; for true neighbours use <see cref="Lib.GetPositionByDirect"/>.
    /// </summary>
    public static readonly IReadOnlyDictionary<NeighborType, Vector2Int> NeighborPositions = new Dictionary<
        NeighborType,
        Vector2Int
    >
    {
        [NeighborType.Left] = new(-1, 0),
        [NeighborType.Right] = new(1, 0),
        [NeighborType.TopLeft] = new(-1, 1),
        [NeighborType.TopRight] = new(0, 1),
        [NeighborType.BottomLeft] = new(-1, -1),
        [NeighborType.BottomRight] = new(0, -1),
    };

    public static Dictionary<NeighborType, Vector2Int> GetNeighborPositions(Vector2Int cell) =>
        NeighborPositions.ToDictionary(side => side.Key, side => cell + side.Value);

    public static NeighborType GetNeighborType(Vector2Int target, Vector2Int neighbor)
    {
        foreach (var (side, offset) in NeighborPositions)
            if (target + offset == neighbor)
                return side;
        return NeighborType.None;
    }

    /// <summary>The number of steps between two cells.</summary>
    public static int Distance(Vector2Int source, Vector2Int destination)
    {
        var dx = destination.X - source.X;
        var rows = Math.Abs(destination.Y - source.Y);
        var lean = ((source.Y & 1) == 1) != (dx < 0) ? 1 : 0;
        return rows + Math.Max(0, Math.Abs(dx) - (rows + lean) / 2);
    }

    public static int GetSeizedHexCount() => WorldStatic.LiberatedHexsCount;

    /// <summary>What the player has yet to seize, discovered or not.</summary>
    public static int GetLeftHexCount() =>
        DataManager.worldTilemap.tilemap.Values.Count(tile => !HexData.IsImpassable(tile.hexType))
        - GetSeizedHexCount();
}
