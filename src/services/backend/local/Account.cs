namespace Hexhold.Services;

/// <summary>What the local backend keeps for one player.</summary>
internal sealed class Account(BackendDatabase database, string id)
{
    public const string UserShelf = "user";
    public const string ServerShelf = "server";

    public DataResult ReadTexts(string shelf, IReadOnlyList<string> keys) =>
        new(
            database
                .Query(
                    "SELECT key, value FROM texts WHERE account = $1 AND shelf = $2",
                    row => (Key: row.GetString(0), Value: row.GetString(1)),
                    id,
                    shelf
                )
                .Where(text => keys.Contains(text.Key))
                .ToDictionary()
        );

    public EmptyResult WriteTexts(string shelf, IReadOnlyDictionary<string, string> texts)
    {
        foreach (var (key, value) in texts)
            database.Execute("REPLACE INTO texts VALUES ($1, $2, $3, $4)", id, shelf, key, value);
        return new EmptyResult();
    }

    public DisplayNameResult Rename(string displayName)
    {
        database.Execute("UPDATE accounts SET display_name = $2 WHERE id = $1", id, displayName);
        return new DisplayNameResult(displayName);
    }

    public EmptyResult SetAvatarUrl(string url)
    {
        database.Execute("UPDATE accounts SET avatar_url = $2 WHERE id = $1 AND avatar_url IS NOT $2", id, url);
        return new EmptyResult();
    }

    public int GetStatistic(string name) => StatisticsOf(id).GetValueOrDefault(name);

    public void SetStatistic(string name, int value) =>
        database.Execute("REPLACE INTO statistics VALUES ($1, $2, $3)", id, name, value);

    /// <summary>Ranks the accounts that have the statistic. Nobody has friends here, so their board is the player's row.</summary>
    public LeaderboardResult ReadLeaderboard(GetLeaderboardRequest request)
    {
        var rows = database.Query(
            """
            SELECT id, display_name, avatar_url, value FROM statistics JOIN accounts ON id = account
            WHERE name = $1 AND (NOT $2 OR id = $3) ORDER BY value DESC, id
            """,
            row => (Id: row.GetString(0), Name: row[1] as string, Avatar: row[2] as string, Value: row.GetInt32(3)),
            request.StatisticName,
            request.IsFriendsOnly,
            id
        );
        int count = Math.Clamp(request.MaxResultsCount, 0, rows.Count);
        int first = request.IsAroundPlayer
            ? Math.Clamp(rows.FindIndex(row => row.Id == id) - count / 2, 0, rows.Count - count)
            : 0;
        return new LeaderboardResult([
            .. rows.GetRange(first, count)
                .Select(
                    (row, i) =>
                        new LeaderboardEntry(
                            row.Id,
                            row.Name,
                            first + i,
                            row.Value,
                            row.Avatar,
                            request.ShowStatistics ? StatisticsOf(row.Id) : []
                        )
                ),
        ]);
    }

    /// <summary>The running and finished timers by name: what each will give, and the seconds that it has left.</summary>
    public Dictionary<string, (int Amount, long Remain)> ReadTimers() =>
        database
            .Query(
                "SELECT name, amount, max(due - $2, 0) FROM timers WHERE account = $1",
                row => (row.GetString(0), (row.GetInt32(1), row.GetInt64(2))),
                id,
                Now
            )
            .ToDictionary();

    public void StartTimer(string name, int amount, long seconds) =>
        database.Execute("REPLACE INTO timers VALUES ($1, $2, $3, $4)", id, name, amount, Now + seconds);

    private static long Now => (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    private Dictionary<string, int> StatisticsOf(string accountId) =>
        database
            .Query(
                "SELECT name, value FROM statistics WHERE account = $1",
                row => (row.GetString(0), row.GetInt32(1)),
                accountId
            )
            .ToDictionary();
}
