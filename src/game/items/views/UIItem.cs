namespace Hexhold.Items;

/// <summary>A place in a row of equipment: an item's icon, or the picture of its empty slot.</summary>
public sealed class UIItem : Component
{
    public Image icon = null!;

    internal ItemData? _itemData;

    public void SetData(ItemData itemData) =>
        (_itemData, icon.Sprite) = (itemData, DataManager.GetItemBase(itemData.baseID)?.icon);

    public void SetData(UIItemHero slotPicture) => Object.AddChild(slotPicture).Object.LocalPosition = Vector3.Zero;
}
