namespace Hexhold.WorldScreens;

/// <summary>The amount of one given item.</summary>
public class UIViewerWorkers : UIViewer
{
    internal Item? _item;

    public override Item? Item => _item;

    public override void UpdateValueImmediately() => Show(_item?.amount ?? 0);

    protected override void OnCreate() => RefreshOn(EventName.InventoryUpdate);
}
