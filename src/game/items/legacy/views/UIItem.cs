namespace Hexhold.Items;

/// <summary>A place in a row of equipment: an item's icon, or the picture of its empty slot.</summary>
public sealed class UIItem : Component
{
    public const float Size = 94;

    public static readonly Template<UIItem> Template = new(Build);

    public Image icon = null!;

    internal ItemData? _itemData;

    public void SetData(ItemData itemData) =>
        (_itemData, icon.Sprite) = (itemData, DataManager.GetItemBase(itemData.baseID)?.icon);

    public void SetData(UIItemHero slotPicture) => Object.AddChild(slotPicture).Object.LocalPosition = Vector3.Zero;

    private static UIItem Build()
    {
        var root = new RectObject("Item").Sized(Size, Size);
        root.AddImage("Cell", "ui/cell_dark").Stretch();
        return root.Add(new UIItem { icon = root.AddIcon("Icon", null, 72) });
    }
}
