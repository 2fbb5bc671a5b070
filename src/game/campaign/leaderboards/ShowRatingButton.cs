/*
 * Opens the rating popup for CampaignTable's campaign, but only when LeaderboardsManager.Require
 * gives a manager.
 */
namespace Hexhold.Campaigns;

/// <summary>Opens the first campaign's leaderboards.</summary>
public sealed class ShowRatingButton : Component
{
    public void OnClickRating()
    {
        if (LeaderboardsManager.Require() is not null)
            PopupManager.ShowPopup<PopupRating>().Init(CampaignTable.CampaignIndex);
    }
}
