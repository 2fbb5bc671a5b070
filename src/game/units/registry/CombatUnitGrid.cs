/*
 * Sorts tokens into cells so that a search reads only the cells near it. Units are written anew
 * each frame: the first token to reach a cell in a frame resets that cell, and later ones join it.
 * Buildings are written separately as an ID that those resets leave alone, so it lasts until Clear
 * or another building overwrites it. Readers must compare a cell's frame number with the current
 * one before they trust its units or masks.
 */
namespace Hexhold.Units;

/// <summary>Which units stand in which cell this frame, and which building covers it.</summary>
public sealed class CombatUnitGrid
{
    public const int CELL_CAPACITY = 32;
    public const float MAX_UNICELLULAR_UNIT_RADIUS = 0.5f;

    public readonly Cell[,] cells;
    private readonly GridXY _gridXY;

    public CombatUnitGrid(GridXY gridXY)
    {
        _gridXY = gridXY;
        // The array starts with null elements, so each place needs its own Cell.
        cells = new Cell[gridXY.SizeX, gridXY.SizeY];
        for (var x = 0; x < gridXY.SizeX; x++)
        for (var y = 0; y < gridXY.SizeY; y++)
            cells[x, y] = new Cell();
    }

    public void BakeUnit(CombatUnitToken token, int currentFrameNumber, float aspectRatio)
    {
        // Worked out at every bake, so a changed radius takes effect in the next one. A radius of
        // exactly 0.5 still counts as small.
        token.multicellular_INTERNAL = token.radius > MAX_UNICELLULAR_UNIT_RADIUS;
        if (!token.multicellular_INTERNAL)
        {
            // A small unit goes only into the cell under its centre; outside the grid it goes
            // nowhere and no search meets it.
            if (_gridXY.TryGetCellXY(token.position, out var cellX, out var cellY))
                cells[cellX, cellY].AddToken(token, currentFrameNumber);
            return;
        }

        if (
            !_gridXY.TryGetClippedRect(
                token.position,
                token.radius,
                aspectRatio,
                out var xMin,
                out var yMin,
                out var xMax,
                out var yMax
            )
        )
            return;
        // Both bounds are inclusive. The same token lands in several cells, which is why searches
        // must screen out repeats.
        for (var y = yMin; y <= yMax; y++)
        for (var x = xMin; x <= xMax; x++)
            cells[x, y].AddToken(token, currentFrameNumber);
    }

    public void BakeBuilding(CombatUnitToken token, int buildingID, float aspectRatio)
    {
        if (!token.IsBuilding())
            throw new InvalidOperationException($"Grid: Can't bake {token.combatUnitMask} as building");

        if (
            !_gridXY.TryGetClippedRect(
                token.position,
                token.radius,
                aspectRatio,
                out var xMin,
                out var yMin,
                out var xMax,
                out var yMax
            )
        )
        {
            GameDesignError.Log("Grid: Building is completely outside the grid: " + token);
            return;
        }
        // Where two buildings overlap, the one baked last owns the cell.
        for (var y = yMin; y <= yMax; y++)
        for (var x = xMin; x <= xMax; x++)
            cells[x, y].buildingID = buildingID;
    }

    /// <summary>Forgets the last battle, whose units the cells would otherwise keep in memory.</summary>
    public void Clear()
    {
        foreach (var cell in cells)
        {
            cell.buildingID = 0;
            cell.unitsCount = 0;
            // Resetting the count alone would hide the tokens but still hold references to them.
            Array.Clear(cell.units);
        }
    }

    /// <summary>One cell. Its units count only in the frame that wrote them, so no frame has to clear the grid.</summary>
    public sealed class Cell
    {
        public int frameNumber;
        public PlayerMask playerMask;
        public CombatUnitMask combatUnitMask;
        public bool hasBuffable;

        /// <summary>The covering building's place in the registry plus one; zero for none.</summary>
        public int buildingID;
        public readonly CombatUnitToken[] units = new CombatUnitToken[CELL_CAPACITY];
        public int unitsCount;

        public void AddToken(CombatUnitToken token, int currentFrameNumber)
        {
            // Old tokens stay in the array past unitsCount and are overwritten as new ones arrive.
            // Baking twice under one frame number would skip this reset and append the tokens
            // again.
            if (frameNumber != currentFrameNumber)
            {
                frameNumber = currentFrameNumber;
                playerMask = 0;
                combatUnitMask = 0;
                hasBuffable = false;
                unitsCount = 0;
            }
            // The 33rd token is left out of this cell and of its masks; a large unit may still be
            // held by a neighbouring cell.
            if (unitsCount == CELL_CAPACITY)
                return;

            // The masks are unions over the cell, so they can rule a cell out but cannot prove
            // that one token fits both.
            playerMask |= token.playerMask_READONLY;
            combatUnitMask |= token.combatUnitMask;
            hasBuffable |= token.isBuffable_READONLY;
            units[unitsCount++] = token;
        }
    }
}
