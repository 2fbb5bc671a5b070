namespace Hexhold.WorldScreens;

/// <summary>One bar for each kind of goods that a project needs.</summary>
public sealed class UIListResourcesBar : Component
{
    public void Init(List<Item> items, List<Item> itemsInStore) =>
        UIResourceViewBar.Template.Refill(Object, items, (bar, item) => bar.Init(item, itemsInStore));

    public static UIListResourcesBar AddTo(RectObject parent) =>
        parent.AddColumn("Bars", 4, MapKit.PageWidth).Add<UIListResourcesBar>();
}
