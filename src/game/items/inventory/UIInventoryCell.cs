namespace Hexhold.Items;

/// <summary>One item in a grid.</summary>
public sealed partial class UIInventoryCell : Component
{
    public static readonly Template<UIInventoryCell> Template = new(() =>
        new RectObject("Cell").Sized(108f, 108f).AddCell("Look").Object.Parent!.Add<UIInventoryCell>()
    );

    public Item? item;

    public void SetData(Item? shown, Sprite? emptyIcon)
    {
        item = shown;
        GetInChildren<ItemCell>(true)
            ?.Show(
                shown?.itemInfo.icon ?? emptyIcon,
                (int)(shown?.rarenessType ?? 0),
                shown?.amount > 1 ? $"{shown.amount}" : ""
            );
    }
}
