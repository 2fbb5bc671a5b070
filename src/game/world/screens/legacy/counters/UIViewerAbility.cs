namespace Hexhold.WorldScreens;

/// <summary>The way to buy charges of one ability.</summary>
public sealed class UIViewerAbility : UIViewer
{
    internal Item? _item;

    public override Item? Item => _item;

    public override void UpdateValueImmediately() { }

    public void ShowBuyAbility()
    {
        if (_item != null)
            PopupManager.ShowPopup<PopupBuyAbility>().Init(_item.baseID);
    }
}
