/*
 * Checks the battles generated for cells of the world map and the stored records of their
 * buildings. Most tests call Generate with a cell, the number of hexes the player holds and an
 * optional guardian, then compare site layouts, forces, levels or rewards between results. The
 * others build their own data to test how warriors are spread, how win conditions are validated
 * and how building lists are merged.
 */
using Hexhold.Tests.Data;

namespace Hexhold.Tests.WorldMap;

public sealed class BattleGeneratorTests : DesignTest
{
    private static readonly Vector2Int Near = new(9, 6);
    private static readonly Vector2Int Far = new(25, 26);

    [Fact]
    public void ThePreviewAndTheAttackAgreeWhileRewardsAreRolledAnew()
    {
        // Joins what matters about each site into one string, so two battles are alike exactly
        // when their strings are.
        static string Layout(BattleGeneratorData battle) =>
            string.Join(
                ' ',
                battle.buildings.Select(site =>
                    (site.coords, site.owner, site.buildType, site.numPikeman, site.numArcher, site.numCavalry)
                )
            );

        var battles = Enumerable
            .Range(0, 100)
            .Select(_ => Generate(Far, 60))
            .Select(battle => (layout: Layout(battle), money: battle.hexData.rewards[0].amount))
            .ToList();
        var promised = Generate(Far, 60).GetLeastRewards()[0].amount;

        // All hundred battles for the same cell and realm must share one layout, or the preview
        // would show a different fight from the attack.
        Assert.Single(battles.DistinctBy(battle => battle.layout));
        // GetLeastRewards gives the lower bound of the roll. Over a hundred rolls the money should
        // come close to both that amount and its double.
        Assert.InRange(battles.Min(battle => battle.money), promised, promised * 1.05f);
        Assert.InRange(battles.Max(battle => battle.money), promised * 1.9f, promised * 2);
    }

    [Fact]
    public void OnlyTheTutorialsConquestFacesASingleBase()
    {
        var firstRing = DataManager
            .battleTilemap.tilemap.Keys.Where(cell => HexTools.Distance(MapLayers.Home, cell) == 2)
            .ToDictionary(
                cell => cell,
                cell => Generate(cell, 7).buildings.Count(site => site.owner == Player.Player2)
            );

        // Taking the tutorial's cell out of the ring allows the rest to be held to two or three
        // bases. It also fails if that cell is not at distance 2 from home.
        Assert.True(firstRing.Remove(new Vector2Int(8, 7), out var bases));
        Assert.Equal(1, bases);
        Assert.All(firstRing.Values, count => Assert.InRange(count, 2, 3));
    }

    [Fact]
    public void ForcesGrowWithDistanceAndLevelsWithTheRealm()
    {
        // Near and far share a realm of 7, so their difference comes from the cell; near and late
        // share the cell, so theirs comes from the realm.
        var (near, far, late) = (Generate(Near, 7), Generate(Far, 7), Generate(Near, 900));

        Assert.True(far.ai_unit > 5 * near.ai_unit && far.hex_difficulty > near.hex_difficulty);
        Assert.Equal((1, 15), (near.ai_lvl, late.ai_lvl));
        Assert.Equal(
            far.ai_unit,
            far.buildings.Where(site => site.owner == Player.Player2).Sum(site => site.numPikeman)
        );
    }

    [Fact]
    public void OnlyAUsableGuardianCounts()
    {
        // The expected message is announced before the broken preset is used at the end of the
        // test.
        ExpectError("Enemy hero 'broken' has errors");
        var alone = Generate(Near, 100);

        var guarded = Generate(Near, 100, new HeroPreset { heroBase = DataManager.GetHeroBase(Warrior), level = 1 });

        // A valid guardian counts as one hero and halves the ability strength in exchange.
        Assert.Equal((1, alone.ai_ability / 2), (guarded.ai_hero_have, guarded.ai_ability));
        // The broken preset is ignored, so the difficulty equals that of the unguarded battle.
        Assert.Equal(alone.hex_difficulty, Generate(Near, 100, new HeroPreset { name = "broken" }).hex_difficulty);
    }

    [Fact]
    public void WarriorsAreSpreadOverKindsAndBuildings()
    {
        var battle = new BattleGeneratorData
        {
            constructibleBuildTypesForAI = [BuildType.Stable, BuildType.Barracks, BuildType.Archery],
            buildings =
            [
                new(BuildType.Tower, default, Player.Player2),
                new(BuildType.Tower, default, Player.Neutral),
                new(BuildType.Tower, default, Player.Player2),
            ],
        };

        battle.AddWarriorsToBuilds(Player.Player2, 7);

        // All 7 warriors are placed, 2 in the first tower and 5 in the last, as 3 pikemen, 3
        // archers and 1 cavalryman. The neutral tower between them gets none.
        Assert.Equal(
            [(1, 1, 0), (0, 0, 0), (2, 2, 1)],
            battle.buildings.Select(site => (site.numPikeman, site.numArcher, site.numCavalry))
        );
    }

    [Theory]
    [InlineData(WinCondition.HoldCastleForTime, Player.Player1, false, false)]
    [InlineData(WinCondition.HoldCastleForTime, Player.Player2, false, true)]
    [InlineData(WinCondition.SeizeCastleOrKillAll, Player.Player2, false, false)]
    [InlineData(WinCondition.SeizeCastleForTime, Player.Player1, false, true)]
    [InlineData(WinCondition.SeizeCastleForTime, Player.Player2, true, true)]
    [InlineData(WinCondition.KillAll, Player.Player2, true, false)]
    public void ACastleMissionNeedsTheRightCastle(WinCondition condition, Player owner, bool isObsolete, bool isBad)
    {
        var record = new BattleHexData { winCondition = condition };
        record.buildingOwners.array.Add(
            new BattleBuildInfo
            {
                buildType = BuildType.Castle,
                owner = owner,
                isObsolete = isObsolete,
            }
        );

        // Holding needs a castle of Player1, seizing one of Player2. An obsolete castle counts as
        // missing, so seizing it is bad, while KillAll does not depend on a castle at all.
        Assert.Equal(isBad, record.IsBadWinCondition());
    }

    private static BattleGeneratorData Generate(Vector2Int cell, int realm, HeroPreset? guardian = null) =>
        DataManager.battleTilemap.GenerateBattleData(
            new BattleGeneratorInput
            {
                hexPosition = cell,
                numPlayerHexes = realm,
                enemyHero = guardian,
            }
        )!;

    [Fact]
    public void MergingAFieldKeepsKnownOwnersAndRetiresWhatIsGone()
    {
        static BattleBuildInfoContainer Towers(Player owner, params int[] places) =>
            new(canBeEmpty: true)
            {
                array =
                [
                    .. places.Select(x => new BattleBuildInfo
                    {
                        buildType = BuildType.Tower,
                        coords = new(x, 0),
                        owner = owner,
                    }),
                ],
            };
        var owners = Towers(Player.Player1, 1, 2);

        owners.Merge(Towers(Player.Neutral, 2, 3));
        // The second, identical merge must change nothing, so merging can safely be repeated.
        owners.Merge(Towers(Player.Neutral, 2, 3));

        // Place 1 is missing from the new list and becomes obsolete but is not removed. Place 2
        // keeps Player1 although the new list says Neutral. Place 3 is new and starts with no
        // owner, not with the one supplied.
        Assert.Equal(
            [(1, Player.Player1, true), (2, Player.Player1, false), (3, Player.None, false)],
            owners.array.Select(entry => (entry.coords.X, entry.owner, entry.isObsolete))
        );
        // The obsolete tower is left out of the count, so Player1 has 1 and not 2.
        Assert.Equal((1, true), (owners.GetBuildCount(Player.Player1), owners.HasErrors()));
    }
}
