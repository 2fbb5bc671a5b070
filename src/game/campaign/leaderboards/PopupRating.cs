/*
 * Shows a RatingPresenter in a framed window; Build makes both, and Init ties loading one
 * campaign's boards to the end of opening and resetting them to the end of closing.
 */
namespace Hexhold.Campaigns;

/// <summary>The leaderboards of a campaign's total score.</summary>
public sealed class PopupRating : PopupBase
{
    public static readonly Template<PopupRating> Template = new(Build);

    private RatingPresenter _ratingPresenter = null!;

    public void Init(int campaignIndex)
    {
        OnShowEnd.Subscribe(_ => _ratingPresenter.SetContent(campaignIndex));
        OnCloseEnd.Subscribe(_ => _ratingPresenter.Reset());
    }

    private static PopupRating Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupRating>("Leaderboard.Title", 1120, 760);
        popup._ratingPresenter = RatingPresenter.AddTo(body, 1016, 616);
        return popup;
    }
}
