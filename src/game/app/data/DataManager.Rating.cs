/*
 * Adds the rating league look-ups, which combine design settings with the league kept by
 * RatingFightsManager.
 */
namespace Hexhold.App;

public static partial class DataManager
{
    public static int GetMaxLeaguesCount() => ratingFightSettings.maxLeaguesCount;

    public static RatingLeague? GetCurrentLeague() =>
        CoreManager.Instance.RatingFightsManager.playerLeagueFromServer.Value;
}
