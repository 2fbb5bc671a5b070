/*
 * Calls the client's wrappers for server functions and lets the local backend answer them, so a
 * mismatch in a name, an argument or an answer's shape fails here. Answer turns a call with a
 * callback into a plain return value by stepping the game. The fight test scripts the backend's
 * reply instead, to reach refusals, and then checks the request that was sent.
 */
namespace Hexhold.Tests.Backend;

/// <summary>The client and the local backend agree on each function's name, arguments and answer.</summary>
public sealed class ServerFunctionTests : StartedGameTest
{
    private const long Hour = 3600;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each begins with a freshly started game.
    /// </summary>
    public ServerFunctionTests() => Start();

    [Fact]
    public void TimersAreStartedAndReadBack()
    {
        // A timer that was never started is reported in two ways: as NoTimer for the reward and as
        // null for the energy.
        Assert.Equal(PlayFabWrapper.NoTimer, Answer<long>(done => PlayFabWrapper.CheckReward(done, null)));
        Assert.Null(Answer<PlayFabWrapper.EnergyReward?>(done => PlayFabWrapper.CheckEnergy(done, null)));

        // The order matters where a check follows its start, as CheckReward reads the timer that
        // the line before it set.
        Assert.All<Action<Action<long>>>(
            [
                done => PlayFabWrapper.StartWaitReward(done, null),
                done => PlayFabWrapper.CheckReward(done, null),
                done => PlayFabWrapper.StartWaitEnergy(done, null),
                done => PlayFabWrapper.StartUnlimEnergy(done, null),
                done => PlayFabWrapper.CheckUnlimEnergyEnd(done, null),
                done => PlayFabWrapper.StartWaitItem2("key", 2, done, null),
                done => PlayFabWrapper.StartWaitFriendsEnergy("bob", done),
                done => PlayFabWrapper.StartWaitFriendsEnergyFirst("bob", done),
                done => PlayFabWrapper.StartWaitFriendsMissionKey("bob", done),
            ],
            call => Assert.InRange(Answer(call), Hour - 1, Hour)
        );
        // Twice the period, so the timers started above have all run out.
        Calendar.Skip(TimeSpan.FromHours(2));

        var item = new PlayFabWrapper.PlayFabItem(Expected: 0, Ready: 2, Remain: 0, Period: Hour);
        Assert.Equal(item, Answer<PlayFabWrapper.PlayFabItem>(done => PlayFabWrapper.CheckItem2("key", done, null)));
        // Reading the item did not use it up, as the list of all items shows the same values.
        Assert.Equal(
            new() { ["key"] = item },
            Answer<Dictionary<string, PlayFabWrapper.PlayFabItem>>(done => PlayFabWrapper.CheckAllItems(done, null))
        );
        Assert.Equal(
            new(1, 0, Hour),
            Answer<PlayFabWrapper.EnergyReward?>(done => PlayFabWrapper.CheckEnergy(done, null))
        );
    }

    [Fact]
    public void AWrittenStatisticIsRankedWithTheProfileButFriendsNeedASocialLogin()
    {
        PlayFabWrapper.UpdatePlayerStatistics("Score0", 40, "MissionScore00", 2, null);

        var row = Assert.Single(Board(isFriend: false)!);
        // The row carries the second statistic too, though the board is ranked by Score0 alone.
        Assert.Equal(
            (Profile.Model.Username.Value, 40, 2),
            (row.DisplayName, row.StatValue, row.Statistics["MissionScore00"])
        );
        Assert.EndsWith("&2000&3000", row.AvatarUrl);
        // Null means that no social login exists, unlike an empty list, which would mean no
        // entries.
        Assert.Null(Board(isFriend: true));

        static IReadOnlyList<LeaderboardEntry>? Board(bool isFriend) =>
            Answer<IReadOnlyList<LeaderboardEntry>?>(done =>
                PlayFabWrapper.GetLeaderboardAroundPlayer("Score0", 5, isFriend, true, done)
            );
    }

    /// <summary>
    /// The mere presence of an error field makes a refusal: errorWrongFightID is 0 in the second
    /// case and still counts, and the score of 31 is not taken. When both errors are present, the
    /// closed season wins.
    /// </summary>
    [Theory]
    [InlineData("""{"playerScore":31,"enemyScore":8}""", RatingFightResultData.ErrorCode.NoError, 31)]
    [InlineData("""{"errorWrongFightID":0,"playerScore":31}""", RatingFightResultData.ErrorCode.WrongFightID, 0)]
    [InlineData(
        """{"errorWrongFightID":1,"errorSeasonIsClosed":1}""",
        RatingFightResultData.ErrorCode.SeasonIsClosed,
        0
    )]
    public void AFightResultTakesTheScoresOrTheRefusal(string json, RatingFightResultData.ErrorCode code, int score)
    {
        Backend.AnswerFunction("acceptRatingFightResult", json);
        var fight = new RatingFightResultData
        {
            isVictory = true,
            registerData = new(seasonNumber: 2, playerScore: 0, enemyScore: 20) { fightID = "f" },
        };

        // The outcome is written into fight itself, so the callbacks can be left out.
        PlayFabWrapper.SendRatingFightResult(fight, null, null);
        Step();

        Assert.Equal((code, score), (fight.errorCode, fight.resultPlayerScore.unsafeValue));
        // The player's own score is not among the arguments; it comes back with the answer.
        Assert.Equal(
            """{"isVictory":true,"seasonNumber":2,"enemyScore":20,"fightID":"f"}""",
            ((ExecuteCloudScriptRequest)Backend.Requests[^1]).FunctionParameter
        );
    }

    /// <summary>
    /// Two frames are enough for the request and its reply. Single fails when the callback did not
    /// run or ran twice, so each use also checks that the wrapper answers exactly once.
    /// </summary>
    private static T Answer<T>(Action<Action<T>> call)
    {
        List<T> answers = [];
        call(answers.Add);
        Step(2);
        return Assert.Single(answers);
    }
}
