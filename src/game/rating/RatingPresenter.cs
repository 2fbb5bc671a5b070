namespace Hexhold.Rating;

/// <summary>The panel of a campaign's leaderboards. There are none yet, so it only keeps which campaign is meant.</summary>
public sealed class RatingPresenter : Component
{
    public int CampaignIndex { get; private set; }

    public void SetContent(int campaignIndex) => CampaignIndex = campaignIndex;
}
