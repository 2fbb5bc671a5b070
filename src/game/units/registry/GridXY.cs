/*
 * Converts between battlefield positions and one-unit cells, and finds the block of cells that an
 * ellipse may touch. All conversions go through a local space in which cell (0, 0) starts at the
 * origin; WorldCenter and CenterXY tie that space to the world.
 */
namespace Hexhold.Units;

/// <summary>A grid of one-unit cells laid over the battlefield.</summary>
public sealed class GridXY(int sizeX, int sizeY, Vector2 worldCenter)
{
    public const int DEFAULT_SIZE_X = 50;
    public const int DEFAULT_SIZE_Y = 30;

    public int SizeX { get; } = sizeX;
    public int SizeY { get; } = sizeY;
    public int CenterX => SizeX / 2;
    public int CenterY => SizeY / 2;
    public int CellCount => SizeX * SizeY;
    public Vector2 SizeXY => new(SizeX, SizeY);
    /// <summary>
    /// Halved as whole numbers, so the centre falls on a cell corner: a width of 51 gives 25, not
    /// 25.5.
    /// </summary>
    public Vector2 CenterXY { get; } = new(sizeX / 2, sizeY / 2);

    /// <summary>Where the centre cell's lower-left corner lies.</summary>
    public Vector2 WorldCenter { get; } = worldCenter;

    public Vector2 WorldToLocalPosition(Vector2 world) => world - WorldCenter + CenterXY;

    public Vector2 CellToWorldPosition(int x, int y) => new Vector2(x, y) - CenterXY + WorldCenter;

    /// <summary>
    /// The cell may lie outside the grid, so a caller that indexes with it must check the range.
    /// </summary>
    public void GetCellXYUnchecked(Vector2 world, out int x, out int y)
    {
        var local = WorldToLocalPosition(world);
        (x, y) = ((int)local.X, (int)local.Y);
    }

    public bool TryGetCellXY(Vector2 world, out int x, out int y)
    {
        GetCellXYUnchecked(world, out x, out y);
        return x >= 0 && x < SizeX && y >= 0 && y < SizeY;
    }

    /// <summary>The cells that cover an ellipse; false when it lies wholly outside the grid.</summary>
    public bool TryGetClippedRect(
        Vector2 center,
        float radius,
        float aspectRatio,
        out int xMin,
        out int yMin,
        out int xMax,
        out int yMax
    )
    {
        var extents = new Vector2(radius, radius / aspectRatio);
        // On a 50 by 30 grid centred on the world's origin, radius 3.5 and ratio 1.4 around (0, 0)
        // give extents (3.5, 2.5), hence cells 21 to 28 by 12 to 17, both ends included.
        GetCellXYUnchecked(center - extents, out xMin, out yMin);
        GetCellXYUnchecked(center + extents, out xMax, out yMax);
        // Must come before the clamping, which would turn a rectangle beyond the edge into a strip
        // of border cells.
        if (xMin >= SizeX || yMin >= SizeY || xMax < 0 || yMax < 0)
            return false;

        (xMin, yMin) = (Math.Max(xMin, 0), Math.Max(yMin, 0));
        (xMax, yMax) = (Math.Min(xMax, SizeX - 1), Math.Min(yMax, SizeY - 1));
        return true;
    }
}
