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

        EventDispatcher.Subscribe(EventName.WorldSceneLoaded, WorldSceneLoaded);
        EventDispatcher.Subscribe(EventName.WorldInited, PayWaitingRewards);
        EventDispatcher.Subscribe(EventName.BuyItem, BuyItem);
        EventDispatcher.Subscribe(EventName.SellItem, SellItem);
        EventDispatcher.Subscribe(EventName.EquipItem, EquipItem);
        EventDispatcher.Subscribe(EventName.UnequipItem, UnequipItem);
        EventDispatcher.Subscribe(EventName.EquipItemSell, EquipItemSell);
        EventDispatcher.Subscribe(EventName.RewardItem, RewardItem);
        EventDispatcher.Subscribe(EventName.AddItem, AddItem);
        EventDispatcher.Subscribe(EventName.CraftCreate, CraftCreate);
        EventDispatcher.Subscribe(EventName.CraftComplete, CraftComplete);
        EventDispatcher.Subscribe(EventName.CraftItemTake, CraftItemTake);
        EventDispatcher.Subscribe(EventName.ForgeAnvilAdd, ForgeAnvilAdd);
        EventDispatcher.Subscribe(EventName.ForgeAnvilBuy, ForgeAnvilBuy);
        EventDispatcher.Subscribe(EventName.BuildersBuy, BuildersBuy);
        EventDispatcher.Subscribe(EventName.HexDataSave, HexDataSave);
    }

    public void UserDataSave() => GameDataParser.UserDataSave();

    /// <summary>Items lie in the town's stores and in the bag; there is no inventory that could hold one.</summary>
    public bool IsItemInInventory(Item item) => false;

    private void WorldSceneLoaded(object?[] args)
    {
        _world = (World)args[0]!;
        _world.Init();
    }

    private void HexDataSave(object?[] args) => ((Hex)args[0]!).Save();

    private static (Item Item, float Total) PriceByDefinition(object?[] args)
    {
        var item =
            DataManager.CreateItem((int)args[0]!, args.Length > 1 ? (int)args[1]! : 1)
            ?? throw new ArgumentException($"Item {args[0]} cannot be bought");
        var rareness = args.Length > 2 ? (RarenessType)args[2]! : RarenessType.None;
        item.data.SetRareness(rareness);
        return (item, item.baseObj.GetParamValue(ParamType.BuyCost, rareness) * item.amount);
    }

    // Arguments: base id, then optionally amount, rareness and a callback that learns whether it was bought.
    // A market's card sends its item and its own price in place of the id and the rareness.
    private void BuyItem(object?[] args)
    {
        var (item, total) = args is [Item offered, _, int price, ..] ? (offered, price) : PriceByDefinition(args);
        bool isPaid = total <= User.money && User.TryPay(BaseItem.Money, (int)total);
        if (isPaid)
            EventDispatcher.SendEvent(EventName.RewardItem, item);
        if (args is [_, _, _, Action<bool> callback])
            callback(isPaid);
        SaveWorld();
    }

    private void SellItem(object?[] args)
    {
        if (WorldStatic.TakeGlobalItem((int)args[0]!, args.Length > 1 ? (int)args[1]! : 1) is not { } sold)
            return;
        SaveWorld();
        User.money += (int)(sold.baseObj.GetParamValue(ParamType.SaleCost, RarenessType.None) * sold.amount);
        GlobalStoreController.Announce();
    }

    // Arguments: an item, or a base id with an amount and optionally a rareness.
    private void AddItem(object?[] args)
    {
        if (args[0] is not (int or BaseItem))
        {
            RewardItem(args);
            return;
        }
        var item = DataManager.CreateItem((int)args[0]!, (int)args[1]!);
        if (args.Length > 2)
            item?.data.SetRareness((RarenessType)args[2]!);
        RewardItem([item]);
    }

    private void RewardItem(object?[] args)
    {
        var item = (Item?)args[0];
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
                EventDispatcher.SendEvent(
                    ItemIds.IsCurrency(item.baseID) ? EventName.MoneyChanged : EventName.InventoryUpdate
                );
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
            RewardItem([item]);
    }

    private void SaveWorld() => _world.OrNull()?.SaveWithFrame();
}
