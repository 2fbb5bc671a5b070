namespace Hexhold.Items;

/// <summary>An item or a recipe whose timer the <see cref="TimerManager"/> counts down.</summary>
public sealed class TimerData
{
    public Item? item;
    public Recipe? recipe;
    public Action<Item>? callBackItem;
    public Action<Recipe>? callBackRecipe;
    public required ItemParam paramTimer;
}
