/*
 * Turns a model's rating points, a score, or a league and division into a RatingLeague and passes
 * it to Show, which each widget draws in its own way. SetModel keeps following the points, while
 * SetData shows one league and stops following.
 */
namespace Hexhold.Backend;

/// <summary>Shows something of the league that a player's rating points belong to.</summary>
public abstract class UILeagueProperty : UIProfileModelProperty
{
    public override void SetModel(ProfileModel model)
    {
        base.SetModel(model);
        Follow(model.RatingPoints, points => Show(DataManager.GetLeagueFromPoints(points)));
    }

    public void SetData(int score) => SetData(DataManager.GetLeagueFromPoints(score));

    public void SetData(int league, int division) => SetData(DataManager.GetLeague(league, division));

    public void SetData(RatingLeague? league)
    {
        // Ends the subscription to the former model, which could otherwise replace this league
        // later.
        InitWithNullModel();
        Show(league);
    }

    public override void Clear() => SetData(null);

    private protected static T Assigned<T>(T? reference, string name)
        where T : class => reference ?? throw new InvalidOperationException($"{name} not assigned");

    /// <summary>No league hides the widget's parts.</summary>
    private protected abstract void Show(RatingLeague? league);
}
