/*
 * Holds the design data in lists and settings objects and offers a few searches over them. Load
 * normally reads the content through DesignLoader, but if LoadAhead has run it hands over that
 * result instead, once. DataManager.Init then makes an object of this class available to the rest
 * of the game.
 */
namespace Hexhold.App;

/// <summary>All design data of the game.</summary>
public sealed class DataSettingsObject
{
    /// <summary>
    /// Filled by LoadAhead and emptied by Load. No lock guards it, so LoadAhead must have finished
    /// before another thread calls Load.
    /// </summary>
    private static DataSettingsObject? _loadedAhead;

    public UserObject userDefault = new();
    public MarketsSettings marketsSettings = new();
    public ShopSettings shopSettings = new();
    public KitContainer kitContainer = new();
    public GameSettingsObject gameSettings = new();
    public DailyTaskSettings dailyTaskSettings = new();
    public RatingFightSettings ratingFightSettings = new();
    public AwardEventSettings awardEventSettings = new();
    public BattleConfig defaultBattleConfig = new();
    /// <summary>
    /// Has no default, unlike most fields here, so it is null until it is assigned.
    /// </summary>
    public DamageModifier damageModifier = null!;
    public ForgeSettings forgeSettings = new();
    public BattleTilemapAgent battleTilemap = new();
    public WorldTilemapAgent worldTilemap = new();
    public CampaignTable campaign = new([]);
    public DialogsSettings dialogs = new();
    public UnlockableFeaturesSettings? unlockableFeatures;
    public RandomSettingsObject randomSettings = new();
    public CellBattle.CellBattleSettings cellBattle = new();
    public List<HexBase> hexs = [];
    public List<BuildBase> builds = [];
    public List<HeroBase> heroes = [];
    public List<UnitBase> units = [];
    public List<ItemBase> items = [];
    public List<Recipe> recipes = [];
    public List<HintObject> hints = [];
    public List<ItemParamBaseObject> listBaseParams = [];
    public List<ItemBuffBaseObject> listBaseBuffs = [];
    public List<ShopItem> shopItems = [];
    public List<TaskObject> tasks = [];

    /// <summary>Reads everything under content/data.</summary>
    /// <exception cref="GameDesignException">Names the file and place of the first fault.</exception>
    public static DataSettingsObject Load()
    {
        // A second LoadAhead reads nothing again: Load returns the waiting object and clears the
        // field, and LoadAhead stores the same object back.
        var data = _loadedAhead ?? new DesignLoader(Content.ReadText).Load();
        // Clearing the field means that a later Load reads the content afresh instead of sharing
        // objects with the first caller.
        _loadedAhead = null;
        return data;
    }

    /// <summary>Does the work of the next <see cref="Load"/> now.</summary>
    internal static void LoadAhead() => _loadedAhead = Load();

    /// <summary>
    /// Returns null for an unknown id without logging; DataManager.GetItemBaseObject adds the log
    /// entry.
    /// </summary>
    public ItemBase? GetBaseItem(int baseID) => DataManager.First(items, baseID, static (item, id) => item.ID == id);

    public ItemParamBaseObject? GetParamByType(ParamType paramType) =>
        DataManager.First(listBaseParams, paramType, static (param, type) => param.paramType == type);

    /// <summary>Unit levels are not looked up here: ask <see cref="UnitBase.GetUnitLevel"/>.</summary>
    public UnitLevel? GetUnitByType(WarriorType warriorType, int level) => null;

    /// <summary>
    /// Tries each entry of the type until one has the level, so an entry without it does not end
    /// the search. The level is taken as it is: 0 is not read as 1, as it is in
    /// DataManager.GetBuildingLevel.
    /// </summary>
    public BuildLevel? GetBuildByType(BuildType buildingType, int level) =>
        builds
            .Where(build => build.type == buildingType)
            .Select(build => build.GetBuildByLevel(level))
            .FirstOrDefault(found => found is not null);
}
