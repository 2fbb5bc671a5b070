namespace Hexhold.WorldMap;

// The bag: money, crystals, builders, build parts and ability charges.
public sealed partial class User
{
    private readonly ContainerItems _bag = new([]) { storeMax = int.MaxValue };
    private readonly Item _moneyItem;
    private readonly Item _crystalsItem;

    public int money
    {
        get => _moneyItem.amount;
        set => SetAmount(_moneyItem, value, ShopEvents.MoneyChanged);
    }

    public int crystals
    {
        get => _crystalsItem.amount;
        set => SetAmount(_crystalsItem, value, ShopEvents.MoneyChanged);
    }

    public int builders
    {
        get => _bag.GetAmount(ItemIds.Builders);
        set => SetAmount(RequireBagItem(ItemIds.Builders), value, ShopEvents.BuildersChanged);
    }

    public bool buildersReady => WorldStatic.GetBuildingPoints() < builders;

    public Item GetItemMoney() => _moneyItem;

    public Item? GetBagItem(int itemBaseID) => _bag.GetItem(itemBaseID);

    public void PutBagItem(Item? item)
    {
        if (item is not null && _bag.PutItem(item) is { } entry)
            SaveEntry(entry);
    }

    /// <summary>Takes up to an amount. An emptied entry goes, except for those of money and crystals.</summary>
    public Item? TakeBagItem(int itemBaseID, int amount)
    {
        if (_bag.TakeItem(itemBaseID, amount, removeEmptyItem: !ItemIds.IsCurrency(itemBaseID)) is not { } taken)
            return null;
        if (GetBagItem(itemBaseID) is { } rest)
            Storage.SaveUserBagItem(rest.data);
        else
            Storage.DeleteUserBagItemByID(taken.ID);
        WorldStatic.instance?.SaveWithFrame();
        return taken;
    }

    /// <summary>Whether the player has all that a price asks for: money, crystals, building parts and goods.</summary>
    public bool CanPay(IReadOnlyList<Item> costs)
    {
        foreach (var cost in costs)
            if (Holding(cost.baseID) < cost.amount)
                return false;
        return true;
    }

    public bool CanPay(BaseItem currency, int amount) => Holding((int)currency) >= amount;

    /// <summary>Pays the whole of a price or nothing. Everything that costs something is paid here.</summary>
    public bool TryPay(IReadOnlyList<Item> costs)
    {
        if (!CanPay(costs))
            return false;
        foreach (var cost in costs)
            Pay(cost.baseID, cost.amount);
        return true;
    }

    public bool TryPay(BaseItem currency, int amount)
    {
        if (!CanPay(currency, amount))
            return false;
        Pay((int)currency, amount);
        return true;
    }

    /// <summary>Takes the whole amount or nothing.</summary>
    public Item? TakeMoney(int amount) =>
        TryPay(BaseItem.Money, amount) ? DataManager.CreateItem(ItemIds.Money, amount) : null;

    /// <summary>Takes as much of an amount as there is, and returns the shortfall.</summary>
    public int RemoveMoney(int amount)
    {
        var paid = Math.Min(amount, money);
        Pay(ItemIds.Money, paid);
        return amount - paid;
    }

    public int GetAbilityAmount(AbilityType abilityType) =>
        GetAbilityAmount(AbilityStock.Of(abilityType)?.BoughtItem ?? 0);

    public int GetAbilityAmount(int itemBaseID) => _bag.GetAmount(itemBaseID);

    /// <summary>The charges for a battle: those in the bag, and the free ones in the ability's town building.</summary>
    public int GetSumAbilities(AbilityType abilityType) =>
        AbilityStock.Of(abilityType) is { } stock
            ? GetAbilityAmount(stock.BoughtItem) + (stock.OpenHome?.storeContainer.GetAmount(stock.FreeItem) ?? 0)
            : 0;

    private static bool IsInBag(int itemBaseID) =>
        DataManager.GetItemBase(itemBaseID)?.group is ItemGroup.Abilities or ItemGroup.Progress;

    private int Holding(int itemBaseID) =>
        IsInBag(itemBaseID) ? _bag.GetAmount(itemBaseID) : GlobalStoreController.GetItem(itemBaseID)?.amount ?? 0;

    private void Pay(int itemBaseID, int amount)
    {
        if (itemBaseID == ItemIds.Money)
            money -= amount;
        else if (itemBaseID == ItemIds.Crystal)
            crystals -= amount;
        else if (IsInBag(itemBaseID))
            TakeBagItem(itemBaseID, amount);
        else
        {
            GlobalStoreController.TakeItem(itemBaseID, amount);
            WorldStatic.instance?.SaveWithFrame();
        }
    }

    private static void SetAmount(Item entry, int amount, GameEvent announcement)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        entry.amount = amount;
        announcement.Send();
        SaveEntry(entry);
    }

    private static void SaveEntry(Item entry)
    {
        Storage.SaveUserBagItem(entry.data);
        WorldStatic.instance?.SaveWithFrame();
    }

    private Item RequireBagItem(int itemBaseID) =>
        GetBagItem(itemBaseID) ?? throw new GameDesignException($"The default bag lacks item {itemBaseID}");

    // Records are saved under their item's id, so loaded items must keep the ids they were stored with.
    private void LoadBag()
    {
        foreach (var record in Storage.LoadAllUserBagItems().OfType<ItemData>().ToList())
        {
            if (DataManager.CreateItem(record) is not { } item)
                continue;
            if (GetBagItem(item.baseID) is null)
                _bag.Append(item);
            else
                _bag.PutItem(item);
        }

        // A new player gets the whole default bag; a damaged save gets back the entries that the game needs.
        // Until the world is first saved nothing can have been spent, so what is missing then was lost.
        var isNew = _bag.storeAmount == 0;
        var hasWorld = Storage.LoadAllHexData(MapLayers.World).Any();
        foreach (var start in Defaults.GetDefaultBag())
            if (
                isNew
                || (
                    (!hasWorld || start.baseID is ItemIds.Builders or ItemIds.Money or ItemIds.Crystal)
                    && GetBagItem(start.baseID) is null
                )
            )
                _bag.PutItem(start.baseID, start.GetAmount());
        Storage.SaveAllUserBagItems(_bag.store);
    }
}
