namespace Hexhold.WorldScreens;

/// <summary>A global store's gauge with the button that calls goods into it.</summary>
public sealed partial class CollectPanel : Component
{
    private StoreGauge _gauge = null!;
    private UIButton _buttonCollect = null!;

    public bool HasRoom => !_gauge.IsFull;

    public void Show(BuildType storeType)
    {
        _gauge.ShowGlobal(storeType);
        _buttonCollect.color = HasRoom ? UIColor.Green : UIColor.Gray;
    }

    public void SayThatNothingWaits() =>
        PopupManager.ShowPopup<UIHint>().Init(_buttonCollect.Rect, Texts.Get("Map.Collect.Nothing"));
}
