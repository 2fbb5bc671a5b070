/*
 * Plays the first mission again and again as a list of deeds: the acts cover what is booked, and
 * the aftermaths leave the screens so that the next deed can start. Enter opens the mission, and
 * End settles a battle by a given result and score instead of fighting it out. Accepting the
 * feature is owed, so CatchUp does it after a death.
 */
using static Hexhold.Journeys.CampaignSteps;
using static Hexhold.Journeys.MissionSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>The first mission: heard out, won, won again and lost. All of it is booked while no world is loaded.</summary>
internal sealed class CampaignSitting : Sitting
{
    private const int FirstMission = 0;

    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        new("hear a mission's dialog", HearDialog, FightAndGiveUp),
        new("win a mission", () => End(isVictory: true, score: 300), PassEndScreens),
        new("accept its feature", AcceptFeature, ReturnToRealm) { IsOwed = true },
        new("win it with more crowns", () => End(isVictory: true, score: 560), ComeHome),
        new("lose it and watch the video", LoseAndWatch, PassFiguresAndComeHome),
        new("spend a charge in it", SpendCharge, GiveUp),
    ];

    public override void CatchUp()
    {
        OpenCampaign();
        // The feature may have been accepted before the death, so it is no failure if no popup
        // comes within 8 seconds.
        if (TryWaitUntil(() => IsShown("PopupUnlockableFeature"), 8))
            AcceptFeature();
        ReturnToRealm();
    }

    private static void Enter()
    {
        Prefs.SetInt(CutScene.MakeCutScenePrefVariable(CampaignCutScenes.Opening), 1);
        OpenCampaign();
        FightAt(FirstMission);
    }

    private static void HearDialog()
    {
        Enter();
        ReadDialog();
    }

    private static void FightAndGiveUp()
    {
        Click("PopupForces/Fight");
        // Time stands still until the fight is confirmed, and giving up has to wait until it runs.
        WaitUntil(() => Time.Scale > 0, "the battle to go on");
        GiveUp();
    }

    private static void End(bool isVictory, int score)
    {
        // Taken before the fight, because the wait below ends when another result replaces this
        // one. Read after Decide, it could already be the new result, and the wait would not end.
        var last = BattleResultService.lastBattleResult;
        Enter();
        Decide(isVictory, score);
        WaitUntil(() => BattleResultService.lastBattleResult != last, "the result");
    }

    private static void PassEndScreens()
    {
        SkipToTheFigures();
        LeaveForTheMap();
    }

    private static void AcceptFeature()
    {
        WaitFor<PopupUnlockableFeature>();
        Click("PopupUnlockableFeature/Ok");
    }

    private static void ComeHome()
    {
        PassEndScreens();
        ReturnToRealm();
    }

    private static void LoseAndWatch()
    {
        End(isVictory: false, score: 0);
        Click("FXWindow/Skip");
        Click("PopupBattleEndLoot/Skip");
        Click("PopupBattleEndLoot/Watch");
        // The act lasts until the bonus cards are open, so a kill during the video or the draw
        // still falls within it.
        WaitUntil(() => OpenCards().Count > 0, "the bonus");
    }

    private static void PassFiguresAndComeHome()
    {
        Click("PopupBattleEndLoot/Continue");
        LeaveForTheMap();
        ReturnToRealm();
    }

    private static void SpendCharge()
    {
        Enter();
        DataManager.SpendHumanAbilityInBattle(AbilityType.Arrows);
    }
}
