namespace Hexhold.Storage;

/// <summary>A damaged record can still be valid JSON. This tells one that the game could not play on with.</summary>
internal static class SavedRecordCheck
{
    /// <summary>Whether a record names the place that it was stored under. One that does not would displace another.</summary>
    public static bool IsInPlace(object record, ChunkGroupID groupID, int chunkID) =>
        record switch
        {
            HexProgressData hex => HexMapProgressStorage.PositionToChunkId(hex.posX, hex.posY) == chunkID,
            EnemyHeroProgressData hero => HexMapProgressStorage.PositionToChunkId(hero.rootX, hero.rootY) == chunkID,
            SquadProgressData squad => squad.ID == chunkID
                && squad.mapID == (groupID == ChunkGroupID.TownSquads ? MapLayers.Town : MapLayers.World),
            _ => true,
        };

    /// <summary>What is wrong with a hex, or null.</summary>
    public static string? FaultOf(HexData hex, int mapIndex)
    {
        var terrain = DataManager.DataSettings.hexs.Find(definition => definition.type == hex.type);
        if (
            !(hex.variant >= 0 && hex.variant < terrain?.templates.Count)
            || hex.buildData?.buildLevel == BuildLevel.Missing
        )
            return "it has an unknown terrain or building";
        if (hex.playerID is not (Owners.Human or Owners.Enemy))
            return "it has an unknown owner";
        if (
            hex.buildData is { } building
            && !(
                Enum.IsDefined(building.status)
                && (building.itemProduceBaseID == 0 || IsKnown(building.itemProduceBaseID))
            )
        )
            return "its building has an unknown state or product";

        // The Town and the buildings within it stand where a new game puts them, and nothing works without them.
        var start = DataManager
            .DataSettings.userDefault.hexMaps.Find(map => map.index == mapIndex)
            ?.hexs.Find(fresh => fresh.position == hex.position);
        var isFixedBuildingLost =
            start?.buildData is { } fixture
            && (mapIndex == MapLayers.Town || fixture.type == BuildType.Town)
            && (
                hex.playerID != Owners.Human
                || hex.buildData?.type != fixture.type
                || hex.buildData.status == BuildStatus.Destroy
            );
        return isFixedBuildingLost ? "it has lost a building that cannot be built again" : null;
    }

    /// <summary>Removes the items of a record that are of no known kind or amount, and tells whether there were any.</summary>
    public static bool DropUnsoundItems(object record)
    {
        List<ItemProgressData>[] lists = record switch
        {
            HexProgressData hex => [hex.store, hex.build.items],
            SquadProgressData squad => [squad.items, squad.heroData.equipment],
            _ => [],
        };
        return lists.Sum(items => items.RemoveAll(item => !IsSound(item))) > 0;
    }

    public static bool IsSound(ItemProgressData item) =>
        IsKnown(item.baseID)
        && item.amount >= 0
        && item.paramValue.Count == item.paramType.Count
        && item.paramIsPercent.Count == item.paramType.Count;

    private static bool IsKnown(int itemBaseID) => DataManager.DataSettings.GetBaseItem(itemBaseID) is not null;
}
