/*
 * Translates between the game's live objects and the records of the hex-map save. Each kind of
 * object has its chunk group, and within it a chunk ID made from an item or squad ID, a map
 * position or a fixed number for unique records. Saving mostly fills a record through the shared
 * filler and hands it to SerializeAndSaveData; loading goes through LoadProgressData or Build,
 * where items and hexes are also checked. Saving the whole bag, all squads of a map or all enemy
 * heroes writes the present ones first and then deletes the other records of the group.
 */
namespace Hexhold.Storage;

public sealed partial class HexMapProgressStorage
{
    private readonly ProgressRecordFiller _records = new();

    /// <summary>The hexes that were last saved bare, by group and chunk.</summary>
    private readonly Dictionary<(ChunkGroupID, int), BareHex?> _bareHexes = [];

    /// <summary>
    /// Puts x in the upper and y in the lower 16 bits: (3, 5) gives 3 * 65536 + 5 = 196613. IDs are
    /// distinct only while y lies within 0 to 65535 and x fits in 16 bits; a y of -1 would give -1
    /// for every x.
    /// </summary>
    public static int PositionToChunkId(int posX, int posY) => (posX << 16) | posY;

    public void SaveUserInfo(UserInfo userInfo) =>
        SerializeAndSaveData(
            new UserInfoProgressData().SetValues(userInfo.vip, userInfo.winRate.GetProgress()),
            ChunkGroupID.UniqueChunks,
            (int)UniqueChunkID.UserInfo
        );

    public UserInfoProgressData? LoadUserInfo() =>
        LoadProgressData<UserInfoProgressData>(ChunkGroupID.UniqueChunks, (int)UniqueChunkID.UserInfo);

    public void SaveAllUserRecipes(IEnumerable<ItemBase>? recipes, IEnumerable<int>? unlockBuilds)
    {
        // Recipes and unlocked builds share one record, so without recipes the builds are not
        // saved either.
        if (recipes != null)
            SerializeAndSaveData(
                new UserRecipesProgressData().SetValues(recipes, unlockBuilds),
                ChunkGroupID.UniqueChunks,
                (int)UniqueChunkID.UserRecipes
            );
    }

    public UserRecipesProgressData? LoadUserRecipes() =>
        LoadProgressData<UserRecipesProgressData>(ChunkGroupID.UniqueChunks, (int)UniqueChunkID.UserRecipes);

    /// <summary>Saves the bag, and deletes the records of items that have left it.</summary>
    public void SaveAllUserBagItems(IReadOnlyList<Item> bag)
    {
        // Checked before anything else, so that neither the saves nor the deletion begin on a
        // storage that is not open.
        if (!IsOpen(nameof(SaveAllUserBagItems)))
            return;
        bag.ForEach(item => SaveUserBagItem(item.data));
        // This also runs for an empty bag, with no ID to keep, whereas SaveAllSquads returns early
        // on an empty list.
        DeleteAllBut(ChunkGroupID.UserBagItems, bag.Select(item => item.data.ID));
    }

    public void SaveUserBagItem(ItemData? itemData) =>
        SaveItemData(itemData, ChunkGroupID.UserBagItems, nameof(SaveUserBagItem));

    public IEnumerable<ItemData> LoadAllUserBagItems() => LoadAll(ChunkGroupID.UserBagItems, LoadItemData);

    public ItemData? LoadUserBagItemByID(int itemID) => LoadItemData(ChunkGroupID.UserBagItems, itemID);

    public void DeleteUserBagItemByID(int itemID) => Delete(ChunkGroupID.UserBagItems, itemID);

    /// <summary>Saves the crafted counts; unlike the bag's, records missing from the list stay.</summary>
    public void SaveAllUserCraftedItems(IEnumerable<ItemData> craftedItems)
    {
        if (IsOpen(nameof(SaveAllUserCraftedItems)))
            craftedItems.ForEach(SaveUserCraftedItem);
    }

    public void SaveUserCraftedItem(ItemData? itemData) =>
        SaveItemData(itemData, ChunkGroupID.UserCraftedItems, nameof(SaveUserCraftedItem));

    public IEnumerable<ItemData> LoadAllUserCraftedItems() => LoadAll(ChunkGroupID.UserCraftedItems, LoadItemData);

    public ItemData? LoadUserCraftedItemByID(int itemID) => LoadItemData(ChunkGroupID.UserCraftedItems, itemID);

    public void SaveHexData(HexData hexData, int mapIndex)
    {
        var (groupID, chunkID) = (HexMapIndexToGroupID(mapIndex), PositionToChunkId(hexData.posX, hexData.posY));
        var bare = BareHex.Of(hexData);
        // The null check must stay: GetValueOrDefault also gives null for a hex that was never
        // saved or was last saved with a building or goods. Without it, a hex with a building
        // would match that null and never be written.
        if (bare is not null && bare == _bareHexes.GetValueOrDefault((groupID, chunkID)))
            return;
        SerializeAndSaveData(_records.Fill(hexData), groupID, chunkID);
        // Remembered only after the save, so that an exception there leaves the hex due for
        // another attempt. Null is stored for a hex with a building or goods; once these are gone,
        // the hex differs from the null and is written again, even if it equals an earlier bare
        // state.
        _bareHexes[(groupID, chunkID)] = bare;
    }

    /// <summary>
    /// Only writes: hexes missing from the list keep their records, and unchanged bare ones are
    /// skipped by SaveHexData.
    /// </summary>
    public void SaveAllHexes(IEnumerable<Hex> hexes, int mapIndex)
    {
        if (IsOpen(nameof(SaveAllHexes)))
            Batch(() => hexes.ForEach(hex => SaveHexData(hex.data, mapIndex)));
    }

    public void SaveTown()
    {
        // Without a town map there are no hexes to ask for, and the saved town stays as it is.
        if (WorldStatic.GetHexMap(MapLayers.Town) is not null)
            SaveAllHexes(WorldStatic.GetHexes(MapLayers.Town), MapLayers.Town);
    }

    public IEnumerable<HexData> LoadAllHexData(int mapIndex) => LoadAll(HexMapIndexToGroupID(mapIndex), LoadHexData);

    public HexData? LoadHexData(int posX, int posY, int mapIndex) =>
        LoadHexData(HexMapIndexToGroupID(mapIndex), PositionToChunkId(posX, posY));

    public void SaveSquad(Squad? squad)
    {
        // A squad that is missing or not alive is passed over, which leaves any earlier record of
        // it in place.
        if (squad.IsAlive())
            SaveSquadProgressData(_records.Fill(squad));
    }

    public void SaveCurrentHero() => SaveSquad(User.CurrentHero);

    /// <summary>
    /// The group follows from the record's own mapID, not from the map that a caller such as
    /// SaveAllSquads has in mind.
    /// </summary>
    public void SaveSquadProgressData(SquadProgressData squadProgressData) =>
        SerializeAndSaveData(squadProgressData, SquadMapIndexToGroupID(squadProgressData.mapID), squadProgressData.ID);

    /// <summary>Saves the squads of a map, and deletes the records of those that are gone. An empty list changes nothing.</summary>
    public void SaveAllSquads(IReadOnlyList<Squad>? squads, int mapIndex)
    {
        if (squads is not { Count: > 0 } || !IsOpen(nameof(SaveAllSquads)))
            return;
        foreach (var squad in squads)
        {
            SaveSquad(squad);
            if (squad.data.indexMap != mapIndex)
                Log.Error($"{NAME}: squad.data.indexMap={squad.data.indexMap} mismatches mapIndex={mapIndex}");
        }
        // Only squads that are really on this map protect a record. If squad 7 is listed for the
        // world but its indexMap is the town, a leftover record 7 among the world's squads is
        // deleted.
        DeleteAllBut(
            SquadMapIndexToGroupID(mapIndex),
            squads.Where(squad => squad.data.indexMap == mapIndex).Select(GetSquadID)
        );
    }

    public IEnumerable<SquadProgressData> LoadAllSquadProgressData(int mapIndex) =>
        LoadAll(SquadMapIndexToGroupID(mapIndex), LoadSquadProgressData);

    public SquadProgressData? LoadSquadProgressDataByID(int squadID, int mapIndex) =>
        LoadSquadProgressData(SquadMapIndexToGroupID(mapIndex), squadID);

    public void DeleteSquad(Squad squad) => DeleteSquadByID(GetSquadID(squad), squad.data.indexMap);

    public void DeleteSquadByID(int squadID, int mapIndex) =>
        Delete(SquadMapIndexToGroupID(mapIndex), squadID, nameof(DeleteSquad));

    /// <summary>
    /// The chunk is the position of the root hex, not an ID. Should that hex change, the next save
    /// goes to another chunk, and the record at the old position stays until SaveAllEnemyHeroes or
    /// a deletion removes it.
    /// </summary>
    public void SaveEnemyHero(EnemyHero enemyHero) =>
        SerializeAndSaveData(_records.Fill(enemyHero), ChunkGroupID.WorldEnemyHeroes, ChunkOf(enemyHero));

    /// <summary>Saves the enemy heroes, and deletes the records of those that are gone.</summary>
    public void SaveAllEnemyHeroes(IReadOnlyCollection<EnemyHero> enemyHeroes)
    {
        if (!IsOpen(nameof(SaveAllEnemyHeroes)))
            return;
        enemyHeroes.ForEach(SaveEnemyHero);
        DeleteAllBut(ChunkGroupID.WorldEnemyHeroes, enemyHeroes.Select(ChunkOf));
    }

    public IEnumerable<EnemyHeroProgressData> LoadAllEnemyHeroProgressData() =>
        LoadAll(ChunkGroupID.WorldEnemyHeroes, LoadProgressData<EnemyHeroProgressData>);

    public void DeleteEnemyHero(EnemyHero enemyHero)
    {
        Delete(ChunkGroupID.WorldEnemyHeroes, ChunkOf(enemyHero));
        // The squad has a record of its own in a squad group, which would otherwise outlive its
        // hero.
        if (enemyHero.HeroSquad is { } squad)
            DeleteSquad(squad);
    }

    /// <summary>
    /// Does the same from a saved record, when there may be no live hero. The stored root position
    /// has to match the one that ChunkOf used on saving, and the squad is looked for on the world
    /// map only.
    /// </summary>
    public void DeleteEnemyHero(EnemyHeroProgressData progressData)
    {
        Delete(ChunkGroupID.WorldEnemyHeroes, PositionToChunkId(progressData.rootX, progressData.rootY));
        DeleteSquadByID(progressData.squadDataID, MapLayers.World);
    }

    private static int GetSquadID(Squad squad) => squad.data.ID;

    private static int ChunkOf(EnemyHero enemyHero) =>
        PositionToChunkId(enemyHero.RootHex.data.posX, enemyHero.RootHex.data.posY);

    /// <summary>
    /// A new map layer with hexes needs a case here and in LoadHexData, which maps the group back
    /// to the layer.
    /// </summary>
    private static ChunkGroupID HexMapIndexToGroupID(int mapIndex) =>
        mapIndex switch
        {
            MapLayers.World => ChunkGroupID.WorldHexes,
            MapLayers.Town => ChunkGroupID.TownHexes,
            _ => throw new NotImplementedException($"{NAME}.{nameof(HexMapIndexToGroupID)}({mapIndex})"),
        };

    private static ChunkGroupID SquadMapIndexToGroupID(int mapIndex) =>
        mapIndex switch
        {
            MapLayers.World => ChunkGroupID.WorldSquads,
            MapLayers.Town => ChunkGroupID.TownSquads,
            _ => throw new NotImplementedException($"{NAME}.{nameof(SquadMapIndexToGroupID)}({mapIndex})"),
        };

    /// <summary>
    /// Serves both the bag and the crafted items; the group keeps equal item IDs of the two apart.
    /// A null item is ignored.
    /// </summary>
    private void SaveItemData(ItemData? itemData, ChunkGroupID groupID, string operation)
    {
        if (itemData != null)
            SerializeAndSaveData(_records.Fill(itemData), groupID, itemData.ID, operation);
    }

    private ItemData? LoadItemData(ChunkGroupID groupID, int chunkID) =>
        Build(
            groupID,
            chunkID,
            (ItemProgressData record) =>
            {
                // Earlier versions could spend more than the purse held. It is empty then, not damaged.
                if (ItemIds.IsCurrency(record.baseID))
                    record.amount = Math.Max(0, record.amount);
                // The check comes after the correction above: a currency record of -5 is judged as
                // 0, while a negative amount of any other item reaches the check unchanged.
                return SavedRecordCheck.IsSound(record)
                    ? new ItemData(record)
                    : throw new InvalidDataException($"Item {record.baseID} x{record.amount} is unknown");
            }
        );

    private SquadProgressData? LoadSquadProgressData(ChunkGroupID groupID, int chunkID) =>
        Build(groupID, chunkID, (SquadProgressData record) => record);

    private HexData? LoadHexData(ChunkGroupID groupID, int chunkID) =>
        Build(
            groupID,
            chunkID,
            (HexProgressData record) =>
            {
                var hex = new HexData(record);
                // Reverses HexMapIndexToGroupID: any group other than the town's counts as the
                // world.
                var mapIndex = groupID == ChunkGroupID.TownHexes ? MapLayers.Town : MapLayers.World;
                return SavedRecordCheck.FaultOf(hex, mapIndex) is { } fault
                    ? throw new InvalidDataException($"Hex {hex.name}: {fault}")
                    : hex;
            }
        );

    /// <summary>All that matters of a hex without building or goods. Most are such, and only their clock moves on.</summary>
    private readonly record struct BareHex(HexType Type, int Variant, int PlayerID, bool IsWait)
    {
        /// <summary>
        /// Null means that the hex must be written each time. The four values are compared as a
        /// whole, so any other saved property that can change on a bare hex and must not be lost
        /// has to be added here, or SaveHexData will skip the change.
        /// </summary>
        public static BareHex? Of(HexData hex) =>
            hex is { buildData: null, store.Count: 0 } ? new(hex.type, hex.variant, hex.playerID, hex.isWait) : null;
    }
}
