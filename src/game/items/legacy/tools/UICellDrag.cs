namespace Hexhold.Items;

/// <summary>The picture under the pointer during a drag.</summary>
public sealed class UICellDrag : CellPicture
{
    public void DragBegin(UIInventoryCell cell) => ShowIconOf(cell);

    public void DragEnd() => Object.SetActive(false);
}
