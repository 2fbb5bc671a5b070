/*
 * Plays the rating ladder in a started game against a scripted backend. The constructor starts the
 * game, after which Ladder and Score read the live manager. A fight goes through Register, which
 * makes it known to the backend, and then Send, which reports its result and waits for the answer.
 * Season rules are tested by moving Calendar, and lost answers by replacing Backend.Answer with
 * silence.
 */
using Hexhold.Journeys;
using Hexhold.Tests.Backend;
using ErrorCode = Hexhold.Rating.RatingFightResultData.ErrorCode;

namespace Hexhold.Tests.Rating;

public sealed class RatingLadderTests : StartedGameTest
{
    public RatingLadderTests() => Start();

    private static RatingFightsManager Ladder => CoreManager.Instance.RatingFightsManager;
    private static int Score => Ladder.playerScoreFromServer.Value;

    [Fact]
    public void EveryDivisionIsFullOfDifferentNamesAndHasItsDesign()
    {
        // A division spans 100 points, so 50 rounds visit them all; score + 99 is the last point
        // that still belongs to the division.
        for (var score = 0; score < 5000; score += 100)
        {
            var league = DataManager.GetLeagueFromPoints(score + 99);
            var rows = Ladder.leaderboard.GetDivisionRecords(league.leagueNumber, league.divisionNumber, false);
            // The top division has one row more than the others.
            Assert.Equal(league.isTop ? 21 : 20, rows.DistinctBy(row => row.DisplayName).Count());
            // The last row must lie in the division's own hundred, and the lowest division is the
            // only one without league rewards.
            Assert.Equal((score, score / 100), (league.ratingPointsForLeague, (int)rows[^1].Score / 100));
            Assert.Equal(score == 0 ? 0 : 4, league.leagueRewards.Count);
            Assert.Equal(4, DataManager.GetSeasonRewards(league)!.Count);
            Assert.DoesNotContain(league.heroPresets, hero => hero.HasErrors());
        }

        // A second leaderboard has to come up with the same rows, unexpired and with the player
        // once in the lowest division.
        var reopened = new RatingFightsLeaderboard();
        Assert.False(reopened.isExpired);
        Assert.Single(reopened.GetDivisionRecords(10, 5, false), row => row.IsPlayer);
        var top = Ladder.leaderboard.GetDivisionRecords(1, 1, false);
        Assert.Equal(20, top.Count(row => row.Priority == RatingFightsLeaderboard.TableRecord.MergePriority.TopScore));
        Assert.Equal(top.Select(FieldJson.Write), reopened.GetDivisionRecords(1, 1, false).Select(FieldJson.Write));

        // The test table replaces the whole top division, so only its two rows remain.
        Ladder.leaderboard.CreateWorkTableFromTestJson();
        Assert.Equal(
            [1300111, 90000],
            Ladder.leaderboard.GetDivisionRecords(1, 1, false).Select(row => (int)row.Score)
        );
    }

    /// <summary>
    /// A win brings more against a stronger enemy, and scores do not fall below zero: beaten at 0,
    /// the enemy stays at 0. A lost fight leaves the player at 0 and gives the enemy 20.
    /// </summary>
    [Theory]
    [InlineData(true, 100, 30, 80)]
    [InlineData(true, 0, 25, 0)]
    [InlineData(true, 100000, 35, 99975)]
    [InlineData(false, 100, 0, 120)]
    public void AFightIsScoredOnceHoweverOftenItIsSent(bool isVictory, int enemy, int playerAfter, int enemyAfter)
    {
        var fight = Register(enemy);
        // The second send claims a victory even where the first reported a defeat. It has to
        // return the first result again and leave the score alone.
        foreach (var result in new[] { Send(isVictory, fight), Send(true, fight) })
            Assert.Equal((playerAfter, enemyAfter), ((int)result.resultPlayerScore, (int)result.resultEnemyScore));
        Assert.Equal(playerAfter, Score);
    }

    [Fact]
    public void NothingButARegisteredFightInItsSeasonChangesTheScore()
    {
        Array.ForEach(["SendRatingFightResult failed", "InvalidOperationException"], ExpectError);
        var refusals = 0;
        // Writing the statistic directly and transferring a stranger's data must both be refused,
        // which makes up the 2 in the last assertion.
        PlayFabWrapper.UpdatePlayerStatisticsWithValidation("RatingFights", 4000, null, () => refusals++);
        PlayFabWrapper.TransferRatingFightsUserData("stranger", isDone => refusals += isDone ? 0 : 1);
        Assert.Equal(ErrorCode.NotRegisteredFight, Send(true, new(1, 0, 0)).errorCode);
        // Without a fight ID the answer is that nothing is registered; with an unknown ID, that
        // the ID is wrong.
        Assert.Equal(ErrorCode.WrongFightID, Send(true, new(1, 0, 0) { fightID = "1-9" }).errorCode);

        // Registered while the season runs but reported after its end, so it is the season and not
        // the fight that is refused.
        var late = Register(0);
        Calendar.Skip(TimeSpan.FromDays(7) + TimeSpan.FromMinutes(9));
        Step();
        Assert.Equal(ErrorCode.SeasonIsClosed, Send(true, late).errorCode);

        // Seven days and eleven minutes have now passed. After a new start the player's score and
        // season both read 0.
        Calendar.Skip(TimeSpan.FromMinutes(2));
        Start();
        Assert.Equal((2, 0, 0), (refusals, Score, (int)Ladder.playerSeasonFromServer.Value));
    }

    [Fact]
    public void ASecondSendIsRefusedAndSilenceTimesOut()
    {
        ExpectError("SendRatingFightResult failed");
        var fight = Register(0);
        List<ErrorCode> codes = [];
        Backend.Answer = _ => ScriptedBackend.Silence;
        // The first request stays open because no answer comes. The second is therefore refused at
        // once and heads the list, while the first fails only when the 61 seconds have run past
        // its time limit.
        Ladder.fightResultSender.SendRatingFightResult(true, fight, result => codes.Add(result.errorCode));
        Ladder.fightResultSender.SendRatingFightResult(true, fight, result => codes.Add(result.errorCode));
        Seconds(61);
        Assert.Equal([ErrorCode.DuplicateRequest, ErrorCode.ServerResponseTimeout], codes);
    }

    [Fact]
    public void AFinishedSeasonStaysFinishedWhileTheNextIsAskedFor()
    {
        // With no answer about the next season, the manager has to work out from the clock alone
        // that the old one is over.
        Backend.Answer = _ => ScriptedBackend.Silence;
        Calendar.Skip(TimeSpan.FromDays(8));
        Seconds(1);
        Assert.Equal(SeasonState.Finished, Ladder.serverSettings.seasonState);
    }

    [Fact]
    public void ADecreasedScoreMovesTheOwnRowOnceTheSeasonIsPaid()
    {
        Ladder.SetPlayerScoreLocally(250, 7);
        var data = Ladder.leaderboard.playerInfo.RatingFights;
        (data.decreasedSeasonNumber, data.decreasedScore) = (7, 120);
        Ladder.UpdatePlayerValuesFromLeaderboard();
        Assert.Equal(250, Score);

        Ladder.playerProgress.SetSeasonRewardIsGiven(7);
        Ladder.UpdatePlayerValuesFromLeaderboard();
        Assert.Equal(120, Score);
        // 120 points lie in the fourth division of league 10, so the row has to leave the third,
        // where 250 belongs.
        Assert.Contains(Ladder.leaderboard.GetDivisionRecords(10, 4, false), row => row.IsPlayer);
    }

    [Fact]
    public void AParkedRowIsNotThePlayersAndComesBackWhenNeeded()
    {
        var table = RatingFightsTableScroller.AddTo(new RectObject("Screen"), 900, 600);
        var records = Ladder.leaderboard.GetDivisionRecords(10, 5, false);
        table.ShowRecords(records, null, 1);
        // The player is last of 20 rows. With only 12 shown his view is left over, and must not be
        // found as his while it is out of use.
        table.ShowRecords(records[..12], null, 1);
        Assert.Null(table.GetPlayerView());

        table.ShowRecords(records, null, 1);
        // Showing all rows again puts his view back in its place, index 19, and index 20 lies past
        // the end.
        Assert.Equal(19, table.GetPlayerView()!.Object.SiblingIndex);
        Assert.Null(table.GetViewOfIndex(20));
    }

    private static RatingFightRegisterData Register(int enemyScore)
    {
        var fight = new RatingFightRegisterData(Ladder.serverSettings.seasonNumber, Score, enemyScore);
        PlayFabWrapper.RegisterRatingFight(fight, null, null);
        // The step gives the backend time to answer before the same fight object is passed to
        // Send.
        Step();
        return fight;
    }

    private static RatingFightResultData Send(bool isVictory, RatingFightRegisterData fight)
    {
        List<RatingFightResultData> results = [];
        Ladder.fightResultSender.SendRatingFightResult(isVictory, fight, results.Add);
        Seconds(0.2f);
        // Fails unless the callback ran exactly once within the 0.2 seconds.
        return Assert.Single(results);
    }
}
