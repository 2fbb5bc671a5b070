/*
 * Plays a battle from the world map to its rewards, in two launches. The first builds on a ruin,
 * sends one column by hand, lets the bot win and checks that the hex changes hands and the payment
 * arrives once, without the bonus. The second wins at once by removing the opponent and takes the
 * bonus through the video. Both compare the rewards recorded for the contested hex with the
 * payments noted from shop events, and must start noting before the rewards are collected.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>A new player builds, sends and wins the battle for a hex beside home, and is paid once; the bonus takes a video.</summary>
internal sealed class BattleWinJourney : Journey
{
    public override string Name => "battle-win";

    protected override Action[] Launches => [Win, WatchForTheBonus];

    private static void Win()
    {
        StartBattleNearHome();
        Picture("start");
        Assert.Contains(BuildingsOf(Player.Player1), building => building.warriorsAmount.Value >= 10);
        Assert.All(
            Field.Buildings,
            site => Assert.True(site.warriorsAmount.Value <= site.concreteModel.ttx.unitsCapacity)
        );
        BuildOnTheRuin();
        SendOneColumn();

        BattleBot.Play(seconds: 40);
        Picture("middle");
        BattleBot.Play(seconds: 260);
        Assert.True(IsDecided, "The battle should be over in five minutes.");
        // The battle is decided, but the finish screen must not be up yet; the next line waits for
        // it.
        Assert.Null(Scenes.Find<PopupBattleFinish>());
        Assert.True(WaitForFinish());
        Picture("victory");

        // The record tells what is due and the subscription notes what is paid, so both have to be
        // in place before the finish screen is left.
        var rewards = Rewards();
        var paid = NotePayments();
        LeaveFinishScreen();
        WaitSeconds(3);
        Assert.True(WorldStatic.GetHexByPosition(ContestedHex)!.IsBelongToHuman());

        // Asks for the saved rewards again after they were collected. A second payment would land
        // in the noted list and break the comparison below.
        HexBattleRunner.GetBattleSavedRewards();
        // The last reward is the bonus, which is paid for watching the video: of three recorded
        // rewards, the first two are due here.
        Assert.Equal(rewards.SkipLast(1), paid);
        Assert.Null(HexBattleRunner.GetBattleResult());
    }

    private static void WatchForTheBonus()
    {
        StartBattle(new BattlePlan());
        // Removing the opponent's controller decides the battle without fighting.
        Battle.playerControllersRepository.GetPlayerController(Player.Player2).Kill();
        Assert.True(WaitForFinish());
        var rewards = Rewards();
        var paid = NotePayments();
        Click("Victory/Continue");
        Click("Rewards/Watch");
        WaitFor<AdInterlude>();
        WaitSeconds(1);
        Picture("interlude");
        // Skipping the interlude must not use up the offer, so the same button is clicked a second
        // time.
        Click("AdInterlude/Skip");
        Click("Rewards/Watch");
        WaitUntil(() => !IsShown("Rewards/Watch"), "the bonus card to turn", 60);
        Picture("bonus");
        Click("Rewards/Collect");
        WaitUntil(() => paid.Count > 0, "the rewards");
        // With the video watched, the whole list is due, including the last entry.
        Assert.Equal(rewards, paid);
    }

    private static List<(int Item, int Amount)> Rewards()
    {
        Assert.True(DataManager.battleTilemap.TryGetHexData(ContestedHex, out _, out var record));
        return [.. record.rewards.Select(item => (item.baseID, item.amount))];
    }

    private static List<(int Item, int Amount)> NotePayments()
    {
        // The list is returned empty and fills later, as the subscription adds each payment in the
        // order it arrives.
        var paid = new List<(int, int)>();
        ShopEvents.RewardItem.Subscribe(item => paid.Add((item!.baseID, item.amount)));
        return paid;
    }

    private static void BuildOnTheRuin()
    {
        var ruin = BuildingsOf(Player.Player1).First(building => building.buildingType == BuildType.Ruin);
        var cost = Human.armyConfig.GetBuildingTTX(BuildType.Barracks).constructionCost;
        ClickAt(ScreenOf(ruin));
        var choice = PlaceOf("UIMenuConstruction/Barracks/Panel");
        Picture("construction-menu");

        var food = Human.food.Value;
        ClickAt(choice);
        // Income may add one food around the click: with 100 food and a cost of 30, both 70 and 71
        // pass.
        Assert.InRange(Human.food.Value, food - cost, food - cost + 1);
        // Payment comes at the click, but the ruin turns into barracks only when the construction
        // is over.
        Assert.Equal(BuildType.Ruin, ruin.buildingType);
        WaitUntil(() => ruin.buildingType == BuildType.Barracks, "the construction");
        WaitUntil(() => ruin.warriorsAmount.Value >= 3, "the new barracks' first warriors");
    }

    private static void SendOneColumn()
    {
        // The list fixes the order now, fullest first, because the garrisons change as soon as
        // warriors leave.
        var own = BuildingsOf(Player.Player1).OrderByDescending(building => building.warriorsAmount.Value).ToList();
        var stamina = Human.stamina.Value;
        Press(ScreenOf(own[0]));
        MoveTo(ScreenOf(own[1]));
        WaitFrames(10);
        Picture("arrow");
        Release();
        // One order costs one stamina, however many squads it sends.
        Assert.Equal(stamina - 1, Human.stamina.Value);

        WaitSeconds(0.45f);
        Assert.Equal(3, SquadsOf(Player.Player1).Count(squad => squad.destinationBuildingProxy == own[1]));
    }
}
