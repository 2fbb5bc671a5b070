namespace Hexhold.Rating;

/// <summary>Keeps the player's rating score in step with the backend.</summary>
public sealed class RatingFightsManager(UserDataService userData)
{
    /// <summary>Null until the backend has placed the player in a league.</summary>
    public ObservableValue<RatingLeague?> playerLeagueFromServer { get; } = new(null);

    public bool IsUnlocked() =>
        WorldStatic.LiberatedHexsCount >= DataManager.ratingFightSettings.numPlayerHexesToUnlock;

    public void OnPlayFabConnected(string? previousPlayFabId, ProgressLoadResult result)
    {
        if (
            result is { isAnotherClientIdOnServer: true, isCurrentProgressUsed: true }
            && !previousPlayFabId.IsNullOrEmpty()
        )
            PlayFabWrapper.TransferRatingFightsUserData(previousPlayFabId, _ => Reload());
        else
            Reload();
    }

    private void Reload() =>
        PlayFabWrapper.GetRatingFightsPlayerData(data =>
        {
            if (data is null)
                return;
            CoreManager.Instance.ServerManager.ProfileController.Model.RatingPoints.Value = data.isParticipatedEver
                ? data.score
                : userData.RatingFights.score;
        });
}
