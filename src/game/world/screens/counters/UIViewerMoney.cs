/*
 * Feeds the player's money to UIViewer, which shows it at the start, on the events listed in
 * OnCreate and after a reserve is counted up.
 */
namespace Hexhold.WorldScreens;

/// <summary>The player's money.</summary>
public sealed class UIViewerMoney : UIViewer
{
    public override Item Item => GameManager.User.GetItemMoney();

    public override void UpdateValueImmediately() => Show(GameManager.User.money);

    public void ShowShop() => PopupShopNew.OpenAtCoins();

    protected override void OnCreate() =>
        RefreshOn(HeroEvents.EquipUpdate, HexEvents.HexStoreChanged, ShopEvents.MoneyChanged);
}
