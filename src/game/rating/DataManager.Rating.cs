/*
 * Passes league lookups on to ratingFightSettings, so that callers need not hold the settings, and
 * reads the player's current league from the value that RatingFightsManager publishes.
 */
namespace Hexhold.App;

public static partial class DataManager
{
    public static RatingLeague GetLeagueFromPoints(int leaguePoints) => ratingFightSettings.GetLeague(leaguePoints);

    public static RatingLeague GetLeague(int league, int division) => ratingFightSettings.GetLeague(league, division);

    public static List<Item>? GetSeasonRewards(RatingLeague league) => ratingFightSettings.GetSeasonRewards(league);

    public static int GetMaxLeaguesCount() => ratingFightSettings.GetMaxLeaguesCount();

    public static RatingLeague? GetCurrentLeague() =>
        CoreManager.Instance.RatingFightsManager.playerLeagueFromServer.Value;
}
