/*
 * Tests the world map as a whole, then each passable tile, then the battles for the land to be
 * conquered. ConquestsToReach supplies the cells that can be won, with 0 for the starting land.
 * Every cell above 0 goes to BattleBreaches once for each entry of RealmSizes, which generates the
 * battle and tests what comes out.
 */
namespace Hexhold.Workbench;

/// <summary>The world is closed by its rim, every passable hex can be reached, and each gives a sound battle.</summary>
internal sealed class WorldMapCheck : DesignCheck
{
    private const int LeastDifficultyWithExperience = 10;

    // Realms from the first battle to the last.
    private static readonly int[] RealmSizes = [7, 40, 500];

    protected override IEnumerable<string> Breaches()
    {
        var tiles = Data.worldTilemap.tilemap;
        var size = Data.worldTilemap.layerData.mapSize;
        var conquests = ConquestsToReach();
        var start = StartHexes(MapLayers.World);
        // Coordinates start at 0, so on a map 40 cells wide the rim columns are 0 and 39.
        bool IsRim(Vector2Int cell) => cell.X == 0 || cell.Y == 0 || cell.X == size.X - 1 || cell.Y == size.Y - 1;
        // Every hex type from BossGiant upwards counts as a lair, so a type added behind it in the
        // enum changes the count, which must be exactly six. An unreachable tile is reported as
        // such and gets no battle test. Battle breaches do not name the realm size, so Distinct
        // merges a fault that shows at several sizes into one line.
        return
        [
            .. Demand(
                "the world",
                (
                    start.Exists(hex => hex.position == MapLayers.Home && hex.buildData?.type == BuildType.Town),
                    "the Town must stand at home"
                ),
                (
                    Lib.GetPositionsByRadius(MapLayers.Home, 1)
                        .All(cell => start.Exists(hex => hex.position == cell && !hex.isImpassable)),
                    "home needs six passable neighbours"
                ),
                (
                    start.Exists(hex => hex.playerID == Owners.Enemy && !hex.isImpassable),
                    "no enemy hex can be seen at the start"
                ),
                (
                    tiles.Values.Where(tile => tile.hexType >= HexType.BossGiant).Distinct().Count() == 6,
                    "needs all six lairs"
                )
            ),
            .. tiles
                .Where(entry => !entry.Value.isImpassable)
                .SelectMany(entry =>
                    Demand(
                        entry.Key,
                        (!IsRim(entry.Key), "is a gap in the rim"),
                        (conquests.ContainsKey(entry.Key), "cannot be reached")
                    )
                ),
            .. conquests
                .Where(entry => entry.Value > 0)
                .SelectMany(entry => RealmSizes.SelectMany(realm => BattleBreaches(entry.Key, realm)))
                .Distinct(),
        ];
    }

    private static IEnumerable<string> BattleBreaches(Vector2Int cell, int realm)
    {
        var input = new BattleGeneratorInput { hexPosition = cell, numPlayerHexes = realm };
        // The rules below all read the generated battle, so a cell without one gets this single
        // breach.
        if (Data.battleTilemap.GenerateBattleData(input) is not { } battle)
            return [$"{cell}: has no valid battle"];
        var record = battle.hexData;
        var needsWaves = record.winCondition is WinCondition.SurviveForTime or WinCondition.HoldCastleForTime;
        // Only the two win conditions based on time require a wave, and it must belong to the
        // computer. The order of the rewards matters, since coins have to be the last of at least
        // two. A battle without an enemy hero passes the guardian rule.
        return Demand(
            cell,
            (!battle.tile.HasErrors(), "its field is faulty"),
            (record.buildingOwners.GetBuildCount(Player.Player1) > 0, "the player may start without a building"),
            (battle.buildings.Exists(building => building.owner == Player.Player2), "the computer has no building"),
            (
                battle.buildings.DistinctBy(building => building.coords).Count() == battle.buildings.Count,
                "two buildings share a place"
            ),
            (
                battle.ai_lvl >= 1 && battle.hex_difficulty >= LeastDifficultyWithExperience,
                "is too easy to give experience"
            ),
            (
                !needsWaves || record.squadWaveSpawnPoints.array.Exists(wave => wave.owner == Player.Player2),
                "asks the player to hold out, and sends no waves"
            ),
            (
                record.rewards.Length >= 2
                    && record.rewards.All(reward => reward.amount > 0 && reward.itemInfo.group != ItemGroup.Equipment),
                "needs two rewards or more, and no equipment among them"
            ),
            (
                record.rewards is [.., { baseID: ItemIds.Money }],
                "its last reward must be coins, as a defeat is offered it too"
            ),
            (
                record.enemyHero is null || record.enemyHero.GetHeroParamValue(ParamType.TimeRecovering) > 0,
                "its guardian never rests"
            )
        );
    }
}
