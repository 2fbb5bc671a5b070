/*
 * Holds the design data of rating fights and picks from it: a map, a league by points or by
 * number, an enemy hero and a season's rewards. A league that is not found and an empty reward
 * pool throw, while a league without heroes or rewards is logged and gives null. GetSeasonRewards
 * tops up a short reward list through GetSeasonRandomRewards.
 */
namespace Hexhold.Rating;

/// <summary>The design of rating fights: when they open, their maps, and the leagues with their rewards.</summary>
public sealed class RatingFightSettings
{
    private const string Name = nameof(RatingFightSettings);
    private const int LeastSeasonRewards = 4;
    /// <summary>
    /// Counts the first draw too, so an item is redrawn at most 9 times.
    /// </summary>
    private const int MostDraws = 10;

    internal int _totalHexesToUnlock;
    internal List<RatingFightObject> _fightSettings = [];
    internal List<RatingLeague> _ratingLeagues = [];
    internal List<Item> _seasonRandomRewards = [];
    internal int _maxLeaguesCount = 10;

    public int numPlayerHexesToUnlock => _totalHexesToUnlock;

    public int GetMaxLeaguesCount() => _maxLeaguesCount;

    public RatingFightObject GetRandomFightObject() => _fightSettings[Rng.Range(0, _fightSettings.Count)];

    /// <summary>
    /// An index outside the list gives null, whereas GetRandomFightObject needs at least one map.
    /// </summary>
    public RatingFightObject? GetFightObject(int index) => _fightSettings.ElementAtOrDefault(index);

    /// <summary>The highest entry that the points reach.</summary>
    public RatingLeague GetLeague(int ratingPoints)
    {
        if (_ratingLeagues.Count == 0)
            throw new GameDesignException($"{Name}: Rating Leagues not defined");

        // The whole list is searched, so its order matters only between equal thresholds, where
        // the first entry wins. With thresholds 0, 100 and 200, 150 points give the entry at 100.
        RatingLeague? best = null;
        foreach (var entry in _ratingLeagues)
            if (
                entry.ratingPointsForLeague <= ratingPoints
                && (best is null || entry.ratingPointsForLeague > best.ratingPointsForLeague)
            )
                best = entry;

        return best switch
        {
            null => throw new GameDesignException($"{Name}: League not found for points: {ratingPoints}"),
            { leagueBase: null } => throw new GameDesignException($"{Name}: League base not set found league {best}"),
            _ => best,
        };
    }

    public RatingLeague GetLeague(int league, int division) =>
        _ratingLeagues.Find(entry => entry.leagueNumber == league && entry.divisionNumber == division)
        ?? throw new GameDesignException($"{Name}: League not found: {league}.{division}");

    public HeroPreset? GetRandomEnemyHero(int ratingPoints)
    {
        var league = GetLeague(ratingPoints);
        if (league.heroPresets.Count > 0)
            return league.heroPresets.GetRandomElement();
        GameDesignError.Log($"{Name}: Hero Presets not defined for league {league}");
        return null;
    }

    /// <summary>The league's own rewards, filled up from the pool.</summary>
    public List<Item>? GetSeasonRewards(RatingLeague league)
    {
        ArgumentNullException.ThrowIfNull(league);
        if (league.seasonRewards.Count == 0)
        {
            GameDesignError.Log($"{Name}: Season Rewards not defined for league {league}");
            return null;
        }

        // Three own rewards leave 1 to draw; four or more leave 0 or less, and nothing is added.
        var missing = LeastSeasonRewards - league.seasonRewards.Count;
        return [.. league.seasonRewards, .. missing > 0 ? GetSeasonRandomRewards(missing) : []];
    }

    /// <summary>Draws from the pool, and repeats an item only when it keeps coming up.</summary>
    public List<Item> GetSeasonRandomRewards(int numRewards)
    {
        if (_seasonRandomRewards.Count == 0)
            throw new GameDesignException($"{Name}: Season Random Rewards not defined");

        List<Item> drawn = [];
        while (drawn.Count < numRewards)
        {
            var item = _seasonRandomRewards.GetRandomElement();
            // The limit lets the method finish even when the pool has fewer different items than
            // are asked for: with two items and three rewards, the third is a repeat, taken after
            // 10 draws.
            for (var draws = 1; draws < MostDraws && drawn.Contains(item); draws++)
                item = _seasonRandomRewards.GetRandomElement();
            drawn.Add(item);
        }
        return drawn;
    }
}
