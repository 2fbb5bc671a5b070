namespace Hexhold.WorldScreens;

/// <summary>One bar for each kind of goods that a project needs.</summary>
public sealed partial class UIListResourcesBar : Component
{
    public void Init(List<Item> items, List<Item> itemsInStore) =>
        UIResourceViewBar.Template.Refill(Object, items, (bar, item) => bar.Init(item, itemsInStore));
}
