namespace Hexhold.Items;

/// <summary>The store behind the bag and ability panels. It takes its items' ids on trust.</summary>
public sealed class ContainerItems_Old : PagedContainer
{
    public override Item? GetItem(int itemID) => listItems.Find(item => item.ID == itemID);

    /// <summary>Takes from the first item of a base id, which stays even when nothing is left of it.</summary>
    public void RemoveItemAmount(int baseID, int amount) => listItems.WithBaseID(baseID)?.amount -= amount;

    protected override bool CountsAsNews(int baseID) => baseID != (int)BaseItem.StarterKit;
}
