namespace Hexhold.Shopping;

/// <summary>Everything that is bought, sold, given or earned. <see cref="GameManager"/> settles most of it.</summary>
public static class ShopEvents
{
    public static readonly GameEvent<Item?> AddItem = new(EventName.AddItem);
    public static readonly GameEvent AdsCardGoldDouble = new(EventName.AdsCardGoldDouble);
    public static readonly GameEvent AdsCardItemBonus = new(EventName.AdsCardItemBonus);

    /// <summary>The offer, and what it is paid with.</summary>
    public static readonly GameEvent<ForgeAnvil, BaseItem> BuildersBuy = new(EventName.BuildersBuy);
    public static readonly GameEvent BuildersChanged = new(EventName.BuildersChanged);
    public static readonly GameEvent<ItemOrder> BuyItem = new(EventName.BuyItem);
    public static readonly GameEvent<List<Item>> BuyItems = new(EventName.BuyItems);
    public static readonly GameEvent MoneyChanged = new(EventName.MoneyChanged);
    public static readonly GameEvent<AwardEventNode> OnAwardEventComplete = new(EventName.OnAwardEventComplete);

    /// <summary>The offer, its panel, and whether it is a hero kit.</summary>
    public static readonly GameEvent<ShopItem, UIShopItemPanel, bool> PurchaseKit = new(EventName.PurchaseKit);

    /// <summary>The panel's index, whether it offers hero kits, and the offer that has run out.</summary>
    public static readonly GameEvent<int, bool, ShopItem> ResetKit = new(EventName.ResetKit);
    public static readonly GameEvent<BuildType> RestartAward = new(EventName.RestartAward);
    public static readonly GameEvent<Item?> RewardItem = new(EventName.RewardItem);

    /// <summary>A base id and an amount.</summary>
    public static readonly GameEvent<int, int> SellItem = new(EventName.SellItem);
    public static readonly GameEvent<List<Item>> SellItems = new(EventName.SellItems);
    public static readonly GameEvent<int> ShowTabList = new(EventName.ShowTabList);
}
