/*
 * Shows one item through an IconAmount view that Build makes and Init fills, switching the object
 * on each time.
 */
namespace Hexhold.WorldScreens;

/// <summary>An item's icon and amount in a confirmation.</summary>
public sealed class UIPopupResource : Component
{
    public static readonly Template<UIPopupResource> Template = new(Build);

    private IconAmount _view;

    public void Init(Item item)
    {
        Object.SetActive(true);
        _view.Show(item.itemInfo.icon, item.amount);
    }

    private static UIPopupResource Build()
    {
        var view = IconAmount.Build("Resource");
        return view.Root.Add(new UIPopupResource { _view = view });
    }
}
