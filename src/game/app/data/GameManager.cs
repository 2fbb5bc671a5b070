namespace Hexhold.App;

/// <summary>
/// Binds the design data, makes the player and keeps the books. Screens change no money, goods or equipment
/// themselves: they send an event, and a handler here does it, saves it and announces it.
/// </summary>
public sealed partial class GameManager : Component
{
    private static User? _user;

    internal DataSettingsObject? _dataSettings;
    internal GameLocalizationObject? _gameLocalization;
    private World? _world;

    /// <summary>Goods, equipment and warriors that were given while there was no town to hold them.</summary>
    private readonly Queue<Item> _waitingRewards = [];

    public static User User
    {
        get => _user ?? throw new InvalidOperationException("The game has not started yet");
        set => _user = value;
    }

    public static bool HasUser => _user is not null;

    private static HexMapProgressStorage Storage => DataManager.HexMapStorage;

    public void Init()
    {
        DataManager.Init(_dataSettings ??= DataSettingsObject.Load());
        (_gameLocalization ??= new GameLocalizationObject()).InitLocalization();
        User = new User();

        WorldEvents.WorldSceneLoaded.Subscribe(WorldSceneLoaded);
        WorldEvents.WorldInited.Subscribe(PayWaitingRewards);
        ShopEvents.BuyItem.Subscribe(BuyItem);
        ShopEvents.SellItem.Subscribe(SellItem);
        HeroEvents.EquipItem.Subscribe(EquipItem);
        HeroEvents.UnequipItem.Subscribe(UnequipItem);
        HeroEvents.EquipItemSell.Subscribe(EquipItemSell);
        ShopEvents.RewardItem.Subscribe(RewardItem);
        ShopEvents.AddItem.Subscribe(RewardItem);
        ForgeEvents.CraftCreate.Subscribe(CraftCreate);
        ForgeEvents.CraftComplete.Subscribe(CraftComplete);
        ForgeEvents.CraftItemTake.Subscribe(CraftItemTake);
        ForgeEvents.ForgeAnvilAdd.Subscribe(ForgeAnvilAdd);
        ForgeEvents.ForgeAnvilBuy.Subscribe(ForgeAnvilBuy);
        ShopEvents.BuildersBuy.Subscribe(BuildersBuy);
        HexEvents.HexDataSave.Subscribe(HexDataSave);
    }

    public void UserDataSave() => GameDataParser.UserDataSave();

    /// <summary>Items lie in the town's stores and in the bag; there is no inventory that could hold one.</summary>
    public bool IsItemInInventory(Item item) => false;

    private void WorldSceneLoaded(World world)
    {
        _world = world;
        _world.Init();
    }

    private void HexDataSave(Hex hex) => hex.Save();

    private void BuyItem(ItemOrder order)
    {
        var goods = order.Goods;
        float total = order.Price ?? goods.baseObj.GetParamValue(ParamType.BuyCost, goods.rarenessType) * goods.amount;
        bool isPaid = total <= User.money && User.TryPay(BaseItem.Money, (int)total);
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

    private void RewardItem(Item? item)
    {
        if (Item.IsNullOrEmpty(item))
            return;
        switch (item.itemInfo.group)
        {
            case ItemGroup.None or ItemGroup.Materials or ItemGroup.Equipment or ItemGroup.Units when !_world.IsAlive():
                Log.Warning($"[{nameof(GameManager)}] Item {item.baseID} x{item.amount} waits for the world to load");
                _waitingRewards.Enqueue(item);
                return;
            case ItemGroup.None or ItemGroup.Materials:
                WorldStatic.GetGlobalStoreContainer().PutItem(item);
                break;
            case ItemGroup.Equipment:
                WorldStatic.GetArsenalContainer().PutSingleItem(item);
                break;
            case ItemGroup.Units:
                GlobalStoreController.PutItem(item.baseID, item.amount);
                break;
            case ItemGroup.Abilities or ItemGroup.Progress:
                User.PutBagItem(item);
                User.SaveAllUserDataToStorage();
                (ItemIds.IsCurrency(item.baseID) ? ShopEvents.MoneyChanged : InventoryEvents.InventoryUpdate).Send();
                return;
            default:
                return;
        }
        SaveWorld();
        GlobalStoreController.Announce();
    }

    private void PayWaitingRewards()
    {
        while (_world.IsAlive() && _waitingRewards.TryDequeue(out var item))
            RewardItem(item);
    }

    private void SaveWorld() => _world.OrNull()?.SaveWithFrame();
}
