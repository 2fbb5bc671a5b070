/*
 * Checks that time spent away is made up for once and only once, and that a realm at rest survives
 * restarts unchanged. Leave quits with a sawmill half built and a caravan on the road, and skips
 * ten minutes. ComeBack compares the result with what those minutes should have yielded, then lets
 * the realm come to a standstill and stores a description of it. Both Restart launches compare
 * against that same description, handed on through Remember and Recall.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A player quits with work under way, comes back ten minutes later, and restarts twice more.</summary>
public sealed class ReturnJourney : Journey
{
    private const int SecondsLeft = 300;
    /// <summary>
    /// Of the 600 seconds away, 300 finish the sawmill, which leaves 300 for it to produce.
    /// </summary>
    private const int SecondsAway = 600;

    public override string Name => "return";

    protected override Action[] Launches => [Leave, ComeBack, Restart, Restart];

    private static void Leave()
    {
        StartOnMap();
        PlaceProject(BuildType.Sawmill, Forest);
        DragGoods(MapLayers.Home, Forest);
        WaitUntil(() => HexAt(Forest).buildStatus == BuildStatus.Building, "work on the sawmill");

        // No first building takes this long.
        HexAt(Forest).buildMap!.timer = SecondsLeft + 30;
        PlaceProject(BuildType.MineStone, Hills);
        WaitUntil(() => HexAt(Forest).buildMap!.timer <= SecondsLeft, "five minutes to be left");
        // Sent last, so that this caravan is still on its way when the game quits.
        DragGoods(MapLayers.Home, Hills);
        Assert.True(Assert.Single(Caravans).isMoved);
        Remember("purse", new[] { GameManager.User.money, InStore(ItemIds.Wood) });
        Picture("leaving");

        QuitGame();
        SkipTime(TimeSpan.FromSeconds(SecondsAway));
    }

    private static void ComeBack()
    {
        StartGame();
        // The catch-up has to be seen running before the map is awaited, or its splash screen
        // could not be checked.
        WaitUntil(() => TimeMachine.IsActive, "the catch-up");
        WaitFrames(5);
        Assert.True(SceneLoader.IsActiveSplachScreen());
        Picture("catching-up");
        WaitForMap();

        var sawmill = HexAt(Forest).buildMap!;
        var recipe = sawmill.recipe!;
        // Only whole rounds count. A recipe of 45 seconds, say, would fit into the 300 seconds 6
        // times, and the remaining 30 would yield nothing.
        Assert.Equal((int)((SecondsAway - SecondsLeft) / recipe.time) * recipe.itemProduceAmount, sawmill.storeAmount);
        Assert.Equal($"{sawmill.storeAmount}", TextOf("HUDHexItems 6_7/Store"));
        Assert.Equal(BuildStatus.Produce, HexAt(Hills).buildStatus);
        Assert.Empty(Caravans);
        // The purse was noted after both loads had left, so the catch-up may not charge for them
        // again.
        Assert.Equal(Recall<int[]>("purse"), new[] { GameManager.User.money, InStore(ItemIds.Wood) });
        Picture("back");

        // Once both stores are full, nothing in the realm changes by itself.
        Minimise(TimeSpan.FromHours(2));
        WaitUntil(() => HexAt(Hills).buildStatus == BuildStatus.Overflow && !TimeMachine.IsActive, "a full quarry");
        Remember("realm", DescribeRealm());
    }

    private static void Restart()
    {
        StartOnMap();
        Assert.Equal(Recall<string>("realm"), DescribeRealm());
        Assert.Equal($"{GameManager.User.money}", TextOf("HUD/Money"));
    }

    /// <summary>
    /// Sums up the realm as sorted lines, so the order in which hexes, squads or goods are listed
    /// makes no difference. Running timers are left out, and a missing store reads as an empty one.
    /// </summary>
    private static string DescribeRealm()
    {
        static string Goods(IEnumerable<Item>? items) =>
            string.Join(' ', (items ?? []).Select(item => $"{item.baseID}x{item.amount}").Order());

        var user = GameManager.User;
        var hexes = WorldStatic.GetHexes(MapLayers.World).Concat(WorldStatic.GetHexes(MapLayers.Town));
        string[] facts =
        [
            $"{user.money} {user.crystals} {user.builders} {user.GetBagItem(ItemIds.BuildParts)?.amount}",
            .. hexes.Select(hex =>
                $"{hex.indexMap} {hex.position} {hex.data.playerID} {hex.buildType} {hex.buildMap?.level} {hex.buildStatus} [{Goods(hex.buildMap?.store)}] [{Goods(hex.storeContainer.store)}]"
            ),
            .. SquadManager.squads.Select(squad =>
                $"{squad.ID} {squad.HeroBaseID} {squad.position} {squad.data.isActive} {squad.units.Sum(unit => unit.amount)}"
            ),
        ];
        return string.Join('\n', facts.Order());
    }
}
