namespace Hexhold.WorldMap;

/// <summary>A list of hexes with its look-ups, and the conversions between cells and points of the scene.</summary>
public abstract class MapHexBasis : Component
{
    public const int ColumnWidth = 10;
    public const int RowHeight = 8;

    /// <summary>The last number given to a squad or a hero.</summary>
    public static int lastObjID;

    public int mapIndex;

    /// <summary>In creation order, which every scan follows.</summary>
    public List<Hex> hexs = [];

    private readonly Dictionary<Vector2Int, Hex> _byCell = [];

    public static Vector3 GetPosition(Vector2Int cell) =>
        new(ColumnWidth * cell.X + RowShift(cell.Y), 0, RowHeight * cell.Y);

    /// <summary>The cell whose rectangle holds a point.</summary>
    public static Vector2Int GetPosition(Vector3 point)
    {
        var row = (int)(point.Z + RowHeight / 2) / RowHeight;
        return new Vector2Int((int)(point.X + ColumnWidth / 2 - RowShift(row)) / ColumnWidth, row);
    }

    public Hex? GetHex(Vector2Int cell, int playerID = Owners.Any) =>
        _byCell.TryGetValue(cell, out var hex) && (playerID == Owners.Any || hex.data.playerID == playerID)
            ? hex
            : null;

    public Hex? GetHexLocal(Vector2Int cell) => GetHex(cell);

    public Hex? SelectHex(Vector2Int cell, bool showSelect)
    {
        var hex = GetHex(cell);
        if (hex is not null && showSelect)
            HexEvents.HexSelected.Send(hex);
        return hex;
    }

    /// <summary>The buildings of a type; for None, one null per hex without a building.</summary>
    public List<BuildMap?> GetBuildByType(BuildType buildType) =>
        [.. hexs.Where(hex => hex.buildType == buildType).Select(hex => hex.buildMap)];

    public List<Hex> GetHexsByType(ICollection<HexType> hexTypes) =>
        hexs.FindAll(hex => hexTypes.Contains(hex.hexBase.type));

    protected void AddHex(Vector2Int cell, Hex hex)
    {
        hexs.Add(hex);
        _byCell[cell] = hex;
    }

    protected void ForgetHexes()
    {
        hexs = [];
        _byCell.Clear();
    }

    private static int RowShift(int row) => ColumnWidth / 2 * (row % 2);
}
