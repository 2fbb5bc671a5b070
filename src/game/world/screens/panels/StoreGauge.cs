namespace Hexhold.WorldScreens;

/// <summary>A named bar that tells how full a store is, and shines when it is full.</summary>
public sealed partial class StoreGauge : Component
{
    private Label _labelItemName = null!;
    private UIProgressBar _bar = null!;

    public bool IsFull { get; private set; }

    public void Show(ItemInfo? item, int amount, float capacity)
    {
        IsFull = capacity <= amount;
        _labelItemName.Text = item?.name ?? "";
        _bar.icon = item?.icon;
        _bar.shine = IsFull;
        _bar.ShowShare(amount, capacity);
    }

    /// <summary>Shows all Stores or all Forts together.</summary>
    public void ShowGlobal(BuildType storeType)
    {
        var (amount, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(storeType);
        Show(
            DataManager.GetItemBase(storeType == BuildType.Fort ? ItemIds.BoxUnits : ItemIds.BoxItems),
            amount,
            capacity
        );
    }
}
