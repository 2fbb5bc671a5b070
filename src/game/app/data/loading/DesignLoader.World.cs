/*
 * Builds the terrains and the world map, and prepares a battle for each passable cell.
 * ReadTerrains files terrains under their map letters; ReadWorld then walks the rows of letters
 * and calls AddCell, which picks the mission, field, seed, spoils and guardian. Picks come from
 * Roll, which depends only on the cell and the kind of choice, so the same data gives the same
 * world on each load. Cells with the same field share one BattleTile, while each has its own
 * BattleHexData to carry its changes. Bands, missions, guardians and rewards must be loaded before
 * the world.
 */
namespace Hexhold.App;

// Terrains, the map, and the battle of each of its cells.
internal sealed partial class DesignLoader
{
    /// <summary>
    /// Keyed by the letter that stands for the terrain on the map. ReadTerrains fills it, so it
    /// must run before ReadWorld.
    /// </summary>
    private readonly Dictionary<char, Terrain> _terrains = [];
    /// <summary>
    /// Holds one tile for each field in use. Tiles are shared between cells, so what differs by
    /// cell must not be written to them.
    /// </summary>
    private readonly Dictionary<BattleField, BattleTile> _battleTiles = [];

    /// <summary>The independent choices that a cell makes.</summary>
    private enum Choice
    {
        /// <summary>
        /// The number of a member goes into Roll. Reordering members, or inserting one before
        /// others, redraws those choices across the whole world.
        /// </summary>
        Seed,
        Mission,
        Field,
        Spoils,
        Guardian,
        Warriors,
    }

    /// <summary>A number that looks random and depends on nothing but the cell and what is being chosen.</summary>
    private static int Roll(Vector2Int cell, Choice choice)
    {
        // One is added to the choice so that the first member, whose value is 0, also alters the
        // mix. The products may overflow and are meant to wrap.
        var mixed = (uint)(cell.X * 73856093 ^ cell.Y * 19349663 ^ ((int)choice + 1) * 83492791);
        mixed = (mixed ^ (mixed >> 16)) * 0x7feb352d;
        mixed = (mixed ^ (mixed >> 15)) * 0x846ca68b;
        // Dropping one bit keeps the result within the range of a non-negative int, which Pick
        // needs for a valid index.
        return (int)((mixed ^ (mixed >> 16)) >> 1);
    }

    /// <summary>
    /// The list must not be empty, or the remainder divides by zero. A roll of 17 over five options
    /// takes index 2. Changing the length of a list shifts the picks of many cells.
    /// </summary>
    private static T Pick<T>(IReadOnlyList<T> options, Vector2Int cell, Choice choice) =>
        options[Roll(cell, choice) % options.Count];

    private static bool HasCastle(BattleField field) =>
        field.buildings.Exists(building => building.type == BuildType.Castle);

    private static List<BattleField> ReadFields(DataNode entry)
    {
        // A boss selects the fields made for it, whatever their terrain. Without one, fields that
        // have a boss are left out, so a list never mixes the two kinds.
        if (entry.Optional("boss")?.Enum<FieldCreature>() is { } boss)
            return [.. BattleField.All.Where(field => field.Boss == boss)];
        var landscape = entry.Optional("field")?.Enum<FieldTerrain>();
        return [.. BattleField.All.Where(field => field.Boss is null && field.terrain == landscape)];
    }

    private static BattleTile MakeTile(BattleField field)
    {
        var tile = new BattleTile
        {
            name = field.Name,
            sceneName = field.SceneName,
            tileSettings = new BattleTileSettings(),
        };
        var offer = tile.sceneInfo;
        // Sites start as neutral ruins, whereas buildings keep the type and owner that the field
        // gives them.
        offer.dynamicBuilds.array = field.sites.ConvertAll(site => new BattleBuildInfo
        {
            buildType = BuildType.Ruin,
            coords = BattleField.CoordsOf(site),
            owner = Player.Neutral,
        });
        offer.persistentBuilds.array = field.buildings.ConvertAll(building => new BattleBuildInfo
        {
            buildType = building.type,
            coords = BattleField.CoordsOf(building.at),
            owner = building.owner,
        });
        // Wave points start with no owner and no warriors; SwitchOn fills them in for cells whose
        // mission and band call for waves.
        offer.squadWaveSpawnPoints.array = field.waves.ConvertAll(point => new SquadWaveInfo
        {
            coords = BattleField.CoordsOf(point.at),
            owner = Player.None,
            warrior = WarriorType.None,
        });
        return tile;
    }

    /// <summary>The share of sites decides a battle more than anything else, so it is not left to just any seed.</summary>
    private static int FindSeed(int seed, int allSites, Odds odds)
    {
        // Demands are cut down to what the field can offer, as the search below has no other end
        // than a match.
        var leastLead = Math.Min(odds.LeastLead, BattleGeneratorData.MaxLead(allSites));
        var leastSites = Math.Min(Maths.CeilToInt(odds.LeastShare * allSites), allSites / 2);
        // The upper limit is never below the lower one, nor below 1. With 10 sites, a least share
        // of 0.7 asks for 7 but is capped at 5, and a most share of 0.3 is then raised from 3 to
        // 5, so exactly 5 is accepted.
        var mostSites = Math.Max((int)(odds.MostShare * allSites), Math.Max(leastSites, 1));
        // The generator's state is shared, so it is put back after the search, and later draws are
        // not affected by how many seeds were tried.
        var outerState = Rng.State;
        // Tries the given seed, then the ones after it, and returns the first whose draw fits. The
        // result holds for a battle that makes this same draw right after seeding.
        for (; ; seed++)
        {
            Rng.Seed(seed);
            var (lead, sites) = BattleGeneratorData.DrawEnemyShare(allSites);
            if (
                lead >= leastLead
                && lead <= Math.Max(leastLead, odds.MostLead)
                && sites >= leastSites
                && sites <= mostSites
            )
                break;
        }
        Rng.State = outerState;
        return seed;
    }

    private static void SwitchOn(SquadWaveTable waves, Wave wave, Vector2Int cell)
    {
        // One roll picks the first kind and the following rows take the next kinds in turn. With
        // four kinds and a start at index 3, the rows get 3, 0, 1 and so on.
        var kind = Roll(cell, Choice.Warriors);
        foreach (var row in waves.array)
        {
            row.owner = Player.Player2;
            row.warrior = DataManager.ArmyKinds[kind++ % DataManager.ArmyKinds.Length];
            row.unitsAdd = wave.Units;
            row.cooldown = wave.Seconds;
        }
    }

    private void ReadTerrains(DataNode root)
    {
        foreach (var entry in root.Members)
        {
            var type = entry.KeyAs<HexType>();
            var definition = new HexBase
            {
                ID = (int)type,
                type = type,
                colorOnMap = DataBinder.ReadColor(entry["color"]),
                image = Sprites.Get(entry.Optional("picture")?.Text ?? $"world/terrain_{Lower(type)}"),
                templates = [MapLooks.Terrain(type)],
                builds = _buildings.All(entry.Optional("builds")),
            };
            _data.hexs.Add(definition);
            // A terrain without a sign is defined in _data but cannot appear on the map.
            if (entry.Optional("sign") is not { } sign)
                continue;

            var tile = new WorldTile
            {
                name = entry.Key,
                hexType = type,
                isImpassable = HexData.IsImpassable(type),
                tileColor = definition.colorOnMap,
                tileSprite = definition.image,
            };
            var terrain = new Terrain(tile, ReadFields(entry), _items.All(entry.Optional("spoils")));
            // AddCell needs at least one field and one spoil for a passable cell, and IsLair reads
            // the first field. Impassable terrain gets no battle and may lack both.
            if (!tile.isImpassable && (terrain.Fields.Count == 0 || terrain.Spoils.Count == 0))
                throw entry.Error("a passable terrain needs a battlefield and spoils");
            if (sign.Text is not [var letter] || !_terrains.TryAdd(letter, terrain))
                throw sign.Error("expected one letter that no other terrain has");
        }
    }

    private void ReadWorld(DataNode root)
    {
        var regions = root["regions"]
            .Members.ConvertAll(region => new Region(
                region["centre"].Cell,
                _missions.All(region["missions"]),
                _guardians[region["guardian"]],
                region.Optional("fog")?.Bool ?? false
            ));
        // The size comes from the tilemap's layer data, so it must be set before this runs; the
        // rows have to match it exactly.
        var size = _data.worldTilemap.layerData.mapSize;
        var rows = root["map"].Items;
        if (rows.Count != size.Y)
            throw root["map"].Error($"expected {size.Y} rows");
        for (var y = 0; y < size.Y; y++)
        {
            // The file lists the top row first while y grows upwards, so with 20 rows y = 0 reads
            // index 19.
            var row = rows[size.Y - 1 - y];
            // Spaces only help the layout of the file and do not count towards the width.
            var signs = row.Text.Replace(" ", "");
            if (signs.Length != size.X)
                throw row.Error($"expected {size.X} signs");
            for (var x = 0; x < size.X; x++)
                AddCell(
                    new Vector2Int(x, y),
                    _terrains.GetValueOrDefault(signs[x]) ?? throw row.Error($"no terrain has the sign '{signs[x]}'"),
                    regions,
                    row
                );
        }
    }

    private void AddCell(Vector2Int cell, Terrain terrain, List<Region> regions, DataNode place)
    {
        _data.worldTilemap.tilemap[cell] = terrain.Tile;
        _data.worldTilemap.layerData.SetHexData(cell, new WorldHexData());
        // An impassable cell keeps its tile and empty world data but gets no battle.
        if (terrain.Tile.isImpassable)
            return;

        // The first band in the list that covers the cell wins, so the order of overlapping bands
        // matters.
        var band = _bands.Find(candidate => candidate.Covers(cell)) ?? throw place.Error($"no band reaches {cell}");
        // The nearest centre decides the region, and on a tie the one listed first.
        var region =
            regions.MinBy(candidate => HexTools.Distance(candidate.Centre, cell))
            ?? throw place.Error("there is no region");
        // A lair has its fixed mission. Elsewhere the band's own missions replace those of the
        // region, which serve only when the band has none.
        var mission = terrain.IsLair
            ? _lairMission
            : Pick(band.Missions.Count > 0 ? band.Missions : region.Missions, cell, Choice.Mission);

        // A castle matters more to a mission than the size of the field.
        var fields = terrain.Fields.FindAll(field =>
            mission.CastleOwner is null ? terrain.IsLair || field.sites.Count <= band.MaxSites : HasCastle(field)
        );
        // The band's limit on sites applies only outside lairs and to missions that name no castle
        // owner. The filter can leave nothing, and Pick cannot choose from an empty list.
        if (fields.Count == 0)
            throw place.Error($"no field suits the battle of {cell}");
        var chosen = Pick(fields, cell, Choice.Field);
        if (!_battleTiles.TryGetValue(chosen, out var tile))
            _battleTiles[chosen] = tile = MakeTile(chosen);

        var battle = MakeBattle(cell, terrain, tile, mission);
        // The field must be chosen first, since the odds are judged by its number of sites.
        battle.seed = FindSeed(Roll(cell, Choice.Seed), chosen.sites.Count, band.Odds);
        // Changes only the first enemy barracks, and does nothing on a field without one.
        // MakeBattle cloned the buildings, so the shared tile stays as it is.
        battle
            .buildingOwners.array.Find(building => building is { owner: Player.Player2, buildType: BuildType.Barracks })
            ?.owner = band.StrongholdOwner;
        if (band.Gift is { } gift)
            battle
                .buildingOwners.array.Find(building => building is { owner: Player.Player1, buildType: BuildType.Ruin })
                ?.buildType = gift;

        // What a hex names starts without warriors of the player's, so guarded buildings are left to the scene.
        foreach (var guarded in chosen.buildings.Where(building => building.guard > 0))
            battle.buildingOwners.array.RemoveAll(building => building.coords == BattleField.CoordsOf(guarded.at));
        battle.enableFogOfWar = region.HasFog;
        // Waves need both sides: a mission that uses them and a band that defines one.
        if (mission.HasWaves && band.Wave is { } wave)
            SwitchOn(battle.squadWaveSpawnPoints, wave, cell);
        // About one cell in rank.Every gets a guardian; with 3, a roll of 9 does and a roll of 10
        // does not. Lairs get none here.
        if (!terrain.IsLair && band.Rank is { } rank && Roll(cell, Choice.Guardian) % rank.Every == 0)
            battle.enemyHero = Muster(region.Guardian, rank);
        _data.battleTilemap.tilemap[cell] = tile;
        _data.battleTilemap.layerData.SetHexData(cell, battle);
    }

    private BattleHexData MakeBattle(Vector2Int cell, Terrain terrain, BattleTile tile, Mission mission)
    {
        // A null in the reward list stands for one of the terrain's spoils. The pick depends on
        // the cell alone, so several nulls would give the same item.
        var battle = new BattleHexData
        {
            missionGoal = mission.Goal,
            winCondition = mission.Win,
            missionMinutes = mission.Minutes,
            rewards =
            [
                .. (terrain.IsLair ? _lairRewards : _rewards).ConvertAll(reward =>
                    Stack(reward ?? Pick(terrain.Spoils, cell, Choice.Spoils), 0)
                ),
            ],
        };
        // Cloned because AddCell goes on to change owners and types and to remove entries, which
        // would otherwise reach the other cells with this field.
        battle.buildingOwners.array = tile.sceneInfo.persistentBuilds.array.ConvertAll(building => building.Clone());
        battle.squadWaveSpawnPoints.Merge(tile.sceneInfo.squadWaveSpawnPoints);
        // AddCell has already limited such missions to fields with a castle.
        if (mission.CastleOwner is { } owner)
            battle.buildingOwners.array.Find(building => building.buildType == BuildType.Castle)?.owner = owner;
        return battle;
    }

    private sealed record Terrain(WorldTile Tile, List<BattleField> Fields, List<ItemBase> Spoils)
    {
        /// <summary>
        /// Looking at the first field is enough, because ReadFields returns either boss fields only
        /// or none. The list must not be empty, which ReadTerrains ensures for passable terrain.
        /// </summary>
        public bool IsLair => Fields[0].Boss is not null;
    }

    private sealed record Region(Vector2Int Centre, List<Mission> Missions, Guardian Guardian, bool HasFog);
}
