/*
 * Loads the player's progress from storage when constructed, filling gaps from the defaults, and
 * then serves it from memory. Methods that change recipes, unlocks, crafted counts, VIP or win
 * rate write the matching record straight away, while the hero list is written only when
 * SaveUserHeroesToStorage is called. Recipes and unlocked buildings share one record, so both go
 * through SaveRecipes. The current hero is static and thus does not belong to one instance.
 */
namespace Hexhold.WorldMap;

/// <summary>The player of the world map: heroes, bag, recipes and unlocked buildings. Every change is saved at once.</summary>
public sealed partial class User
{
    private static Squad? _currentHero;

    public List<Squad> heroSquads = [];
    private readonly UserInfo _userInfo;
    private readonly List<ItemBase> _availableRecipes = [];

    // One record per kind of item; its amount counts how many were crafted.
    private readonly List<ItemData> _craftedItems = [];
    private readonly List<int> _listUnlockBuilds = [];

    public User()
    {
        _userInfo = LoadUserInfo();
        LoadBag();
        LoadRecipes();
        LoadCraftedItems();
        // Must follow LoadBag, which fills in missing money and crystals from the defaults;
        // RequireBagItem throws if an entry is still absent. The items are kept in fields, so the
        // money and crystals properties work on these very entries.
        _moneyItem = RequireBagItem(ItemIds.Money);
        _crystalsItem = RequireBagItem(ItemIds.Crystal);
    }

    /// <summary>The squad that the player acts with, while a world is loaded.</summary>
    public static Squad? CurrentHero
    {
        // Only the getter filters through OrNull. The field keeps the raw reference, from which
        // LastHeroBaseID still reads.
        get => _currentHero.OrNull();
        set => _currentHero = value;
    }

    /// <summary>The hero who led last, also after that world was left.</summary>
    public static int? LastHeroBaseID => _currentHero?.HeroBaseID;

    public bool vip
    {
        get => _userInfo.vip;
        set
        {
            _userInfo.vip = value;
            Storage.SaveUserInfo(_userInfo);
        }
    }

    private static HexMapProgressStorage Storage => DataManager.HexMapStorage;
    private static UserObject Defaults => DataManager.DataSettings.userDefault;

    public void SaveAllUserDataToStorage()
    {
        Storage.SaveUserInfo(_userInfo);
        Storage.SaveAllUserBagItems(_bag.store);
        Storage.SaveAllUserCraftedItems(_craftedItems);
        SaveRecipes();
    }

    /// <summary>Saves the heroes one by one, which leaves the stored caravans and enemies alone.</summary>
    public void SaveUserHeroesToStorage()
    {
        foreach (var squad in heroSquads)
            Storage.SaveSquad(squad);
    }

    public float GetWinRate() => _userInfo.winRate.GetWinRate();

    public void AddWinRate(bool victory)
    {
        _userInfo.winRate.Add(victory);
        Storage.SaveUserInfo(_userInfo);
    }

    public string GetDefaultUserName() => GameSettings.GetRandomName();

    public IReadOnlyList<ItemBase> GetAvailableRecipes() => _availableRecipes;

    public bool IsAvailableRecipe(int itemBaseID) => _availableRecipes.Exists(recipe => recipe.ID == itemBaseID);

    public void AddAvailableRecipe(ItemBase? recipe) => AddAvailableRecipes(recipe is null ? null : [recipe]);

    public void AddAvailableRecipes(List<ItemBase>? recipes)
    {
        if (recipes is null or [])
            return;
        // Duplicates are not filtered out here, unlike in AddUnlockBuild. Null or empty input
        // returns earlier, without a save.
        _availableRecipes.AddRange(recipes);
        SaveRecipes();
    }

    /// <summary>Whether the player has unlocked a building.</summary>
    public bool BuildUnlockable(int buildBaseID) => _listUnlockBuilds.Contains(buildBaseID);

    public void AddUnlockBuild(int buildBaseID)
    {
        if (!BuildUnlockable(buildBaseID))
            _listUnlockBuilds.Add(buildBaseID);
        SaveRecipes();
    }

    public void AddCraftedItem(Item item)
    {
        if (FindCrafted(item.baseID) is not { } record)
        {
            /// <summary>
            /// The record starts as a copy of the item's data with amount 0, and the shared step
            /// below then counts this craft. The item's own amount plays no part: crafting a stack
            /// of 5 raises the count by 1.
            /// </summary>
            record = new ItemData(item.data);
            record.SetAmount(0);
            _craftedItems.Add(record);
        }
        record.SetAmount(record.GetAmount() + 1);
        Storage.SaveUserCraftedItem(record);
    }

    public int GetCraftedItemCount(int itemBaseID) => FindCrafted(itemBaseID)?.GetAmount() ?? 0;

    /// <summary>Whether enough has been forged of the item that opens this one's recipe.</summary>
    public bool HasUnlocked(ItemBase item) =>
        GetCraftedItemCount(item.recipe.unlockItem.baseID) >= item.recipe.unlockItem.GetAmount();

    private static UserInfo LoadUserInfo()
    {
        var info = Defaults.GetDefaultUserInfo();
        if (Storage.LoadUserInfo() is { } record)
        {
            /// <summary>
            /// Only these two values come from the save; the rest of the info stays as in the
            /// defaults. Without a record the defaults are used whole.
            /// </summary>
            info.vip = record.vip;
            info.winRate = new WinRate(record.winRate);
        }
        return info;
    }

    private void LoadRecipes()
    {
        if (Storage.LoadUserRecipes() is { } record)
        {
            foreach (var baseID in record.listBaseItemID)
            {
                if (DataManager.GetItemBaseObject(baseID) is { } recipe)
                    _availableRecipes.Add(recipe);
                else
                    Log.Error($"User: Can't find recipe with progress baseID={baseID}");
            }
            _listUnlockBuilds.AddRange(record.listUnlockBuilds);
            /// <summary>
            /// An unknown recipe is left out of the list, so the next SaveRecipes would drop its id
            /// from storage; a copy is therefore kept first. With 10 stored ids and 9 found, 9 &lt;
            /// 10 triggers it.
            /// </summary>
            if (_availableRecipes.Count < record.listBaseItemID.Count)
                Storage.KeepCopy("a recipe is unknown");
        }
        // Default recipes are given when there is no record and also when none of its recipes
        // could be found. Unlocked buildings that were loaded stay in either case.
        if (_availableRecipes.Count > 0)
            return;
        _availableRecipes.AddRange(Defaults.GetDefaultRecipes());
        SaveRecipes();
    }

    private void LoadCraftedItems()
    {
        _craftedItems.AddRange(Storage.LoadAllUserCraftedItems().OfType<ItemData>());
        _craftedItems.ForEach(DataManager.ReserveItemID);
    }

    private ItemData? FindCrafted(int itemBaseID) => _craftedItems.Find(record => record.baseID == itemBaseID);

    private void SaveRecipes() => Storage.SaveAllUserRecipes(_availableRecipes, _listUnlockBuilds);
}
