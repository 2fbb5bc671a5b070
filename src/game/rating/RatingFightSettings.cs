/*
 * Keeps the leagues and finds one by points or by its league and division numbers; both lookups
 * throw when nothing matches.
 */
namespace Hexhold.Rating;

/// <summary>The leagues of rating fights.</summary>
public sealed class RatingFightSettings
{
    public int numPlayerHexesToUnlock = int.MaxValue;
    public int maxLeaguesCount;
    public List<RatingLeague> _ratingLeagues = [];

    /// <summary>The highest league that the points reach.</summary>
    public RatingLeague GetLeague(int ratingPoints) =>
        _ratingLeagues
            .Where(league => league.ratingPointsForLeague <= ratingPoints)
            .MaxBy(league => league.ratingPointsForLeague)
        ?? throw new GameDesignException($"{nameof(RatingFightSettings)}: no league for {ratingPoints} points");

    public RatingLeague GetLeague(int league, int division) =>
        _ratingLeagues.Find(entry => entry.leagueNumber == league && entry.divisionNumber == division)
        ?? throw new GameDesignException($"{nameof(RatingFightSettings)}: League not found: {league}.{division}");

    /// <summary>
    /// The copy lets a caller change the list without touching the league's own.
    /// </summary>
    public List<Item> GetSeasonRewards(RatingLeague league) => [.. league.seasonRewards];

    /// <summary>
    /// Null means that the league has no presets; points that reach no league still throw in
    /// GetLeague.
    /// </summary>
    public HeroPreset? GetRandomEnemyHero(int ratingPoints) =>
        GetLeague(ratingPoints).heroPresets is { Count: > 0 } presets ? presets[Rng.Range(0, presets.Count)] : null;
}
