/*
 * Publishes the player's season, score and league from the leaderboard's data, and answers
 * questions about seasons and neighbouring leagues. OnPlayFabConnected reloads the leaderboard and
 * the season settings; a successful download then runs UpdatePlayerValuesFromLeaderboard, which
 * sets the three published values. Until the leaderboard holds valid player data, that method
 * publishes no more than a starting league.
 */
namespace Hexhold.Rating;

/// <summary>Owns rating fights for the whole run, and publishes the player's standing as the backend last gave it.</summary>
public sealed class RatingFightsManager
{
    public const int SCORE_PER_DIVISION = 100;

    public RatingFightsManager(UserDataService userData)
    {
        // Set first, because UpdatePlayerValuesFromLeaderboard below may ask it whether a season's
        // reward was given.
        playerProgress = userData.RatingFights;
        fightResultSender = new RatingFightResultSender(this);
        UpdatePlayerValuesFromLeaderboard();
        leaderboard.downloaded.Subscribe(isSuccess =>
        {
            if (isSuccess)
                UpdatePlayerValuesFromLeaderboard();
        });
    }

    public RatingFightsServerSettingsController serverSettings { get; } = new();
    public RatingFightsLeaderboard leaderboard { get; } = new();
    public RatingFightsProgressHandler playerProgress { get; }
    public RatingFightResultSender fightResultSender { get; }

    /// <summary>The season of the player's last fight; 0 before the first.</summary>
    public ObservableValue<SafeInt32> playerSeasonFromServer { get; } = new();
    public ObservableValue<SafeInt32> playerScoreFromServer { get; } = new();
    public ObservableValue<RatingLeague?> playerLeagueFromServer { get; } = new(null);

    public bool hasPlayerValuesFromServer => leaderboard.playerInfo.isValid;

    public void OnPlayFabConnected(string? previousPlayFabId, ProgressLoadResult progressLoadResult)
    {
        // When the current progress is kept although the server knows another client ID, the
        // previous account's rating data is transferred first. The reload waits for the callback,
        // so it does not run ahead of the transfer.
        if (
            progressLoadResult is { isAnotherClientIdOnServer: true, isCurrentProgressUsed: true }
            && !previousPlayFabId.IsNullOrEmpty()
        )
            PlayFabWrapper.TransferRatingFightsUserData(previousPlayFabId, _ => Reload());
        else
            Reload();
    }

    public bool IsUnlocked() =>
        WorldStatic.LiberatedHexsCount >= DataManager.ratingFightSettings.numPlayerHexesToUnlock;

    public bool IsNewSeasonOpenForPlayer() =>
        serverSettings.isSeasonOpen
        && hasPlayerValuesFromServer
        && playerSeasonFromServer.Value != serverSettings.seasonNumber;

    /// <summary>
    /// A division at 300 points looks up the league for 400. Thresholds must lie no more than 100
    /// apart, or the lookup returns the same division again.
    /// </summary>
    public RatingLeague? GetNextLeague(RatingLeague? league) =>
        league is null or { isTop: true }
            ? null
            : DataManager.GetLeagueFromPoints(league.ratingPointsForLeague + SCORE_PER_DIVISION);

    public RatingLeague? GetPrevLeague(RatingLeague? league) =>
        league is null or { ratingPointsForLeague: 0 }
            ? null
            : DataManager.GetLeagueFromPoints(league.ratingPointsForLeague - SCORE_PER_DIVISION);

    /// <summary>What the player strives for; at the top that is the top itself.</summary>
    public RatingLeague? GetNextLeagueForPlayer() =>
        GetNextLeague(playerLeagueFromServer.Value) ?? playerLeagueFromServer.Value;

    /// <summary>
    /// Goes through the leaderboard's data, since values set directly would be overwritten by the
    /// next update.
    /// </summary>
    public void SetPlayerScoreLocally(SafeInt32 score, SafeInt32 seasonNumber)
    {
        leaderboard.SetPlayerScoreLocally(score, seasonNumber);
        UpdatePlayerValuesFromLeaderboard();
    }

    public void UpdatePlayerValuesFromLeaderboard()
    {
        if (!hasPlayerValuesFromServer)
        {
            // Keeps a league that is already published; only an empty value gets the league for 0
            // points.
            playerLeagueFromServer.Value ??= DataManager.GetLeagueFromPoints(0);
            return;
        }

        // A season's reward goes by the score that it ended with, so a decrease shows only once that is paid.
        var data = leaderboard.playerInfo.RatingFights;
        // With a score of 850 and a decreased score of 600, 850 shows until the season's reward is
        // given, and 600 from the next update on.
        var score =
            data.isScoreDecreased && playerProgress.IsSeasonRewardGiven(data.seasonNumber)
                ? data.decreasedScore
                : data.score;
        leaderboard.PlacePlayerAt(score);
        playerSeasonFromServer.Value = data.seasonNumber;
        playerScoreFromServer.Value = score;
        playerLeagueFromServer.Value = DataManager.GetLeagueFromPoints(score);

        // The server manager is made after this one.
        CoreManager.Instance.ServerManager?.ProfileController.Model.RatingPoints.Value = score;
    }

    private void Reload()
    {
        leaderboard.OnPlayFabConnected();
        serverSettings.OnPlayfabConnected();
    }
}
