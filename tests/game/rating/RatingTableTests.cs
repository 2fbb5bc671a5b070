/*
 * Checks the table rules of the leaderboard on records made by hand, without a game or a backend.
 * Placed builds a record and works out its league and division; LocalTable merges such records and
 * hands out the rows of a division. The remaining tests cover reading rows from JSON and the place
 * where a moving row starts.
 */
using static Hexhold.Rating.RatingFightsLeaderboard;

namespace Hexhold.Tests.Rating;

public sealed class RatingTableTests : EngineTest
{
    /// <summary>
    /// Ten leagues of five divisions take 100 points each, and both numbers count down towards the
    /// top. For 4899 that is 48 full divisions: league 10 - 48 / 5 = 1, division 5 - 48 % 5 = 2.
    /// Points above 4900 stay in the top division, hence 100000 - 4900 = 95100.
    /// </summary>
    [Theory]
    [InlineData(99, 10, 5, 99)]
    [InlineData(100, 10, 4, 0)]
    [InlineData(500, 9, 5, 0)]
    [InlineData(4899, 1, 2, 99)]
    [InlineData(100000, 1, 1, 95100)]
    public void AScoreHasItsDivision(int score, int league, int division, int within)
    {
        var record = Placed(score);
        Assert.Equal((league, division, within), (record.league, record.divisionInLeague, record.scoreInDivision));
    }

    [Fact]
    public void AStepKeepsItsFriendsOrElseItsBestAndTheTopKeepsItsLowestAndTwentyBest()
    {
        var table = new LocalTable();
        int[] strangers = [203, 204, 205, 213, 214, .. Enumerable.Range(4900, 30)];
        table.MergeRecords([.. strangers.Select(score => Placed(score))], TableRecord.MergePriority.TopScore);
        // Player 213 is already in as a stranger; the ID is the same, so he must end up as one
        // row, now as a friend.
        table.MergeRecords(
            [Placed(212, isFriend: true), Placed(213, isFriend: true)],
            TableRecord.MergePriority.Friend
        );
        table.SetPositionsInDivisions();

        // 203 gives way to the better 204, while 214 gives way to the friends 212 and 213 although
        // it scores higher.
        Assert.Equal(
            [(213, 1), (212, 2), (205, 3), (204, 4)],
            table.GetDivisionRecords(10, 3, false).Select(record => ((int)record.Score, record.positionInDivision))
        );
        // The last argument brings in friends from other divisions, below the twenty best and the
        // lowest row, 4900.
        Assert.Equal(
            [.. Enumerable.Range(4910, 20).Reverse(), 4900, 213, 212],
            table.GetDivisionRecords(1, 1, true).Select(record => (int)record.Score)
        );
    }

    [Fact]
    public void BadRowsAreSkippedOneByOne()
    {
        ExpectError("[RatingFightsLeaderboard]");
        // The rows fail in turn by a negative score, a missing column, text as score, a blank name
        // and not being a list. Only the last one is usable.
        var rows = ServerTable.CreateFromJSON(
            """[["a","A",-5,0,0],["b","B",1,0],["c","C","x",0,0],["d"," ",1,0,0],7,["e","E",9,1,2]]"""
        );

        Assert.Equal("e", Assert.Single(LocalTable.ParseServerTable(rows!)).PlayFabId);
        Assert.Null(ServerTable.CreateFromJSON("[["));
    }

    /// <summary>
    /// A promotion starts at the bottom, position 20, and a demotion at the top, position 0. Within
    /// one division the row starts from its old place, counted from the other end: 20 - 13 = 7,
    /// with its old 10 points.
    /// </summary>
    [Theory]
    [InlineData(495, 510, 20, 0)]
    [InlineData(510, 495, 0, 0)]
    [InlineData(510, 535, 7, 10)]
    public void ARowComesFromBelowAfterAPromotionAlsoIntoANewLeague(int before, int after, int position, int score)
    {
        var last = Placed(before);
        last.SetPositionInDivision(13, 20);
        Assert.Equal((position, score), PopupRatingFights.StartOfMove(last, Placed(after)));
    }

    private static TableRecord Placed(int score, bool isFriend = false)
    {
        var record = new TableRecord
        {
            PlayFabId = $"{score}",
            Score = score,
            IsFriend = isFriend,
        };
        // Must follow the score, from which league and division are worked out.
        record.SetLeagueAndDivision();
        return record;
    }
}
