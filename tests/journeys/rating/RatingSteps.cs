using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does in rating fights, and shortcuts up the ladder.</summary>
public static class RatingSteps
{
    public static RatingFightsManager Ladder => CoreManager.Instance.RatingFightsManager;
    public static int Score => Ladder.playerScoreFromServer.Value;
    public static Button FightButton => Find("PopupRatingFights/Fight").Require<Button>();

    /// <summary>The rows of the table as they stand on the screen.</summary>
    public static List<RatingFightsTableRecordView> Rows =>
        [.. FindAll("Table/Content/Record").Select(row => row.Require<RatingFightsTableRecordView>())];

    /// <summary>A shortcut: the player holds just enough land for rating fights.</summary>
    public static void UnlockRating()
    {
        var nearest = WorldStatic
            .GetHexes(MapLayers.World)
            .Where(hex => !hex.data.isImpassable && hex.data.playerID != Owners.Human)
            .OrderBy(hex => HexTools.Distance(MapLayers.Home, hex.position));
        foreach (var hex in nearest.TakeWhile(_ => !Ladder.IsUnlocked()))
            hex.data.playerID = Owners.Human;
        SceneLoader.LoadWorldScene();
        MapSteps.WaitForMap();
    }

    /// <summary>A shortcut: wins, of 25 points each against equals, with their rewards counted as taken.</summary>
    public static void ClimbTo(int score, int opponentsLead = 0)
    {
        WaitUntil(() => Ladder.hasPlayerValuesFromServer && Ladder.serverSettings.isValid, "the table");
        while (Score < score)
        {
            var fight = new RatingFightRegisterData(Ladder.serverSettings.seasonNumber, Score, Score + opponentsLead);
            var isScored = false;
            PlayFabWrapper.RegisterRatingFight(
                fight,
                () =>
                    Ladder.fightResultSender.SendRatingFightResult(true, fight, result => isScored = result.isSuccess),
                null
            );
            WaitUntil(() => isScored, "the result");
            Ladder.playerProgress.UpdateWinLoseRatio(true);
        }
        var league = DataManager.GetCurrentLeague()!;
        Ladder.playerProgress.SetScore(Score);
        Ladder.playerProgress.SetLeagueReached(
            Ladder.serverSettings.seasonNumber,
            league.leagueNumber,
            league.divisionNumber
        );
    }

    public static PopupRatingFights OpenRating()
    {
        Click("HUD/Rating");
        return WaitFor<PopupRatingFights>();
    }

    /// <summary>From the rating screen to the moment at which the field takes orders.</summary>
    public static void StartFight()
    {
        WaitUntil(() => FightButton.IsUsable, "the Fight button");
        Click("PopupRatingFights/Fight");
        WaitFor<PopupRatingFightCountdown>();
        WaitForCountdown();
    }

    public static void WaitForCountdown() =>
        WaitUntil(() => Scenes.Find<PopupRatingFightCountdown>() is null, "the countdown");

    /// <summary>A shortcut: the battle's condition declares the outcome.</summary>
    public static void Decide(bool isVictory) =>
        Battle.battleStatusController.OnBattleEvent(new BattleConditionEvent(Player.Player1, isVictory, true));

    /// <summary>Leaves the end screen for the rating screen, over which a reward may then open.</summary>
    public static void ContinueToRating()
    {
        Click("PopupRatingFightEnd/Continue");
        WaitFor<PopupRatingFights>();
    }

    public static void Fight(bool isVictory)
    {
        StartFight();
        Decide(isVictory);
        ContinueToRating();
    }

    /// <summary>From the map through a fight that is really played and back, with whatever rewards turn up.</summary>
    public static void PlayAFight(Action play)
    {
        static void CollectRewards()
        {
            while (TryWaitUntil(() => IsShown("PopupRatingReward/Collect"), 3))
                Collect(Find("PopupRatingReward/Collect").Parent!.Name);
        }

        OpenRating();
        CollectRewards();
        StartFight();
        play();
        ContinueToRating();
        CollectRewards();
        MapSteps.Dismiss(WaitFor<PopupRatingFights>());
        MapSteps.WaitForMap();
    }

    /// <summary>Presses the one button of the reward popup, which must show this layout.</summary>
    public static void Collect(string layout)
    {
        Click($"PopupRatingReward/{layout}/Collect");
        WaitUntil(() => !IsShown("PopupRatingReward"), "the reward to close");
        WaitFrames(2);
    }
}
