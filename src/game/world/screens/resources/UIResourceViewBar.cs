/*
 * Draws how far a need is met, from the entry found in Init, and again on each HexStoreChanged.
 * The text overload sets an icon and a caption and leaves the item alone.
 */
namespace Hexhold.WorldScreens;

/// <summary>How much of one needed kind of goods has been delivered.</summary>
public sealed partial class UIResourceViewBar : Component
{
    private UIProgressBar _progress = null!;
    private SceneObject _fillFull = null!;
    private Item? item;
    private Item? _itemInStore;

    public void Init(Item item, List<Item> listSource) => Init(item, listSource.WithBaseID(item.baseID));

    public void Init(Item item, Item? itemInStore)
    {
        this.item = item;
        _itemInStore = itemInStore;
        _progress.icon = item.itemInfo.icon;
        ShowDelivered();
    }

    public void Init(Item item, string info)
    {
        _progress.icon = item.itemInfo.icon;
        _progress.text = info;
    }

    protected override void OnCreate() => HexEvents.HexStoreChanged.Subscribe(ShowDelivered);

    private void ShowDelivered()
    {
        if (item == null)
            return;
        // Surplus is cut off, so equality is enough for the check mark: 70 held for a need of 50
        // gives 50 of 50.
        var delivered = Math.Min(_itemInStore?.amount ?? 0, item.amount);
        _progress.ShowShare(delivered, item.amount);
        _fillFull.SetActive(delivered == item.amount);
    }
}
