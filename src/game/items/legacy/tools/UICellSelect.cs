/*
 * Lays a frame in the colour of the given type over a cell that holds an item, and hides it for
 * other cells.
 */
namespace Hexhold.Items;

/// <summary>The frame round the selected item.</summary>
public sealed class UICellSelect : CellOverlay
{
    private Image _iconSelect = null!;

    public static UICellSelect AddTo(RectObject layer)
    {
        var frame = AddFrame(layer, "Select");
        return frame.Object.Add(new UICellSelect { _iconSelect = frame });
    }

    public void Select(UIInventoryCell? cell, CellSelectType selectType)
    {
        // A missing cell or item makes the comparison false, as does an ID of 0 or less.
        Object.SetActive(cell?.item?.ID > 0);
        if (!Object.ActiveSelf)
            return;
        _iconSelect.Color = GameSettings.GetCellColorSelect(selectType);
        MoveTo(cell!.Position);
    }
}
