/*
 * Covers the end of the campaign in three launches: the finale with its ending, a purchase offer
 * followed by a boss, and a battle started without a mission. Earlier victories are staged instead
 * of played, and Overwhelm wins the fights that are really fought, while Decide settles the others
 * at once. After a battle the result screens are clicked through back to the campaign map, where
 * the towers, drops or stored result are checked. WinTheFinale plays its mission twice, because
 * the ending may follow only the first victory.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.CampaignSteps;
using static Hexhold.Journeys.MissionSteps;

namespace Hexhold.Journeys;

/// <summary>The finale, its ending and what lies beyond: a campaign that is not for sale, and a boss.</summary>
public sealed class CampaignEndJourney : Journey
{
    private const int Finale = CampaignTable.FinaleIndex;
    private const int Knight = 40;

    public override string Name => "campaign-end";

    protected override Action[] Launches => [WinTheFinale, BeatABoss, LeaveABattleWithoutAMission];

    private static void WinTheFinale()
    {
        MapSteps.StartOnMap();
        // Marks missions 0 to 8 as won, so that the finale can be fought at once.
        StageVictories(0, 1, 2, 3, 4, 5, 6, 7, 8);
        OpenCampaign();
        MapSteps.Dismiss(WaitFor<PopupFacebookReminder>());
        FightAt(Finale);
        Assert.Equal(4, ReadDialog().Count);
        Click("PopupForces/Fight");
        Assert.NotNull(ModelOf(Player.Player2).armyConfig.heroTTX);
        Overwhelm();

        SkipToTheFigures();
        Click("PopupBattleEndInfo/Continue");
        Click("PopupBattleEndRating/Map");
        WaitUntil(() => Scenes.ActiveName == CampaignCutScenes.Ending, "the ending");
        Click("Story/Pages");
        // The four lines read before the battle are numbers 0 to 3, so the ending goes on with 4,
        // 5 and 6.
        Assert.Equal(Enumerable.Range(4, 3).Select(i => Texts.Get($"MissionDialog.0.{Finale}.{i}")), ReadDialog());
        Assert.Equal(Texts.Get("CampaignEnding.Page2"), TextOf("Story/Caption"));
        WaitForCampaignMap();
        Assert.True(Tower(Finale).isVictory);

        Assert.Contains(("ScoreDrop", ProgressOf(Finale).Scores.Value), CollectDrops());
        FightAt(Finale);
        Decide(isVictory: true);
        SkipToTheFigures();
        // Hooked up before leaving for the map, so that a second showing of the ending fails the
        // test as soon as its scene loads.
        Scenes.Loaded += (scene, _) => Assert.NotEqual(CampaignCutScenes.Ending, scene);
        LeaveForTheMap();
    }

    private static void BeatABoss()
    {
        MapSteps.StartOnMap();
        GameManager.User.vip = true;
        OpenMenu();
        Click("Campaign1/Start");
        var offer = WaitFor<PopupBuyCampaign>();
        Assert.False(offer._buttonGolds.ActiveSelf);
        MapSteps.Dismiss(offer);

        // As if the game had been closed over the finale's loot.
        Prefs.DeleteKey(CutScene.MakeCutScenePrefVariable(CampaignCutScenes.Ending));
        Click("Campaign0/Start");
        // With its key deleted the ending counts as unseen and plays before the map, so it has to
        // be skipped to get there.
        Click("Story/Skip");
        WaitForCampaignMap();

        ClickTower(Knight);
        Assert.Equal(Texts.Get("Battle.Goal.Knight"), TextOf("PopupBattleInfo/Content/Goal"));
        Click("PopupBattleInfo/Fight");
        WaitForMission();
        Begin();
        WaitFor<BossPresenter>();
        Overwhelm();
        var design = Mission(Knight).Design;
        var cards = SkipToTheFigures(isVideoOffered: false);
        // No video is offered here, so there is no bonus card and the count must equal the
        // mission's two drop lists together.
        Assert.Equal(design.dropRequiredItems.Count + design.dropDisposableItems.Count, cards.Count);
        LeaveForTheMap();
        Assert.True(Tower(Knight).isVictory);
    }

    private static void LeaveABattleWithoutAMission()
    {
        MapSteps.StartOnMap();
        // Passes null where the mission would go and borrows the scene of mission 0, so the battle
        // has to end and return to the map without mission data.
        CampaignBattleRunner.Run(null, campaignIndex: 1, missionIndex: 0, 1, null, Mission(0).Design.sceneName);
        WaitForMission();
        Decide(isVictory: true);
        Click("PopupBattleEndRating/Map");
        WaitForCampaignMap();
        // Nothing may be left over for the map to celebrate.
        Assert.Null(BattleResultService.lastBattleResult);

        // No button leads to the purchase, but it must reach the disk like any other.
        var userData = CoreManager.Instance.UserData;
        userData.Model.Gold.Value = 10_000;
        userData.SaveDirty();
        PopupBuyCampaign.Open(1, null);
        WaitFor<PopupBuyCampaign>().BuyCampaign();
        // Checked right after buying: the model must know of the purchase, and the progress must
        // be marked dirty, or it would not be due for saving.
        Assert.True(userData.Model.Campaigns[1].IsPurchased && userData.CampaignProgress.isDirty);
    }

    /// <summary>Fights with garrisons that never run dry, so that the victory does not hang on the balance.</summary>
    private static void Overwhelm()
    {
        WaitUntil(() => Time.Scale > 0, "the battle to go on");
        for (var round = 0; !IsDecided && round < 40; round++)
        {
            BuildingsOf(Player.Player1).ForEach(building => Reinforce(building, 20));
            Fight(seconds: 10);
        }
        Find("FXWindow/Victory");
    }
}
