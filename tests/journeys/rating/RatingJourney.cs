/*
 * Follows a player's rating through six launches, from the locked button to the top of the ladder.
 * Each launch starts from what the one before left: a crash leaves a reward unclaimed, the next
 * launch claims it and crashes again, and a fight left open comes back as a loss. Score, wealth
 * and the like pass between launches through Remember and Recall. WinAndCrash, ClaimAndCrash and
 * FallAndRise together check that a promotion is paid exactly once.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.RatingSteps;

namespace Hexhold.Journeys;

/// <summary>From the locked button through a first fight to a promotion, a relegation and the ways of losing by leaving.</summary>
internal sealed class RatingJourney : Journey
{
    private const int SwordsmanItem = 701;

    public override string Name => "rating";

    protected override Action[] Launches =>
        [FirstFight, WinAndCrash, ClaimAndCrash, FallAndRise, ComeBackToALoss, CountAtTheTop];

    /// <summary>
    /// Holds in one tuple the goods that a promotion pays out, so a single comparison shows both a
    /// missing reward and one paid twice.
    /// </summary>
    private static (int Money, int Crystals, int Charges, int Swordsmen) Wealth =>
        (
            GameManager.User.money,
            GameManager.User.crystals,
            GameManager.User.GetSumAbilities(AbilityType.Mercenaries),
            InStore(SwordsmanItem)
        );

    private static void FirstFight()
    {
        StartOnMap();
        Assert.True(Find("HUD/Rating/Face").Require<AlphaGroup>().Grey);
        Click("HUD/Rating");
        Assert.Contains("12", WaitFor<UIHint>().GetInChildren<Label>()!.Text);
        PopupManager.CloseAll();

        UnlockRating();
        Assert.False(Find("HUD/Rating/Face").Require<AlphaGroup>().Grey);
        OpenRating();
        Assert.Equal("Wooden League 5", TextOf("Division/Header/League"));
        // The player starts as the last of 20 rows, at index 19.
        Assert.Equal((20, 19), (Rows.Count, Rows.FindIndex(row => row.isPlayer)));
        var timer = TextOf("Season/Timer");
        WaitSeconds(1.1f);
        Assert.NotEqual(timer, TextOf("Season/Timer"));
        ClickAt(((RectObject)FindAll("Rewards/Cell").ElementAt(2)).ScreenRect.Center);
        Assert.Contains("foot soldiers", TextOf("PopupInfoMaterial/Description"));
        Dismiss(WaitFor<PopupInfoMaterial>());
        // The second click of the pair must not switch the eye off again.
        DoubleClick(PlaceOf("Rewards/Eye"));
        Assert.True(IsShown("Eye/On"));

        Click("PopupRatingFights/Fight");
        WaitUntil(() => IsShown("PopupRatingMatchMaking/Enemy"), "an opponent", 5.1f);
        Assert.InRange(int.Parse(TextOf("Enemy/Score")), 0, 199);
        WaitFor<PopupRatingFightCountdown>();
        // Has to come before the countdown ends, because it also checks that men cannot be sent
        // yet.
        CheckTheDeal();
        WaitForCountdown();
        AskAboutTheTrebuchet();
        WatchTheComputer();

        // The fight goes on behind the question, and so can be won there.
        Click("ResponsiveUICanvas/Pause");
        Click("PopupOptionsRatingBattle/Exit");
        WaitFor<PopupAcceptable>();
        Decide(isVictory: true);
        Find("PopupRatingFightEnd/Continue");
        Assert.False(IsShown("PopupAcceptable") || IsShown("PopupOptionsRatingBattle"));
        Assert.True(IsShown("Player/Crown") && !IsShown("Enemy/Crown"));
        // The player began at 0, so the gain shown must equal the whole new score.
        Assert.Equal(("0", $"+{Score}"), (TextOf("Player/Score"), TextOf("Player/Delta")));
        Assert.InRange(Score, 25, 34);

        ContinueToRating();
        Assert.True(IsWorldReady && Rows[^1].isPlayer);
        WaitSeconds(3);
        // Every full 5 points pass one row: a score of 27 gives 27 / 5 = 5 and puts the player at
        // index 14.
        Assert.Equal(19 - Score / 5, Rows.FindIndex(row => row.isPlayer));
        Remember("score", Score);
    }

    private static void CheckTheDeal()
    {
        var (own, enemy) = (DealtTo(Player.Player1), DealtTo(Player.Player2));
        // Both sides must be dealt the same number of buildings, each with exactly one ruin to
        // build on.
        Assert.Equal(own.Count, enemy.Count);
        Assert.InRange(own.Count, 3, 5);
        Assert.All([own, enemy], side => Assert.Single(side, building => building.buildingType == BuildType.Ruin));
        Assert.All(own, building => Assert.True(building.warriorsAmount.Value > 0));
        Assert.DoesNotContain(Field.Buildings, building => building.buildingType == BuildType.Trebushet);

        // The order is given during the countdown and must put no squad on the field.
        Send(own[0], enemy[0]);
        Assert.Empty(Field.SquadsOnField);

        // Leaves out mills and castles, so the counts above concern only the other buildings.
        static List<BuildingPresenterProxy> DealtTo(Player side) =>
            BuildingsOf(side).FindAll(building => building.buildingType is not (BuildType.Mill or BuildType.Castle));
    }

    private static void AskAboutTheTrebuchet()
    {
        ClickAt(ScreenOf(BuildingsOf(Player.Player1).Find(building => building.buildingType == BuildType.Ruin)!));
        WaitSeconds(0.5f);
        Click("UIMenuConstruction/Trebushet/Panel");
        Assert.Equal(Texts.Get("Battle.Hint.LockedInRating"), WaitFor<UIHint>().GetInChildren<Label>()!.Text);
        PopupManager.CloseAll();

        // On some deals it lies over the building that is to send its men next.
        BattleEvents.UIMenuClose.Send();
    }

    private static void WatchTheComputer()
    {
        // The same building is kept and its type read again at the end, so the wait ends when the
        // computer has built on this very ruin.
        var ruin = BuildingsOf(Player.Player2).Find(building => building.buildingType == BuildType.Ruin)!;
        var home = BuildingsOf(Player.Player1).MaxBy(building => building.warriorsAmount.Value)!;
        // Any second building will do as a target; CheckTheDeal has made sure that there are at
        // least three.
        Send(home, BuildingsOf(Player.Player1).First(building => building != home));
        Assert.NotEmpty(SquadsOf(Player.Player1));
        BuildingsOf(Player.Player1).ForEach(building => Reinforce(building, 15));

        WaitUntil(() => SquadsOf(Player.Player2).Count > 0, "the computer to march", 60);

        // On some deals it spends its food on boosts for a minute or more.
        ModelOf(Player.Player2).food.Value += 100;
        WaitUntil(() => ruin.buildingType != BuildType.Ruin, "the computer to build", 90);
    }

    private static void WinAndCrash()
    {
        StartOnMap();
        Assert.Equal(Recall<int>("score"), Score);
        ClimbTo(75);
        OpenRating();
        // A win brought at least 25 points in the first fight, so one from 75 may be enough; the
        // loop also covers a smaller gain.
        while (Score < 100)
            Fight(isVictory: true);
        // The reward is on screen but not collected when the game dies, so the next launch must
        // offer it again.
        Find("PopupRatingReward/UpReward");
        Crash();
    }

    private static void ClaimAndCrash()
    {
        StartOnMap();
        var before = Wealth;
        OpenRating();
        Click("PopupRatingReward/UpReward/Collect");
        // A second click on the same spot, which must not pay the reward twice.
        ClickAt(Input.MousePosition);
        Assert.Equal((before.Money + 400, before.Crystals + 3, before.Charges + 2, before.Swordsmen + 30), Wealth);
        Remember("wealth", Wealth);
        // Dies straight after the claim; FallAndRise then compares its wealth with the sum
        // remembered here.
        Crash();
    }

    private static void FallAndRise()
    {
        StartOnMap();
        OpenRating();
        LoseByExit();
        // Falls below the boundary at 100 that was crossed earlier, then climbs over it again, so
        // both kinds of popup are seen.
        while (Score >= 100)
            Fight(isVictory: false);
        Collect("Down");
        while (Score < 100)
            Fight(isVictory: true);
        Collect("Up");
        // The second promotion over the same boundary must pay nothing, so wealth is still what it
        // was after the first claim.
        Assert.Equal(Recall<(int, int, int, int)>("wealth"), Wealth);

        // The launch ends with this fight undecided. The score is noted once it has begun, and
        // ComeBackToALoss expects 5 to 25 points less.
        StartFight();
        Remember("score", Score);
    }

    private static void LoseByExit()
    {
        StartFight();
        var (score, ratio) = (Score, Ladder.playerProgress.winLoseRatio);
        Click("ResponsiveUICanvas/Pause");
        var paused = Elapsed;
        WaitSeconds(1);
        // The clock must run on behind the options, so opening them is no way to pause a rating
        // fight, and no restart is offered.
        Assert.True(Elapsed > paused + 0.9 && !IsShown("PopupOptionsRatingBattle/Restart"));

        Click("PopupOptionsRatingBattle/Exit");
        Click("PopupAcceptable/Accept");
        Find("PopupRatingFightEnd/Continue");
        var ended = Elapsed;
        // A victory that comes after the player gave up must change nothing: the clock stands
        // still, and the ratio has dropped by exactly one.
        Decide(isVictory: true);
        WaitSeconds(3);
        Assert.Equal((ended, ratio - 1), (Elapsed, Ladder.playerProgress.winLoseRatio));
        Assert.InRange(score - Score, 5, 25);
        Assert.True(IsShown("Enemy/Crown"));
        ContinueToRating();
    }

    private static void ComeBackToALoss()
    {
        StartOnMap();
        Assert.InRange(Recall<int>("score") - Score, 5, 25);
    }

    private static void CountAtTheTop()
    {
        // Reads the number in front of the first space, so the text has to begin with the score.
        static int Shown() => int.Parse(TextOf("Division/TopHeader/Score").Split(' ')[0]);
        StartOnMap();
        ClimbTo(5000);
        var before = Score;
        OpenRating();
        Fight(isVictory: true);

        Assert.Equal(before, Shown());
        WaitSeconds(1.2f);
        // Halfway through, the figure must lie strictly between the old score and the new, which
        // needs a win worth at least 2 points. It has to start on the old score and reach the new
        // one after a further 1.2 seconds.
        Assert.InRange(Shown(), before + 1, Score - 1);
        WaitSeconds(1.2f);
        Assert.Equal(Score, Shown());
    }
}
