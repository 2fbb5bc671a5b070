namespace Hexhold.Shopping;

/// <summary>Goods that somebody wants for coins.</summary>
/// <param name="Price">The seller's own price; without one the goods cost what their definition says.</param>
/// <param name="Told">Learns whether they were bought.</param>
public sealed record ItemOrder(Item Goods, int? Price = null, Action<bool>? Told = null)
{
    public ItemOrder(int baseID, int amount)
        : this(
            DataManager.CreateItem(baseID, amount, RarenessType.None)
                ?? throw new ArgumentException($"Item {baseID} cannot be bought")
        ) { }
}
