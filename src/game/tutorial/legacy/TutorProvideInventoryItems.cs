namespace Hexhold.Tutoring;

/// <summary>Makes copies of the listed items that the player lacks. The inventory has no place for them to go.</summary>
public sealed class TutorProvideInventoryItems : Component
{
    public List<Item> Items = [];

    public void ProvideItems()
    {
        if (Items.Count(TryAddItemToInventory) > 0)
            InventoryEvents.InventoryUpdate.Send();
    }

    public bool TryAddItemToInventory(Item item)
    {
        if (CoreManager.Instance.GameManager.IsItemInInventory(item))
            return false;
        DataManager.CreateItem(item);
        return true;
    }
}
