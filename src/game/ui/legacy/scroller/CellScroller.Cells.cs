/*
 * Hands out cells to the layout pass and takes them back. During a pass UseCell moves each needed
 * cell from _visibleCells, the pool or a new instance into _tempCells; the pass then parks what is
 * left in _visibleCells and swaps the two lists.
 */
namespace Hexhold.CellScrolling;

// The views: those in use, and the park of those that wait for another cell of their template.
public sealed partial class CellScroller
{
    private const int DEFAULT_POOL_CAPACITY = 64;

    private readonly List<Cell> _pooledCells = new(DEFAULT_POOL_CAPACITY);
    private List<Cell> _visibleCells = new(DEFAULT_POOL_CAPACITY);

    /// <summary>The cells that the running pass has taken into use.</summary>
    private List<Cell> _tempCells = new(DEFAULT_POOL_CAPACITY);

    public Cell? GetVisibleCell(int index)
    {
        foreach (var cell in _visibleCells)
            if (cell.index == index)
                return cell;
        return null;
    }

    private Cell? ExtractVisibleCell(int index)
    {
        var cell = GetVisibleCell(index);
        if (cell != null)
            _visibleCells.Remove(cell);
        return cell;
    }

    private void UseCell(int index, UISpan span)
    {
        // Taking the cell out of the visible list saves it from being parked when the pass ends.
        var kept = ExtractVisibleCell(index);
        var cell = kept ?? GetPooledCellOrCreate(index);
        cell.index = index;
        cell.SetPosition(span);
        PlaceView(cell);
        _tempCells.Add(cell);
        // A cell that stays in view is only moved, not populated again; a reused or new one is
        // populated after its index and position are set.
        if (kept is null)
            _controller!.PopulateCell(cell);
    }

    private Cell GetPooledCellOrCreate(int index)
    {
        var (template, viewType) = _controller!.GetCellTemplate(this, index);
        for (var i = _pooledCells.Count - 1; i >= 0; i--)
        {
            var parked = _pooledCells[i];
            if (parked.TemplateId != template)
                continue;
            _pooledCells.RemoveAt(i);
            // Listeners are told before UseCell assigns the index, so they still see the 0 from
            // parking.
            SetVisible(parked, true);
            return parked;
        }
        var root = (RectObject)template.InstantiateObject(_visibleCellsParent);
        // A new cell counts as visible from the start, without raising cellVisibilityChanged.
        return new Cell(this, template, root, root.GetAll<Component>().FirstOrDefault(viewType.IsInstanceOfType));
    }

    private void ReleaseCellToPool(Cell cell)
    {
        SetVisible(cell, false);
        // Reset only after the event, so that listeners can still tell which index went out of
        // view.
        cell.index = 0;
        _pooledCells.Add(cell);
    }

    private void ReleaseVisibleCellsToPool()
    {
        foreach (var cell in _visibleCells)
            ReleaseCellToPool(cell);
        _visibleCells.Clear();
    }

    private void SetVisible(Cell cell, bool isVisible)
    {
        cell.CellRect.SetParent(isVisible ? _visibleCellsParent : _pooledCellsParent, keepWorldPose: false);
        cell.isVisible = isVisible;
        cellVisibilityChanged?.Invoke(this, cell);
    }
}
