namespace Hexhold.WorldScreens;

/// <summary>The amount of one given item, beside its icon.</summary>
public sealed class UIViewerResource : UIViewerWorkers
{
    /// <summary>Without an item it shows 0 of the kind.</summary>
    public static UIViewerResource AddTo(RectObject parent, ItemBase itemBase, Item? item)
    {
        var counter = parent.AddCounter("Resource", "ui/clear");
        counter.icon!.Sprite = itemBase.info.icon;
        return counter.Object.Add(new UIViewerResource { valueText = counter.label, _item = item });
    }
}
