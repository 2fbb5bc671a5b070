/*
 * Checks what TownData sets off beyond itself: buying VIP status completes award events and
 * changes the player panel, and loading a saved town restores its forge jobs and VIP flag. The
 * first test replaces the award events with its own and listens to ShopEvents. The second feeds
 * saved data straight into TrySetData, where null stands for a town without a record.
 */
using Hexhold.Tests.WorldMap;

namespace Hexhold.Tests.Shopping;

public sealed class AwardEventTests : WorldTest
{
    [Fact]
    public void BecomingAVipChangesThePanelAndCompletesTheEventsThatHold()
    {
        var avatar = DataManager.CreateItem(ItemIds.FirstAvatar + 5)!;
        var settings = DataManager.awardEventSetting;
        settings.awardEvents =
        [
            new()
            {
                awardId = 1,
                type = AwardEventType.AddFriends,
                award = [avatar],
            },
            new()
            {
                awardId = 3,
                type = AwardEventType.BuyVip,
                award = [avatar, avatar],
            },
            new()
            {
                awardId = 4,
                type = AwardEventType.LeagueInRating,
                leagueNumber = 4,
            },
            new()
            {
                awardId = 5,
                type = AwardEventType.LeagueInRating,
                leagueNumber = 5,
            },
            new() { awardId = 6, type = AwardEventType.HeroLevel },
        ];
        // In league 5 the event for league 5 holds but the one for league 4 does not. With the
        // purchase, that completes events 3 and 5.
        CoreManager.Instance.RatingFightsManager.playerLeagueFromServer.Value = new RatingLeague { leagueNumber = 5 };
        var announced = new List<int>();
        ShopEvents.OnAwardEventComplete.Subscribe(node => announced.Add(node.awardId));

        new TownData().VipBought();
        Step();
        // Each completed ID is stored with a space behind it, the last one included.
        Assert.Equal("3 5 ", Prefs.GetString(AwardEventSettings.COMPLETED_AWARDS));
        Assert.Equal(
            ["PlayerVip"],
            Scenes.ActiveObjects().Where(node => node.Get<PlayerPanel>() != null).Select(node => node.Name)
        );
        // Event 3 awards the same avatar twice, yet only one notification may appear.
        Assert.Single(Scenes.FindAll<AvatarUnlockNotification>());
        // The search goes by award and not by completion, so event 1 is found although it is still
        // open, and event 3 only once.
        Assert.Equal([1, 3], settings.FindEventNodesFromAwardItem(avatar.itemInfo).Select(node => node.awardId));

        Reload();
        new TownData().VipBought();
        // The second purchase after the reload must not announce the completed events again.
        Assert.Equal([3, 5], announced);
    }

    [Fact]
    public void ASavedTownBringsItsJobsAndItsVipStatus()
    {
        var town = new TownData();
        town.TrySetData(null);
        town.TrySetData(
            new GameDataTown
            {
                vip = true,
                forges =
                [
                    new()
                    {
                        itemBaseID = 11,
                        isProgress = true,
                        timeLeft = 60,
                    },
                ],
            }
        );
        // 25 seconds come off the 60 left on the job.
        AppEvents.CorrectTimers.Send(25);
        var job = town.GetActualCraft()!;
        Assert.Equal((true, 35), (Me.vip, job.data.timeLeft));
        // A new item of the same kind is not the job's own item, so it must not complete the job.
        Assert.False(town.CheckCraftComplete(DataManager.CreateItem(11)!) || town.CraftIsComplete());
        // The order matters: the first call completes the job, and only then does the second
        // report it.
        Assert.True(town.CheckCraftComplete(job.item!) && town.CraftIsComplete());

        // Null has to clear the earlier state, not keep it.
        town.TrySetData(null);
        Assert.Equal((false, null), (Me.vip, town.GetActualCraft()));
    }
}
