namespace Hexhold.Items;

/// <summary>A summary row for screens: how much of one kind of item there is, and how full that makes a store.</summary>
public sealed class ItemDataView(int baseID, int amount, float fillValue)
{
    public int amount = amount;
    public float fillValue = fillValue;
    public int baseID = baseID;

    public ItemDataView(int baseID, float amount, float fillValue)
        : this(baseID, (int)amount, fillValue) { }

    public ItemDataView(Item item, float fillValue)
        : this(item.baseID, item.amount, fillValue) { }

    public ItemDataView(BaseItem baseItem, int amount, float fillValue)
        : this((int)baseItem, amount, fillValue) { }

    public ItemBase? itemBase => DataManager.GetItemBaseObject(baseID);

    public Sprite? icon => DataManager.GetItemBase(baseID)?.icon;
}
