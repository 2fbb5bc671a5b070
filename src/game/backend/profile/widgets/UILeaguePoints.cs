/*
 * Follows the rating points of a model, or shows a number given to SetPoints, and turns either
 * into text in Show.
 */
namespace Hexhold.Backend;

/// <summary>Rating points: all of them, or those above the threshold of their league.</summary>
public sealed class UILeaguePoints : UIProfileModelProperty
{
    internal Label _pointsText = null!;
    internal bool _showTotalPoints;

    public override void SetModel(ProfileModel model)
    {
        base.SetModel(model);
        Follow(model.RatingPoints, points => Show(points));
    }

    public void SetPoints(int points)
    {
        // Drops the model first, or its next change would overwrite the given points.
        InitWithNullModel();
        Show(points);
    }

    public override void Clear()
    {
        base.Clear();
        _pointsText.Enabled = false;
    }

    private void Show(int points)
    {
        // If a league starts at 400, then 450 points show as 50, or as 450 with _showTotalPoints.
        var threshold = _showTotalPoints ? 0 : DataManager.GetLeagueFromPoints(points).ratingPointsForLeague;
        (_pointsText.Text, _pointsText.Enabled) = ($"{points - threshold}", true);
    }
}
