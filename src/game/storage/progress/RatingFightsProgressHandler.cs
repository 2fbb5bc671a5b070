/*
 * Keeps the season, score, win and loss balance, best league and last rewarded season of rating
 * fights in one JSON record. Three of the setters return early when there is nothing new to
 * record, so that SetDirty does not bring on a needless save.
 */
namespace Hexhold.Storage;

/// <summary>The player's standing in rating fights.</summary>
public sealed class RatingFightsProgressHandler : JsonProgressHandler<RatingFightsProgress>
{
    public int score => Content.Score;
    public int seasonNumber => Content.SeasonNumber;
    public int winLoseRatio => Content.WinLoseRatio;

    public void SetScore(int score)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(score);
        if (score == this.score)
            return;
        Content.Score = score;
        SetDirty();
    }

    public bool IsSeasonRewardGiven(int season)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(season);
        // One number stands for every season up to it: with 3 stored, seasons 1 to 3 count as
        // rewarded and 4 does not.
        return Content.RewardIsGivenForSeason >= season;
    }

    public void SetSeasonRewardIsGiven(int season)
    {
        if (IsSeasonRewardGiven(season))
            return;
        Content.RewardIsGivenForSeason = season;
        SetDirty();
    }

    public void UpdateWinLoseRatio(bool victory)
    {
        Content.WinLoseRatio += victory ? 1 : -1;
        SetDirty();
    }

    /// <summary>Leagues and divisions count down: 1 is the best.</summary>
    public bool IsLeagueReached(int season, int league, int division)
    {
        int reached = Content.LeagueReached;
        if (reached < 1)
            return false;
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(season);
        // With league 2, division 3 reached, league 3 in any division and league 2, division 4
        // count as reached, while league 2, division 2 does not. Another season counts as not
        // reached, so SetLeagueReached then replaces the stored one.
        return season == seasonNumber
            && (league > reached || (league == reached && division >= Content.DivisionReached));
    }

    public void SetLeagueReached(int season, int league, int division)
    {
        if (IsLeagueReached(season, league, division))
            return;
        (Content.SeasonNumber, Content.LeagueReached, Content.DivisionReached) = (season, league, division);
        SetDirty();
    }

    protected override bool IsSameContent_internal(ProgressHandler other) =>
        Content == ((RatingFightsProgressHandler)other).Content;
}
