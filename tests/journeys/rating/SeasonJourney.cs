/*
 * Checks rating seasons in three launches that must run in the listed order, because the game's
 * state carries over: the first earns 25 points and lives into season 2, the second opens in that
 * season with the clock set back, the third breaks the backend. The launches drive the screens
 * with clicks, while RatingSteps supplies land, points and outcomes by shortcut. In the third, a
 * single ScriptedBackend passes from helper to helper, and setting its Answer to null lets
 * requests through again.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.RatingSteps;

namespace Hexhold.Journeys;

/// <summary>A season ends and the next pays for it; clocks, minimising and a lost backend each leave a way on.</summary>
internal sealed class SeasonJourney : Journey
{
    public override string Name => "season";

    protected override Action[] Launches => [OutliveASeason, SetTheClockBack, LoseTheBackend];

    private static void OutliveASeason()
    {
        StartOnMap();
        UnlockRating();
        ClimbTo(25);
        OpenRating();
        Click("PopupRatingFights/Fight");
        var search = WaitFor<PopupRatingMatchMaking>();
        Minimise(TimeSpan.FromDays(7));
        WaitUntil(() => !search.IsAlive(), "the search to be called off", 1);
        WaitUntil(() => IsShown("Season/State") && TextOf("Season/State") == "Season 2 starts in", "the season's end");
        // Both halves must be false: the button is barred and no reward has come yet.
        Assert.False(FightButton.Interactable || IsShown("PopupRatingReward"));

        Minimise(TimeSpan.FromMinutes(13));
        WaitUntil(() => Ladder.serverSettings.isSeasonNotStarted, "the next season to be announced");
        Assert.False(FightButton.Interactable || IsShown("PopupRatingReward"));

        // Read before the last two minutes pass, so that the 1200 coins show up as a difference.
        var money = GameManager.User.money;
        Minimise(TimeSpan.FromMinutes(2));
        Find("PopupRatingReward/Season");
        Assert.Equal(4, FindAll("PopupRatingReward/Cells/Cell").Count());
        Collect("Season");
        Assert.Equal((money + 1200, 25, true), (GameManager.User.money, Score, FightButton.IsUsable));

        QuitGame();
        // The clock moves once the game has quit, so the next launch meets it already changed: 7
        // days and 15 minutes forward, then 30 days back, is nearly 23 days before the first
        // launch.
        SkipTime(TimeSpan.FromDays(-30));
    }

    private static void SetTheClockBack()
    {
        StartOnMap();
        Assert.True(IsShown("HUD/Rating/NewSeason"));
        OpenRating();
        WaitSeconds(1);
        Assert.Equal("Season 2 ends in", TextOf("Season/State"));
        Assert.False(IsShown("PopupRatingReward"));

        StartFight();
        // Four seconds away must be forgiven; the five that follow must cost the fight.
        Minimise(TimeSpan.FromSeconds(4));
        Assert.False(IsShown("PopupAcceptable"));
        Minimise(TimeSpan.FromSeconds(5));
        Acknowledge("RatingFights.AppSuspendWithTechnicalDefeat");
        ContinueToRating();
        // From the 25 points of the first launch the defeat has to take at least 5, without going
        // below 0.
        Assert.InRange(Score, 0, 20);
        Assert.False(IsShown("PopupRatingReward"));
    }

    private static void LoseTheBackend()
    {
        Array.ForEach(["No connection", "Can't load RatingFights", "SendRatingFightResult failed"], ExpectError);
        var backend = new ScriptedBackend(Outside);
        // Refused before the game starts, so that the table fails on its first load.
        backend.Refuse<GetTitleDataRequest>();
        StartOnMap();
        var screen = OpenRating();
        Find("Table/Error");
        Assert.False(FightButton.Interactable);
        Dismiss(screen);

        backend.Answer = null;
        OpenRating();
        WaitUntil(() => FightButton.IsUsable, "the table");
        backend.Refuse<PingRequest>();
        Click("PopupRatingFights/Fight");
        Click("PopupNoInternet/Ok");

        backend.Refuse<ExecuteCloudScriptRequest>();
        Click("PopupRatingFights/Fight");
        WaitFor<PopupAcceptable>();
        backend.Answer = null;
        Acknowledge("RatingFights.NetworkErrorWithReconnect");
        ComeBackToRating();

        LoseTheResultOnce(backend);
        LoseTheNetworkInAFight(backend);
        EndWhileAnotherResultIsOnItsWay(backend);
    }

    private static void LoseTheResultOnce(ScriptedBackend backend)
    {
        var score = Score;
        StartFight();
        // Refused only after the fight has begun, since starting one needs the same kind of
        // request.
        backend.Refuse<ExecuteCloudScriptRequest>();
        Decide(isVictory: true);
        WaitFor<PopupAcceptable>();
        backend.Answer = null;
        Acknowledge("Popup.RatingFightEnd.NetworkError");
        ContinueToRating();
        Assert.InRange(Score - score, 15, 35);
    }

    private static void LoseTheNetworkInAFight(ScriptedBackend backend)
    {
        var score = Score;
        StartFight();
        backend.Refuse<PingRequest>();
        WaitFor<PopupAcceptable>();
        Acknowledge("RatingFights.NetworkErrorWithTechnicalDefeat");
        // Read while the end screen is still open; a text of "-10" after a score of 40 would
        // demand 30 below.
        var announced = int.Parse(TextOf("Player/Delta"));
        backend.Answer = null;
        Click("PopupRatingFightEnd/Continue");
        ComeBackToRating();
        Assert.Equal(score + announced, Score);
    }

    private static void EndWhileAnotherResultIsOnItsWay(ScriptedBackend backend)
    {
        ExpectError("Error ignored: DuplicateRequest");
        StartFight();
        // Cloud script requests get silence and the rest pass, so the result sent next stays
        // pending when Decide ends the real fight.
        backend.Answer = request => request is ExecuteCloudScriptRequest ? ScriptedBackend.Silence : null;
        Ladder.fightResultSender.SendRatingFightResult(true, new(2, 0, 0) { fightID = "earlier" }, _ => { });
        Decide(isVictory: true);
        Find("PopupRatingFightEnd/Continue");
        Assert.False(IsShown("Player/Delta"));
        ContinueToRating();
    }

    private static void ComeBackToRating()
    {
        WaitUntil(() => !BattleSteps.Battle.IsAlive(), "the battle to close");
        WaitForMap();
        OpenRating();
    }

    /// <summary>
    /// Compares the text before accepting, because several failures share this popup and only the
    /// text tells them apart.
    /// </summary>
    private static void Acknowledge(string textKey)
    {
        Assert.Equal(Texts.Get(textKey), TextOf("PopupAcceptable/Question"));
        Click("PopupAcceptable/Accept");
    }
}
