/*
 * Holds the starting data and builds fresh lists from it, so that a new game's changes to those
 * lists do not reach the defaults. A map index without an entry throws a GameDesignException
 * instead of giving an empty world.
 */
namespace Hexhold.WorldMap;

/// <summary>What a new player starts with. The getters hand out copies.</summary>
public sealed class UserObject
{
    public const string AssetPath = "data/start.json";

    public UserInfo info = new();
    public List<MapHexData> hexMaps = [];
    public List<SquadData> heroSquads = [];
    public List<ItemData> bag = [];
    public List<ItemBase> listAvalableRecipe = [];

    public UserInfo GetDefaultUserInfo() => info.Clone();

    public List<HexData> GetDefaultHexesData(int mapIndex) =>
        hexMaps.Find(map => map.index == mapIndex)?.GetDefaultHexesData()
        ?? throw new GameDesignException($"HexMap index={mapIndex} not defined in {AssetPath}");

    /// <summary>
    /// The owner is set to the human player whatever the data says, and items take over only base
    /// id and amount.
    /// </summary>
    public List<SquadData> GetDefaultHeroSquads() =>
        heroSquads.ConvertAll(squad => new SquadData
        {
            isActive = squad.isActive,
            indexMap = squad.indexMap,
            posX = squad.posX,
            posY = squad.posY,
            playerID = Owners.Human,
            heroData = squad.heroData is null ? null : new HeroData(squad.heroData),
            units = squad.units.ConvertAll(unit => new UnitData(unit)),
            items = squad.items.ConvertAll(item => new ItemData { baseID = item.baseID, amount = item.GetAmount() }),
        });

    public List<ItemData> GetDefaultBag() => bag.ConvertAll(item => new ItemData(item));

    /// <summary>
    /// Only the list is new; the recipes in it are the same objects.
    /// </summary>
    public List<ItemBase> GetDefaultRecipes() => [.. listAvalableRecipe];
}
