using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Hexhold.Services;

/// <summary>The local backend's rating fights, as one account sees them: seasons, rivals and the scoring of fights.</summary>
internal sealed class RatingLadder(BackendDatabase database, Account account)
{
    /// <summary>Of the statistic, and of the record that the player may read.</summary>
    public const string Name = "RatingFights";
    public const string TableKey = "RatingFightsTable";

    /// <summary>No request reads or writes this shelf.</summary>
    private const string HiddenShelf = "ladder";
    private const string SeasonKey = "season";
    private const string FightKey = "fight";

    private readonly Account _everyone = new(database, "");

    private int Score => Math.Max(0, account.GetStatistic(Name));

    private RatingSeason Season => field ??= AdvanceSeason();

    private List<RatingRivals.Rival> Rivals => RatingRivals.Of(Season.Number, account.DisplayName);

    public JsonObject DescribeSeason() =>
        new()
        {
            ["seasonNumber"] = Season.Number,
            ["seasonStartTime"] = Season.Start.ToString("O"),
            ["seasonEndTime"] = Season.End.ToString("O"),
            ["minutesToAcceptFightResult"] = RatingRules.MinutesToAcceptResult,
            ["minutesFromEndToNextSeason"] = RatingRules.MinutesBetweenSeasons,
            ["scoreDecreaseThreshold"] = 0,
            ["nowTime"] = Clock.UtcNow.ToString("O"),
        };

    /// <summary>The rivals as rows of id, name, score, avatar and frame.</summary>
    public string WriteTable()
    {
        // The default encoder is slow to start, and nothing else in a start needs it.
        var text = new ArrayBufferWriter<byte>();
        using var json = new Utf8JsonWriter(text, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        json.WriteStartArray();
        foreach (var rival in Rivals)
        {
            json.WriteStartArray();
            json.WriteStringValue(rival.Id);
            json.WriteStringValue(rival.Name);
            json.WriteNumberValue(rival.Score);
            json.WriteNumberValue(rival.Avatar);
            json.WriteNumberValue(rival.Frame);
            json.WriteEndArray();
        }
        json.WriteEndArray();
        json.Flush();
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    /// <summary>Those who can be on the board that is asked for.</summary>
    public List<LeaderboardEntry> ListRivals(GetLeaderboardRequest board)
    {
        var rivals = Rivals;
        var count = board.IsAroundPlayer ? rivals.Count : Math.Clamp(board.MaxResultsCount, 0, rivals.Count);
        return rivals[^count..]
            .ConvertAll(rival => new LeaderboardEntry(
                rival.Id,
                rival.Name,
                0,
                rival.Score,
                null,
                new Dictionary<string, int>
                {
                    [ServerFunctions.AvatarStatistic] = rival.Avatar,
                    [ServerFunctions.FrameStatistic] = rival.Frame,
                }
            ));
    }

    public JsonObject Register(int seasonNumber, int enemyScore)
    {
        if (enemyScore < 0 || !Season.AcceptsResults(seasonNumber, Clock.UtcNow))
            throw new InvalidOperationException("The season is closed, or there is no such opponent");

        SettleAbandonedFight();
        var fight = new Fight((ReadFight()?.Id ?? 0) + 1, seasonNumber, enemyScore, FightState.Open);
        Store(fight);
        return new()
        {
            ["fightID"] = fight.Key,
            ["playerScoreWhenPlayerDefeated"] = RatingRules.ScoreAfter(Score, enemyScore, isVictory: false),
            ["enemyScoreWhenPlayerDefeated"] = RatingRules.ScoreAfter(enemyScore, Score, isVictory: true),
        };
    }

    /// <summary>Scores the fight against the opponent that it was registered with. A retry gets the same answer.</summary>
    public JsonObject Accept(string fightId, bool isVictory)
    {
        if (ReadFight() is not { } fight || fight.Key != fightId)
            return new() { ["errorWrongFightID"] = true };
        if (fight.State == FightState.Open)
            fight = Settle(fight, isVictory);
        return fight.State == FightState.Scored
            ? new() { ["playerScore"] = Score, ["enemyScore"] = fight.EnemyScore }
            : new() { ["errorSeasonIsClosed"] = true };
    }

    /// <summary>Walking out of a fight is losing it.</summary>
    public void SettleAbandonedFight()
    {
        if (ReadFight() is { State: FightState.Open } fight)
            Settle(fight, isVictory: false);
    }

    /// <summary>Moves another account's standing here, if it has one.</summary>
    public void TakeOver(Account source)
    {
        if (source.Id == account.Id || source.ReadText(Account.ServerShelf, Name) is not { } standing)
            return;
        account.WriteText(Account.ServerShelf, Name, standing);
        account.SetStatistic(Name, source.GetStatistic(Name));
        source.Erase(Account.ServerShelf, Name);
    }

    /// <summary>A record of whole numbers; one that is damaged counts as absent.</summary>
    private static long[] ReadNumbers(Account owner, string key) =>
        Array.ConvertAll(
            owner.ReadText(HiddenShelf, key)?.Split(' ') ?? [],
            text => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : -1
        );

    private RatingSeason AdvanceSeason()
    {
        var stored =
            ReadNumbers(_everyone, SeasonKey) is [> 0 and var number, >= 0 and var ticks]
            && ticks < DateTime.MaxValue.Ticks
                ? new RatingSeason((int)number, new DateTime(ticks, DateTimeKind.Utc))
                : null;
        var season = stored?.At(Clock.UtcNow) ?? new RatingSeason(1, Clock.UtcNow);
        if (season != stored)
            _everyone.WriteText(HiddenShelf, SeasonKey, $"{season.Number} {season.Start.Ticks}");
        return season;
    }

    private Fight Settle(Fight fight, bool isVictory)
    {
        if (!Season.AcceptsResults(fight.Season, Clock.UtcNow))
            return Store(fight with { State = FightState.Dropped });

        var before = Score;
        var after = RatingRules.ScoreAfter(before, fight.EnemyScore, isVictory);
        var standing = new JsonObject
        {
            // The season of the last fight, by which the game knows that a season's reward is due.
            ["seasonNumber"] = fight.Season,
            ["score"] = after,
            ["decreasedSeasonNumber"] = 0,
            ["decreasedScore"] = 0,
        };
        account.WriteText(Account.ServerShelf, Name, standing.ToJsonString());
        account.SetStatistic(Name, after);
        return Store(
            fight with
            {
                EnemyScore = RatingRules.ScoreAfter(fight.EnemyScore, before, !isVictory),
                State = FightState.Scored,
            }
        );
    }

    private Fight? ReadFight() =>
        ReadNumbers(account, FightKey) is [var id, var season, >= 0 and var enemyScore, var state]
            ? new Fight(id, (int)season, (int)enemyScore, (FightState)state)
            : null;

    private Fight Store(Fight fight)
    {
        account.WriteText(HiddenShelf, FightKey, $"{fight.Id} {fight.Season} {fight.EnemyScore} {(int)fight.State}");
        return fight;
    }

    private enum FightState
    {
        Open,
        Scored,
        Dropped,
    }

    /// <summary>The account's last fight. Once it is scored, the opponent's score is the new one.</summary>
    private sealed record Fight(long Id, int Season, int EnemyScore, FightState State)
    {
        public string Key => $"{Season}-{Id}";
    }
}
