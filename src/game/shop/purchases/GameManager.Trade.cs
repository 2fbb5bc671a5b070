/*
 * Settles trades against what the player owns. BuyItem pays before it hands the goods on, and
 * reports the outcome either way. SellItem pays for the amount that TakeGlobalItem returned, and
 * BuildersBuy adds a builder once its price is paid.
 */
namespace Hexhold.App;

// Buying and selling.
public sealed partial class GameManager
{
    private void BuyItem(ItemOrder order)
    {
        var goods = order.Goods;
        var total = order.Price ?? goods.baseObj.GetParamValue(ParamType.BuyCost, goods.rarenessType) * goods.amount;
        // Compared before the cast drops a fraction: a total of 10.5 is refused when there are 10
        // coins.
        var isPaid = total <= User.money && User.TryPay(BaseItem.Money, (int)total);
        if (isPaid)
            ShopEvents.RewardItem.Send(goods);
        order.Told?.Invoke(isPaid);
        SaveWorld();
    }

    private void SellItem(int baseID, int amount)
    {
        if (WorldStatic.TakeGlobalItem(baseID, amount) is not { } sold)
            return;
        SaveWorld();
        User.money += (int)(sold.baseObj.GetParamValue(ParamType.SaleCost, RarenessType.None) * sold.amount);
        GlobalStoreController.Announce();
    }

    private void BuildersBuy(ForgeAnvil offer, BaseItem currency)
    {
        if (!TryPay(offer, currency))
            return;
        User.builders++;
        ShopEvents.MoneyChanged.Send();
    }

    private static bool TryPay(ForgeAnvil purchase, BaseItem currency) =>
        User.TryPay(currency, currency == BaseItem.Money ? purchase.costUpgradeMoney : purchase.costUpgradeCrystals);
}
