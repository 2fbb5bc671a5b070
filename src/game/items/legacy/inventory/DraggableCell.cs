namespace Hexhold.Items;

/// <summary>An inventory cell whose item can be dragged out. The plain cell leaves drags to the list that it lies in.</summary>
public static class DraggableCell
{
    public const string ShineName = "Shine";

    public static readonly Template<UIInventoryCell> Template = new(Build);

    /// <summary>Adds a cell to a panel under construction.</summary>
    public static UIInventoryCell AddTo(RectObject parent, PanelType panelType, int index)
    {
        var cell = parent.Holding(Build());
        (cell.Object.Name, cell.panelType, cell.index) = ($"Cell{index}", panelType, index);
        return cell;
    }

    private static UIInventoryCell Build()
    {
        var cell = UIInventoryCell.Template.Build();
        cell._imageSlot.AddImage(ShineName, "ui/glow").Stretch().Tinted(Theme.Good).Hidden();
        var pointer = cell.Require<PointerRelay>();
        pointer.BeginDrag += e =>
        {
            cell.OnDragBegin();

            // The pointer may have crossed into a neighbour before the press counted as a drag.
            if (e.Hit?.GetInParent<UIInventoryCell>() is { } under && under != cell)
                under.OnMouseEnter();
        };
        pointer.EndDrag += _ => cell.OnDragEnd();
        return cell;
    }
}
