/*
 * LateUpdate builds one square per grid cell on its first run with the fog enabled, then recolours
 * them all on each run. If the grid is disabled, it deactivates its own object instead.
 */
namespace Hexhold.BattleCore;

/// <summary>A development aid that colours each cell of the fog grid by its state.</summary>
public sealed class FogOfWarGridDebugView : Component
{
    public static readonly Template<FogOfWarGridDebugView> Template = new(() =>
        new SceneObject("FogGrid").Add<FogOfWarGridDebugView>()
    );

    private const float CellSize = 0.9f;

    private static readonly Template<SpriteRenderer> Cell = new(() =>
    {
        var square = Sprites.Get("ui/white");
        // Cells stand one unit apart, so a side of 0.9 leaves a gap of 0.1 that shows the grid
        // lines.
        var root = new SceneObject("Cell") { LocalScale = (new Vector2(CellSize) / square.WorldSize).ToVector3(1) };
        return root.Add(new SpriteRenderer { Sprite = square, SortingLayer = SortingLayer.Overlay });
    });

    public Color _unexploredColor = Color.Red.WithAlpha(0.3f);
    public Color _exploredColor = Color.Yellow.WithAlpha(0.3f);
    public Color _visibleColor = Color.Green.WithAlpha(0.3f);

    private SpriteRenderer[,]? _cells;

    protected override void LateUpdate()
    {
        var grid = BattleManager.fogOfWarGrid;
        if (!grid.enabled)
        {
            Object.SetActive(false);
            return;
        }

        // Created once, at the size the grid has at that moment; a later change of size is not
        // followed.
        _cells ??= CreateCells(grid.gridXY.SizeX, grid.gridXY.SizeY);
        // Visibility is tested first, so a cell that is both visible and explored gets the visible
        // colour.
        for (var x = 0; x < _cells.GetLength(0); x++)
        for (var y = 0; y < _cells.GetLength(1); y++)
            _cells[x, y].Color =
                grid.IsCellVisible(x, y) ? _visibleColor
                : grid.IsCellExplored(x, y) ? _exploredColor
                : _unexploredColor;
    }

    private SpriteRenderer[,] CreateCells(int width, int height)
    {
        var cells = new SpriteRenderer[width, height];
        for (var x = 0; x < width; x++)
        for (var y = 0; y < height; y++)
        {
            // Centres the grid on the origin using integer division. A width of 10 puts cell
            // centres from -4.5 to 4.5, while a width of 5 puts them from -1.5 to 2.5.
            cells[x, y] = Cell.Instantiate(new Vector3(x - width / 2 + 0.5f, y - height / 2 + 0.5f, 0f), Object);
            cells[x, y].Object.Name = $"cell {x}, {y}";
        }
        return cells;
    }
}
