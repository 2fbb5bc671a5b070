namespace Hexhold.WorldScreens;

/// <summary>The amount of one given item, beside its icon.</summary>
public sealed class UIViewerResource : UIViewerWorkers
{
    internal Image _icon = null!;
    internal ItemBase? _itemBase;

    protected override void OnCreate()
    {
        base.OnCreate();
        _icon.Sprite = _itemBase?.info.icon;
    }
}
