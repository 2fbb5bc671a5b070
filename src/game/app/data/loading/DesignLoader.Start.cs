/*
 * Builds the state a new player begins with: the bag, the hero squads, the known recipes and two
 * maps, the homeland and the town. ReadStart runs after the other data files, because it looks up
 * heroes, units, items and buildings and takes the home cell's terrain from the finished world
 * map.
 */
namespace Hexhold.App;

// What a new player starts with.
internal sealed partial class DesignLoader
{
    private void ReadStart(DataNode root)
    {
        _data.userDefault = new UserObject
        {
            bag = ReadStore(root["bag"]),
            heroSquads = root["heroes"].Items.ConvertAll(ReadSquad),
            listAvalableRecipe = _data.items.FindAll(item => item.info.group == ItemGroup.Equipment),
            hexMaps =
            [
                MakeHomeland(root["landRadius"].Int),
                new MapHexData { index = MapLayers.Town, hexs = root["town"].Items.ConvertAll(ReadPlot) },
            ],
        };
    }

    private List<ItemData> ReadStore(DataNode? table) => ReadStacks(table).ConvertAll(item => item.data);

    /// <summary>
    /// Heroes that are not owned get a squad too, only inactive. Each squad starts at the home
    /// cell, and a missing "army" means no units.
    /// </summary>
    private SquadData ReadSquad(DataNode node) =>
        new()
        {
            isActive = node.Optional("owned")?.Bool ?? false,
            posX = MapLayers.Home.X,
            posY = MapLayers.Home.Y,
            heroData = new HeroData(_heroes[node["hero"]].ID),
            units =
                node.Optional("army")?.Members.ConvertAll(kind => new UnitData(_units.ByKey(kind).ID, 1, kind.Int))
                ?? [],
        };

    private HexData ReadPlot(DataNode node)
    {
        var building = new BuildData(_buildings[node["build"]], node["level"].Int)
        {
            store = ReadStore(node.Optional("store")),
        };
        // The level must be checked before the status is set, since the next step reads the
        // definition of the building's level.
        if (building.buildLevel == BuildLevel.Missing)
            throw node["level"].Error($"{building.type} has no such level");
        // Level 0 stays idle; a higher level takes the working status that its building defines.
        building.status = building.level == 0 ? BuildStatus.Idle : building.buildBase.WorkingStatus;
        var cell = node["at"].Cell;
        return new HexData(cell.X, cell.Y, HexType.TownBuild, Owners.Human) { buildData = building };
    }

    private MapHexData MakeHomeland(int radius)
    {
        var home = MapLayers.Home;
        var town =
            _data.builds.Find(building => building.type == BuildType.Town)
            ?? throw new GameDesignException("data/buildings.json lacks the Town");
        var land = new MapHexData { index = MapLayers.World };
        // The home cell is the single hex entered here as a full hex, with a level 1 Town on it.
        // The cells around it go only into the list of visible hexes.
        land.hexs.Add(
            new HexData(home.X, home.Y, _data.worldTilemap.tilemap[home].hexType, Owners.Human)
            {
                buildData = new BuildData(town, 1) { status = BuildStatus.Idle },
            }
        );
        // One ring more than the radius is laid out, and that outermost ring goes to the enemy.
        // Radius 2 gives rings 1 and 2 to the player and ring 3 to the enemy.
        for (var ring = 1; ring <= radius + 1; ring++)
            foreach (var cell in Lib.GetPositionsByRadius(home, ring))
                land.otherVisibleHexes.Add(
                    new VisibleHexData { position = cell, playerID = ring <= radius ? Owners.Human : Owners.Enemy }
                );
        return land;
    }
}
