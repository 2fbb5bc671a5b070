/*
 * Reads and writes the rows of one player: name and avatar, texts on two shelves, statistics and
 * timers. It caches nothing, so each call goes to the shared BackendDatabase, and two objects with
 * the same id see the same state. It opens no transaction of its own; LocalBackend runs each
 * request inside one, and that is what makes several writes in a row succeed or fail together.
 * ReadLeaderboard ranks the stored accounts together with rivals that the caller hands in.
 */
namespace Hexhold.Services;

/// <summary>What the local backend keeps for one player.</summary>
internal sealed class Account(BackendDatabase database, string id)
{
    public const string UserShelf = "user";
    public const string ServerShelf = "server";

    public string Id => id;

    public string? DisplayName => database.QueryText("SELECT display_name FROM accounts WHERE id = $1", id);

    public string? ReadText(string shelf, string key) =>
        database.QueryText("SELECT value FROM texts WHERE account = $1 AND shelf = $2 AND key = $3", id, shelf, key);

    public void WriteText(string shelf, string key, string value) =>
        database.Execute("REPLACE INTO texts VALUES ($1, $2, $3, $4)", id, shelf, key, value);

    /// <summary>Removes the text and the statistic of this name.</summary>
    public void Erase(string shelf, string name)
    {
        database.Execute("DELETE FROM texts WHERE account = $1 AND shelf = $2 AND key = $3", id, shelf, name);
        // The shelf narrows only the text; a statistic has no shelf and goes by its name alone.
        database.Execute("DELETE FROM statistics WHERE account = $1 AND name = $2", id, name);
    }

    /// <summary>
    /// Fetches the whole shelf and then keeps the asked keys, so a key without a text is simply
    /// absent and a key asked twice does no harm.
    /// </summary>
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
            WriteText(shelf, key, value);
        return new EmptyResult();
    }

    public DisplayNameResult Rename(string displayName)
    {
        database.Execute("UPDATE accounts SET display_name = $2 WHERE id = $1", id, displayName);
        return new DisplayNameResult(displayName);
    }

    public EmptyResult SetAvatarUrl(string url)
    {
        // IS NOT also compares NULL, so a first address is stored. An unchanged one touches no
        // row, and SaveTo then has nothing new to write.
        database.Execute("UPDATE accounts SET avatar_url = $2 WHERE id = $1 AND avatar_url IS NOT $2", id, url);
        return new EmptyResult();
    }

    /// <summary>
    /// A statistic that was never set counts as 0.
    /// </summary>
    public int GetStatistic(string name) => StatisticsOf(id).GetValueOrDefault(name);

    public void SetStatistic(string name, int value) =>
        database.Execute("REPLACE INTO statistics VALUES ($1, $2, $3)", id, name, value);

    /// <summary>
    /// Ranks the accounts that have the statistic among the rivals. Nobody has friends here, so their board is the player's row.
    /// </summary>
    public LeaderboardResult ReadLeaderboard(GetLeaderboardRequest request, List<LeaderboardEntry> rivals)
    {
        var accounts = database.Query(
            """
            SELECT id, display_name, avatar_url, value FROM statistics JOIN accounts ON id = account
            WHERE name = $1 AND (NOT $2 OR id = $3) ORDER BY id
            """,
            row => new LeaderboardEntry(
                row.GetString(0),
                row[1] as string,
                0,
                row.GetInt32(3),
                row[2] as string,
                StatisticsOf(row.GetString(0))
            ),
            request.StatisticName,
            request.IsFriendsOnly,
            id
        );
        // The sort is stable, so on equal values accounts come before rivals, and accounts among
        // themselves go by id.
        var rows = accounts
            .Concat(request.IsFriendsOnly ? [] : rivals)
            .OrderByDescending(row => row.StatValue)
            .ToList();
        var count = Math.Clamp(request.MaxResultsCount, 0, rows.Count);
        // Puts the player in the middle, then keeps the window inside the list: with 10 rows, a
        // count of 5 and the player at index 8, 8 - 2 = 6 is clamped to 5, which gives rows 5 to
        // 9. If the player has no row, FindIndex gives -1 and the window starts at 0.
        var first = request.IsAroundPlayer
            ? Math.Clamp(rows.FindIndex(row => row.PlayFabId == id) - count / 2, 0, rows.Count - count)
            : 0;
        return new LeaderboardResult([
            .. rows.GetRange(first, count)
                .Select(
                    (row, i) =>
                        row with
                        {
                            Position = first + i,
                            Statistics = request.ShowStatistics ? row.Statistics : new Dictionary<string, int>(),
                        }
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

    /// <summary>
    /// Stores the due time and not the duration, so a timer runs on while the game is closed. A
    /// timer of the same name is replaced.
    /// </summary>
    public void StartTimer(string name, int amount, long seconds) =>
        database.Execute("REPLACE INTO timers VALUES ($1, $2, $3, $4)", id, name, amount, Now + seconds);

    private static long Now => (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>
    /// Takes an id because the leaderboard also asks for other accounts.
    /// </summary>
    private Dictionary<string, int> StatisticsOf(string accountId) =>
        database
            .Query(
                "SELECT name, value FROM statistics WHERE account = $1",
                row => (row.GetString(0), row.GetInt32(1)),
                accountId
            )
            .ToDictionary();
}
