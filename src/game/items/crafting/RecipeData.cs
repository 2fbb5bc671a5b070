namespace Hexhold.Items;

/// <summary>What one batch of an item costs and how long it takes.</summary>
public sealed class RecipeData
{
    public float time;
    public int amount = 1;
    public List<Item> inputItems = [];

    /// <summary>The recipe opens once the player has crafted this amount of this item; an amount of 0 asks for nothing.</summary>
    public ItemData unlockItem = new();

    public int GetAmountAllMaterials() => inputItems.TotalAmount();
}
