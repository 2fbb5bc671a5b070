/*
 * Shows an item's amount in a counter, read straight from the item at each refresh, with RefreshOn
 * tying the viewer to inventory updates.
 */
namespace Hexhold.WorldScreens;

/// <summary>The amount of one given item, shown as workers.</summary>
public class UIViewerWorkers : UIViewer
{
    private protected Item? _item;

    public override Item? Item => _item;

    /// <summary>
    /// Without an item the counter reads 0.
    /// </summary>
    public override void UpdateValueImmediately() => Show(_item?.amount ?? 0);

    protected override void OnCreate() => RefreshOn(InventoryEvents.InventoryUpdate);

    public static UIViewerWorkers AddTo(RectObject parent, Item? item)
    {
        var counter = parent.AddCounter("Workers", "icons/hammer");
        return counter.Object.Add(new UIViewerWorkers { valueText = counter.label, _item = item });
    }
}
