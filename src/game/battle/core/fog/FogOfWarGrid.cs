/*
 * Holds for each cell the time it was last seen and derives from it whether the place is hidden,
 * dimmed or visible. Each frame runs in a fixed order: PrepareForBake sets the time and drops the
 * old areas, the Bake methods note new ones, and EraseFog stamps them into the cells and passes
 * them to the renderer. Queries compare the stamps with the time of the last PrepareForBake. Init
 * switches the fog on or off for a battle, and Clear forgets what was seen.
 */
namespace Hexhold.BattleCore;

/// <summary>Remembers when the human last saw each cell of the battlefield.</summary>
public sealed class FogOfWarGrid
{
    private const int Width = 50;
    private const int Height = 30;
    private const int BitsPerWord = 32;

    /// <summary>
    /// Stored row by row: cell (x, y) is at x + y * Width.
    /// </summary>
    private readonly FogOfWarCell[] _cells = new FogOfWarCell[Width * Height];
    /// <summary>
    /// One bit for each cell that is the centre of an area in this frame. The 1500 cells need 47
    /// words, as the division is rounded up.
    /// </summary>
    private readonly uint[] _bakedCellsBitmask = new uint[(Width * Height + BitsPerWord - 1) / BitsPerWord];
    /// <summary>
    /// How many times wider than high an area is: a radius counts in full along x and is divided by
    /// this along y.
    /// </summary>
    private readonly float _aspectRatio;
    private FogOfWarRenderer? _fowRenderer;
    private Player _player;
    private float _visibleAreaLifetime;
    private float _timeNow;

    public FogOfWarGrid(float aspectRatio)
    {
        _aspectRatio = aspectRatio;
        // Index 137, for example, is 2 * 50 + 37, which gives row 2 and column 37.
        for (var i = 0; i < _cells.Length; i++)
            (_cells[i].gridY, _cells[i].gridX) = Math.DivRem(i, Width);
    }

    /// <summary>
    /// The order of the numbers matters, because GetAreaVisibility keeps the greatest.
    /// </summary>
    public enum Visibility
    {
        Hidden = 0,

        /// <summary>Seen before, but not lately.</summary>
        Dimmed = 1,
        Visible = 2,
    }

    /// <summary>Whether this battle has fog. Without it every place is visible.</summary>
    public bool enabled { get; private set; }

    public GridXY gridXY { get; } = new(Width, Height, Vector2.Zero);

    public void Init(bool isEnabledFogOfWar, Player player, FogOfWarRenderer? fowRenderer, float visibleAreaLifetime)
    {
        enabled = isEnabledFogOfWar;
        _player = player;
        _fowRenderer = fowRenderer;
        _visibleAreaLifetime = visibleAreaLifetime;
    }

    public void PrepareForBake(float timeNow)
    {
        _timeNow = timeNow;
        // Radii and positions from earlier frames stay in the cells, but without their bit they
        // are not read.
        Array.Clear(_bakedCellsBitmask);
    }

    public void Clear()
    {
        // The ref is needed to write to the structs in the array and not to copies.
        foreach (ref var cell in _cells.AsSpan())
            cell.lastVisibleTime = 0f;
        PrepareForBake(0f);
        enabled = false;
        _fowRenderer = null;
    }

    /// <summary>
    /// The human's units clear fog by their sight radius. Others do so only while revealed, and by
    /// their reveal radius.
    /// </summary>
    public void BakeUnit(CombatUnitToken token)
    {
        if (token.player_READONLY == _player)
            BakeEllipseArea(token.position, token.fowSightRadius_READONLY);
        else if (token.isRevealedForHuman)
            BakeEllipseArea(token.position, token.fowRevealRadius_READONLY);
    }

    /// <summary>Notes an area to reveal in this frame. Of the areas centred in one cell only the largest counts.</summary>
    public void BakeEllipseArea(Vector2 position, float eraseRadius)
    {
        // An area centred outside the grid is dropped whole, even if it would reach inside.
        if (eraseRadius <= 0f || !gridXY.TryGetCellXY(position, out var x, out var y))
            return;

        var index = x + y * Width;
        ref var cell = ref _cells[index];
        // Index 100 is 3 * 32 + 4, so it uses bit 4 of word 3.
        ref var word = ref _bakedCellsBitmask[index / BitsPerWord];
        var bit = 1u << (index % BitsPerWord);
        // The stored radius belongs to this frame only if the bit is set, so the bit is tested
        // first. Of two equal areas the first stays.
        if ((word & bit) != 0 && eraseRadius <= cell.eraseRadius)
            return;

        word |= bit;
        cell.lastVisibleTime = _timeNow;
        cell.eraseRadius = eraseRadius;
        cell.eraseWorldPosition = position;
    }

    /// <summary>Stamps this frame's areas into the cells and hands them to the renderer.</summary>
    public void EraseFog()
    {
        // The inner loop visits only set bits: the trailing zeros give the lowest one, and bits &
        // (bits - 1) removes it. Binary 10100 yields 2, then 4.
        for (var word = 0; word < _bakedCellsBitmask.Length; word++)
        for (var bits = _bakedCellsBitmask[word]; bits != 0; bits &= bits - 1)
        {
            var cell = _cells[word * BitsPerWord + BitOperations.TrailingZeroCount(bits)];
            EraseEllipse(cell);
            // The cells are stamped around the centre cell, while the renderer gets the exact
            // position.
            _fowRenderer?.AddCircle(cell.eraseWorldPosition, cell.eraseRadius, _aspectRatio);
        }
    }

    /// <summary>
    /// A place outside the grid is passed on as (-1, -1), which counts as not seen.
    /// </summary>
    public Visibility GetCellVisibility(Vector2 worldPosition) =>
        gridXY.TryGetCellXY(worldPosition, out var x, out var y) ? GetCellVisibility(x, y) : GetCellVisibility(-1, -1);

    public Visibility GetCellVisibility(int x, int y)
    {
        if (!enabled)
            return Visibility.Visible;
        var seenAt = x is >= 0 and < Width && y is >= 0 and < Height ? _cells[x + y * Width].lastVisibleTime : 0f;
        // With a lifetime of 2 and the time at 10, a cell seen at 9 is visible and one seen at 8
        // is already dimmed, as the comparison is strict.
        return seenAt <= 0f ? Visibility.Hidden
            : seenAt > _timeNow - _visibleAreaLifetime ? Visibility.Visible
            : Visibility.Dimmed;
    }

    public bool IsCellExplored(Vector2 worldPosition) => GetCellVisibility(worldPosition) != Visibility.Hidden;

    public bool IsCellExplored(int x, int y) => GetCellVisibility(x, y) != Visibility.Hidden;

    public bool IsCellVisible(Vector2 worldPosition) => GetCellVisibility(worldPosition) == Visibility.Visible;

    public bool IsCellVisible(int x, int y) => GetCellVisibility(x, y) == Visibility.Visible;

    /// <summary>A building is as visible as the best seen of the cells it covers.</summary>
    public void UpdateBuildingVisibilityForHuman(CombatUnitToken buildingToken) =>
        buildingToken.visibilityForHuman =
            buildingToken.player_READONLY == _player
                ? Visibility.Visible
                : GetAreaVisibility(buildingToken.position, buildingToken.radius);

    private Visibility GetAreaVisibility(Vector2 position, float radius)
    {
        var best = Visibility.Hidden;
        if (
            !gridXY.TryGetClippedRect(
                position,
                radius,
                _aspectRatio,
                out var xMin,
                out var yMin,
                out var xMax,
                out var yMax
            )
        )
            return best;

        // Shifted by half a cell, so that whole numbers stand for cell centres: a local 7.5
        // becomes 7, the middle of cell 7.
        var centre = gridXY.WorldToLocalPosition(position) - new Vector2(0.5f);
        for (var y = yMin; y <= yMax; y++)
        for (var x = xMin; x <= xMax; x++)
        {
            // Stretching y by the aspect ratio turns the ellipse into a circle, so one radius
            // serves for both directions.
            var offset = new Vector2(x - centre.X, (y - centre.Y) * _aspectRatio);
            if (offset.LengthSquared() <= radius * radius && GetCellVisibility(x, y) is var seen && seen > best)
                best = seen;
        }
        return best;
    }

    /// <summary>Fills the ellipse row by row in integers, guessing each row's width from the two before it.</summary>
    private void EraseEllipse(in FogOfWarCell cell)
    {
        var halfHeight = cell.eraseRadius / _aspectRatio;
        var (rx, ry) = ((int)(cell.eraseRadius + 0.5f), (int)(halfHeight + 0.5f));
        // Adding the radius to its square pushes the edge out by about half a cell: for radius 3
        // the limit is 12, close to 3.5 squared.
        var (a, b) = (rx * rx + (int)cell.eraseRadius, ry * ry + (int)halfHeight);

        EraseRow(cell.gridX, cell.gridY, rx);
        var (halfWidth, shrink) = (rx, 0);
        for (var dy = 1; dy <= ry; dy++)
        {
            // The guess assumes that the row shrinks by one less than the row before, and the loop
            // then narrows it until it fits. With radius 3 and aspect ratio 1 the half-widths are
            // 3, 3, 2 and 1 for dy from 0 to 3.
            var next = halfWidth + 1 - shrink;
            while (next > 0 && b * next * next + a * dy * dy > a * b)
                next--;
            (halfWidth, shrink) = (next, halfWidth - next);
            EraseRow(cell.gridX, cell.gridY - dy, halfWidth);
            EraseRow(cell.gridX, cell.gridY + dy, halfWidth);
        }
    }

    /// <summary>
    /// Rows outside the grid are skipped and the ends are clipped, so an area at the edge still
    /// fills its inner part: centre 1 with half-width 3 stamps cells 0 to 4.
    /// </summary>
    private void EraseRow(int centreX, int y, int halfWidth)
    {
        if (y is < 0 or >= Height)
            return;
        for (var x = Math.Max(0, centreX - halfWidth); x <= Math.Min(Width - 1, centreX + halfWidth); x++)
            _cells[x + y * Width].lastVisibleTime = _timeNow;
    }

    /// <summary>
    /// The erase fields matter only while the cell's bit is set, but lastVisibleTime carries over
    /// from frame to frame.
    /// </summary>
    private struct FogOfWarCell
    {
        public int gridX;
        public int gridY;
        public Vector2 eraseWorldPosition;
        public float eraseRadius;

        /// <summary>0 means never.</summary>
        public float lastVisibleTime;
    }
}
