/*
 * Answers questions about the design data by searching the lists of the DataSettingsObject given
 * to Init, which must come before any other use of that data. What a failed look-up does varies:
 * many return null, some also log the gap, and those whose callers rely on a definition throw.
 * Unit items are handled by arithmetic on their ids, which lie in bands of equal size with the
 * level as the remainder. Some methods read the running game instead, such as the world map or the
 * town. The market is kept apart from the design data and arrives through SetMarket.
 */
namespace Hexhold.App;

/// <summary>The design data, for everyone. Look-ups hand out the shared definitions, which callers must not change.</summary>
public static partial class DataManager
{
    /// <summary>The kinds of warrior in an army, in the order of their item bands and pocket squads.</summary>
    public static readonly WarriorType[] ArmyKinds = [WarriorType.Swordsman, WarriorType.Archer, WarriorType.Cavalry];

    private static DataSettingsObject? _dataSettings;
    private static MarketsGameData? _market;

    /// <summary>
    /// Throwing here makes use before Init fail at once with a clear message, instead of as a null
    /// somewhere later.
    /// </summary>
    public static DataSettingsObject DataSettings =>
        _dataSettings ?? throw new InvalidOperationException("The design data is not loaded yet");
    public static GameSettingsObject gameSettings => DataSettings.gameSettings;
    public static DailyTaskSettings dailyTaskSettings => DataSettings.dailyTaskSettings;
    public static RatingFightSettings ratingFightSettings => DataSettings.ratingFightSettings;
    public static AwardEventSettings awardEventSetting => DataSettings.awardEventSettings;
    public static CampaignTable campaign => DataSettings.campaign;
    public static BattleConfig defaultBattleConfig => DataSettings.defaultBattleConfig;
    public static DamageModifier damageModifier => DataSettings.damageModifier;
    public static BattleTilemapAgent battleTilemap => DataSettings.battleTilemap;
    public static WorldTilemapAgent worldTilemap => DataSettings.worldTilemap;
    /// <summary>
    /// This is the player's progress and not design data, so it needs a prepared CoreManager rather
    /// than Init.
    /// </summary>
    public static HexMapProgressStorage HexMapStorage => CoreManager.Instance.UserData.HexMapProgressStorage;

    /// <summary>
    /// GameSettings gets its part of the same object, so both must be changed together. A market
    /// that was already set is kept.
    /// </summary>
    public static void Init(DataSettingsObject dataSettings)
    {
        _dataSettings = dataSettings;
        GameSettings.Init(dataSettings.gameSettings);
    }

    /// <summary>
    /// A missing terrain throws, so callers need no null check.
    /// </summary>
    public static HexBase GetHexBase(HexType hexType) =>
        First(DataSettings.hexs, hexType, static (hex, type) => hex.type == type)
        ?? throw new GameDesignException($"Not found HexBase having type={hexType} in DataSettings hexes");

    /// <summary>The terrains on which a building may stand.</summary>
    public static List<HexBase> GetHexsByBuild(BuildType buildType) =>
        DataSettings.hexs.FindAll(hex => hex.GetBuildBase(buildType) is not null);

    /// <summary>
    /// Both conditions are tested on the same entry. The two values travel as one tuple key, which
    /// lets the lambda stay static and capture nothing.
    /// </summary>
    public static bool CheckBuildByHex(BuildType buildType, HexType hexType) =>
        First(
            DataSettings.hexs,
            (buildType, hexType),
            static (hex, key) => hex.type == key.hexType && hex.GetBuildBase(key.buildType) is not null
        )
            is not null;

    public static HeroBase? GetHeroBase(int heroBaseID) =>
        First(DataSettings.heroes, heroBaseID, static (hero, id) => hero.ID == id);

    public static UnitBase? GetUnitBase(int unitBaseID) =>
        First(DataSettings.units, unitBaseID, static (unit, id) => unit.ID == id);

    /// <summary>
    /// If several units share a type, the first in the list wins.
    /// </summary>
    public static UnitBase? GetUnitBase(WarriorType warriorType) =>
        First(DataSettings.units, warriorType, static (unit, type) => unit.unitType == type);

    /// <summary>The id of a kind of warrior that must have a definition.</summary>
    public static int GetUnitID(WarriorType warriorType) =>
        GetUnitBase(warriorType)?.ID ?? throw new GameDesignException($"No unit has the type {warriorType}");

    /// <summary>The three bands of unit items belong to the units 1, 2 and 3.</summary>
    public static UnitBase? GetUnitBaseByItem(int itemBaseID) =>
        ItemIds.UnitBand(itemBaseID) is >= 0 and var band && itemBaseID % ItemIds.UnitBandSize != 0
            ? GetUnitBase(band + 1)
            : null;

    public static BuildBase? GetBuildBase(BuildType buildType) =>
        First(DataSettings.builds, buildType, static (build, type) => build.type == type);

    /// <summary>
    /// FindAll makes a new list, so changing the list is harmless to the settings, but its entries
    /// are the shared definitions.
    /// </summary>
    public static List<BuildBase> GetBuildBase(BuildingGroup buildingGroup) =>
        DataSettings.builds.FindAll(build => build.group == buildingGroup);

    public static BuildBase? GetBuilding(BuildType type) => GetBuildBase(type);

    /// <summary>Level 0 reads as level 1.</summary>
    public static BuildLevel? GetBuildingLevel(BuildType type, int level) =>
        GetBuilding(type)?.GetBuildByLevel(level == 0 ? 1 : level);

    /// <summary>
    /// A building that is absent from the list counts as level 0, which the other overload reads as
    /// level 1. So a player without a barracks gets the data of barracks level 1, not null.
    /// </summary>
    public static BuildLevel? GetBuildingLevel(BuildType type, List<BuildData> list) =>
        GetBuildingLevel(type, list.Find(building => building.type == type)?.level ?? 0);

    /// <summary>
    /// A missing item is logged as a design error and still comes back as null, so callers have to
    /// check. DataSettingsObject.GetBaseItem does the same search silently.
    /// </summary>
    public static ItemBase? GetItemBaseObject(int baseID)
    {
        var definition = DataSettings.GetBaseItem(baseID);
        if (definition is null)
            GameDesignError.Log($"Отсутствует предмет ID {baseID} в DataSettings -> ListBaseItems");
        return definition;
    }

    /// <summary>
    /// Goes through GetItemBaseObject, so an unknown id is logged here as well.
    /// </summary>
    public static ItemInfo? GetItemBase(int baseID) => GetItemBaseObject(baseID)?.info;

    public static List<ItemBase> GetItemList(ItemGroup group) =>
        DataSettings.items.FindAll(item => item.info.group == group);

    public static List<ItemBase> GetListItemBaseObjectBySlotType(SlotType slotType) =>
        DataSettings.items.FindAll(item => item.info.slot == slotType);

    public static ItemParamBaseObject? GetParamBase(ParamType paramType)
    {
        var definition = DataSettings.GetParamByType(paramType);
        // Enum.GetName gives null for a number outside the enum and leaves the quotes empty; the
        // value in brackets then still shows the number.
        if (definition is null)
            Log.Error($"Error GetParamBase '{Enum.GetName(paramType)}' ({paramType}). Not added to DataSettings!");
        return definition;
    }

    /// <summary>
    /// Searches by what a recipe makes, not by what it uses. A recipe with several outputs is found
    /// under each of them, and the first matching recipe wins.
    /// </summary>
    public static Recipe? GetRecipe(int itemBaseID) =>
        DataSettings.recipes.Find(recipe => recipe.outputItems.WithBaseID(itemBaseID) is not null);

    public static TaskObject? GetTask(int baseID) => DataSettings.tasks.Find(task => task.id == baseID);

    /// <summary>
    /// A type without a container gives a new empty list, so callers can loop without a check.
    /// Otherwise the result is the settings' own list and must not be changed.
    /// </summary>
    public static List<KitInfo> GetKitOfType(KitType type) =>
        DataSettings.kitContainer.containters.Find(container => container.type == type)?.kits ?? [];

    /// <summary>
    /// Walks the kits of all containers in list order and stops at the first match, whichever kind
    /// of container holds it.
    /// </summary>
    public static KitInfo? GetKitsOfPremiumType(PremiumType type) =>
        DataSettings
            .kitContainer.containters.SelectMany(container => container.kits)
            .FirstOrDefault(kit => kit.shopItemType == type);

    /// <summary>Both ids count from 1.</summary>
    public static MissionModelObject? GetMission(int campaignID, int missionID) =>
        campaign.Find(campaignID - 1, missionID - 1)?.Model;

    /// <summary>
    /// There must be at least one hint, since the drawn number is used as an index straight away.
    /// </summary>
    public static string GetHint() => DataSettings.hints[Rng.Range(0, DataSettings.hints.Count)].text;

    /// <summary>The kind of warrior that a unit item of any level is.</summary>
    public static WarriorType GetWarriorType(int itemBaseID) =>
        IsUnitOfSomeLevel(itemBaseID) ? ArmyKinds[ItemIds.UnitBand(itemBaseID)] : WarriorType.None;

    /// <summary>The level-1 item of the same kind of warrior; 0 for other items.</summary>
    public static int ConvertUnitToLevelOne(int itemBaseID) =>
        IsUnitOfSomeLevel(itemBaseID) ? itemBaseID - itemBaseID % ItemIds.UnitBandSize + 1 : 0;

    /// <summary>The unit item that a training building makes at its finished level; 0 for other buildings.</summary>
    public static int GetItemIDByBuild(BuildMap buildMap)
    {
        var data = buildMap.buildData;
        // Only the range from Barracks to Stable trains units. The subtraction below relies on
        // these types being consecutive and in the order of the item bands.
        if (data.type is < BuildType.Barracks or > BuildType.Stable)
            return 0;
        // While work is unfinished, or the building is destroyed, its level is one above what can
        // be used: level 3 under construction still trains level 2.
        var level = data.IsUnfinished || data.status == BuildStatus.Destroy ? data.level - 1 : data.level;
        // The type picks the band and the level the place in it. The type just after Barracks at
        // usable level 2 gives FirstUnitBand + UnitBandSize + 2.
        return ItemIds.FirstUnitBand + (data.type - BuildType.Barracks) * ItemIds.UnitBandSize + level;
    }

    /// <summary>Owner numbers are one above the battle sides.</summary>
    public static int GetPlayerHexCount(Player player) =>
        WorldStatic.GetHexMap(MapLayers.World)?.CountHexes((int)player + 1) ?? 0;

    public static Squad? GetCurrentHero() => User.CurrentHero;

    /// <summary>The types of the unlocked town buildings.</summary>
    public static List<BuildType> GetListTownBuilds(Player player) =>
        [
            .. WorldStatic
                .GetTownBuilds(BuildType.None)
                .Where(building => building.level != 0)
                .Select(building => building.buildData.type),
        ];

    /// <summary>
    /// SetMarket is passed as the callback that receives the market's JSON.
    /// </summary>
    public static void PlayFabConnected() => PlayFabWrapper.GetMarketJson(SetMarket);

    /// <summary>
    /// When the settings ask for local data, the JSON passed in is ignored and the local text is
    /// used. A null text is parsed as an empty string.
    /// </summary>
    public static void SetMarket(string? json)
    {
        var settings = DataSettings.marketsSettings;
        _market = Lib.JsonToObject<MarketsGameData>((settings.getLocalData ? settings.GetMarketJson() : json) ?? "");
    }

    /// <summary>
    /// Null until SetMarket has stored a market.
    /// </summary>
    public static MarketsGameData? GetMarket() => _market;

    /// <summary>A search that allocates nothing, since screens look definitions up every frame.</summary>
    internal static T? First<T, TKey>(List<T> list, TKey key, Func<T, TKey, bool> matches)
        where T : class
    {
        // The key is passed as an argument so that matches can be a static lambda without a
        // closure, and foreach over a List uses a struct enumerator. With duplicates the earliest
        // entry wins.
        foreach (var entry in list)
            if (matches(entry, key))
                return entry;
        return null;
    }

    /// <summary>
    /// The remainder within a band is the level, so 0 and anything above MaxUnitLevel are no units.
    /// GetWarriorType depends on the test for a negative band, as it uses the band as an index into
    /// ArmyKinds.
    /// </summary>
    private static bool IsUnitOfSomeLevel(int itemBaseID) =>
        ItemIds.UnitBand(itemBaseID) >= 0 && itemBaseID % ItemIds.UnitBandSize is >= 1 and <= ItemIds.MaxUnitLevel;
}
