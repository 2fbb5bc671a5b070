/*
 * Feeds the player's crystals to UIViewer, which does the display and the counting. The events
 * listed in OnCreate trigger a refresh, which Show ignores while points are reserved.
 */
namespace Hexhold.WorldScreens;

/// <summary>The player's crystals.</summary>
public sealed class UIViewerCrystals : UIViewer
{
    public override Item? Item => GameManager.User.GetBagItem(ItemIds.Crystal);

    public override void UpdateValueImmediately() => Show(GameManager.User.crystals);

    public void ShowShop() => PopupShopNew.OpenAtCoins();

    protected override void OnCreate() =>
        RefreshOn(
            HeroEvents.EquipUpdate,
            InventoryEvents.InventoryUpdate,
            HexEvents.HexStoreChanged,
            ShopEvents.MoneyChanged
        );
}
