namespace Hexhold.CellScrolling;

/// <summary>The owner of a <see cref="CellScroller"/>'s list.</summary>
public interface ICellsController
{
    int GetCellsCount(CellScroller scroller);

    /// <summary>The cell's length along the scroll axis.</summary>
    float GetCellSize(CellScroller scroller, int index);

    /// <summary>Cells of one template take over each other's views. Its root must be a rectangle.</summary>
    (Template template, Type viewType) GetCellTemplate(CellScroller scroller, int index);

    /// <summary>Fills the view, which may have shown another cell before, for the cell's index.</summary>
    void PopulateCell(Cell cell);
}
