namespace Hexhold.Rating;

/// <summary>The leagues of rating fights.</summary>
public sealed class RatingFightSettings
{
    public int maxLeaguesCount;
    public List<RatingLeague> _ratingLeagues = [];

    /// <summary>The highest league that the points reach.</summary>
    public RatingLeague GetLeague(int ratingPoints) =>
        _ratingLeagues
            .Where(league => league.ratingPointsForLeague <= ratingPoints)
            .MaxBy(league => league.ratingPointsForLeague)
        ?? throw new GameDesignException($"{nameof(RatingFightSettings)}: no league for {ratingPoints} points");

    public HeroPreset? GetRandomEnemyHero(int ratingPoints) =>
        GetLeague(ratingPoints).heroPresets is { Count: > 0 } presets ? presets[Rng.Range(0, presets.Count)] : null;
}
