/*
 * Marks a drag's target with a coloured frame and the cell's own shine. The caller judges whether
 * the cell fits; SetReady remembers the last shine so that it can be put out when the target
 * changes.
 */
namespace Hexhold.Items;

/// <summary>The frame that tells whether the cell under a dragged item will take it.</summary>
public sealed class UICellReady : CellOverlay
{
    private Image _iconSelect = null!;
    private SceneObject? _childIcon;

    public static UICellReady AddTo(RectObject layer)
    {
        var frame = AddFrame(layer, "Ready");
        return frame.Object.Add(new UICellReady { _iconSelect = frame });
    }

    public void SetReady(UIInventoryCell? cell, bool isReady)
    {
        // Comes before the new lookup, which overwrites the only reference to the old shine.
        _childIcon.OrNull()?.SetActive(false);
        _childIcon = cell?._imageSlot.Object.Find(DraggableCell.ShineName);
        _childIcon?.SetActive(isReady);
        Object.SetActive(cell is not null);
        if (cell is null)
            return;
        _iconSelect.Color = GameSettings.GetCellColorSelect(
            isReady ? CellSelectType.TargetReady : CellSelectType.TargetWrong
        );
        MoveTo(cell.Position);
    }
}
