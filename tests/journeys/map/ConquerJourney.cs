/*
 * Wins one enemy hex and loses the next, checking land, rewards and camera after each return to
 * the map. Win and Lose are separate launches and run in that order: Lose needs the land that Win
 * conquered and compares the player's goods with the "holdings" that Win remembered at its end.
 * Attack overwrites that same record just before every battle, so what Recall returns depends on
 * when it is called.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A player walks to an enemy hex, wins it and is paid once, then loses the battle for the next.</summary>
public sealed class ConquerJourney : Journey
{
    /// <summary>
    /// The neighbour of EnemyForest is not on the map at first; winning EnemyForest reveals it as
    /// enemy land.
    /// </summary>
    private static readonly Vector2Int NextHex = EnemyForest + new Vector2Int(1, 0);

    public override string Name => "conquer";

    protected override Action[] Launches => [Win, Lose];

    private static void Win()
    {
        StartOnMap();
        Assert.Null(HexAt(NextHex));
        Attack(EnemyForest);
        var rewards = DataManager.battleTilemap.layerData.GetHexData(EnemyForest)!.rewards;
        // Attack stored these amounts before the battle, in the order of the rewards, so index i
        // matches in both.
        var before = Recall<int[]>("holdings");

        ArmyBot.Play(seconds: 400);
        Assert.True(WaitForFinish());
        // All rewards but the last in the list are paid. Summing by item covers one listed twice:
        // for 10 wood, 5 iron and a final 3 wood, both wood entries expect 10 more and iron
        // expects 5 more.
        int[] expected =
        [
            .. rewards.Select(
                (reward, i) =>
                    before[i] + rewards.SkipLast(1).Where(paid => paid.baseID == reward.baseID).Sum(paid => paid.amount)
            ),
        ];
        LeaveFinishScreen();
        WaitForMap();

        Assert.True(HexAt(EnemyForest).IsBelongToHuman());
        Assert.Equal(EnemyForest, MapHexBasis.GetPosition(CameraManager.currentPosition));
        Assert.All(Lib.GetPositionsByRadius(EnemyForest, 1), cell => Assert.NotNull(HexAt(cell)));
        Assert.Equal(Owners.Enemy, HexAt(NextHex).data.playerID);
        Assert.Equal(expected, Holdings(EnemyForest));
        Assert.True(User.CurrentHero!.hero.expValue > 0);
        Assert.Equal($"{WorldStatic.GetGlobalStoreContainer().storeAmount}", TextOf("HUDHexItems 7_6/Store"));
        Assert.Equal($"{GameManager.User.money}", TextOf("HUD/Money"));
        Picture("conquered");

        // The catch-up after a pause must not settle the battle again.
        var settlements = 0;
        HexEvents.HexSetPlayerAfterBattle.Subscribe(() => settlements++);
        Minimise(TimeSpan.FromMinutes(1));
        WaitForMap();
        Assert.Equal(0, settlements);
        // Replaces the amounts from before the battle with those after it, for the next launch to
        // compare with.
        Remember("holdings", expected);
    }

    private static void Lose()
    {
        StartOnMap();
        Assert.Equal(Recall<int[]>("holdings"), Holdings(EnemyForest));
        // Counted before the attack, because a lost battle must reveal no new land.
        var hexes = WorldStatic.GetHexes(MapLayers.World).Count;
        Attack(NextHex);

        Retreat();
        Assert.False(WaitForFinish());
        LeaveFinishScreen();
        WaitForMap();

        Assert.Equal(
            (Owners.Enemy, hexes),
            (HexAt(NextHex).data.playerID, WorldStatic.GetHexes(MapLayers.World).Count)
        );
        // The record is now the one Attack made for NextHex, so equality means that the defeat
        // paid nothing and cost none of these goods.
        Assert.Equal(Recall<int[]>("holdings"), Holdings(NextHex));
    }

    /// <summary>
    /// Records the holdings before marching, then checks that the hero stands on the hex and the
    /// popup's button offers the attack.
    /// </summary>
    private static void Attack(Vector2Int cell)
    {
        Remember("holdings", Holdings(cell));
        ConquestSteps.MarchTo(cell);
        Assert.Equal((cell, Texts.Get("Popup.55")), (User.CurrentHero!.position, TextOf("PopupHexEnemy/Action")));
        Picture($"attack-{cell.X}-{cell.Y}");
        Click("PopupHexEnemy/Action");
        WaitForBattle();
    }

    /// <summary>How much the player has of each thing that a hex's battle pays.</summary>
    private static int[] Holdings(Vector2Int cell) =>
        [
            .. DataManager
                .battleTilemap.layerData.GetHexData(cell)!
                .rewards.Select(reward => GameManager.User.GetBagItem(reward.baseID)?.amount ?? InStore(reward.baseID)),
        ];
}
