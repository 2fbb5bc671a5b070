namespace Hexhold.Rating;

/// <summary>Keeps the player's rating score in step with the backend.</summary>
public sealed class RatingFightsManager(UserDataService userData)
{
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
            userData.RatingFights.SetScore(data.score);
            CoreManager.Instance.ServerManager.ProfileController.Model.RatingPoints.Value = data.score;
        });
}
