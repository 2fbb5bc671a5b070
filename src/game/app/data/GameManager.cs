namespace Hexhold.App;

/// <summary>
/// Binds the design data, makes the player and keeps the books: screens that trade, forge or equip send an event, and
/// a handler here does it, saves it and announces it.
/// </summary>
public sealed partial class GameManager : Component
{
    private static User? _user;

    internal DataSettingsObject? _dataSettings;
    internal GameLocalizationObject? _gameLocalization;
    private World? _world;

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

    private void SaveWorld() => _world.OrNull()?.SaveWithFrame();
}
