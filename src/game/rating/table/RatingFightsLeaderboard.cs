/*
 * Keeps a cached table, the player's cached record and a work table built from the two, from which
 * divisions are read. A download that succeeds replaces both caches, rebuilds the work table and
 * then raises the signal; one that fails only raises the signal. A change of the player's score
 * needs a rebuild too, since the row may move to another division. League 1, division 1 is the
 * highest, and a record's league and division follow from its score alone.
 */
namespace Hexhold.Rating;

/// <summary>Every known player placed into leagues and divisions, and the player's own values from the backend.</summary>
public sealed partial class RatingFightsLeaderboard
{
    public const int NUM_LEAGUES = 10;
    public const int NUM_DIVISIONS_IN_LEAGUE = 5;
    public const int NUM_POSITIONS_IN_DIVISION = 20;
    public const int NUM_SCORE_PER_POSITION = 5;
    public const int NUM_POSITIONS_IN_LEAGUE = NUM_DIVISIONS_IN_LEAGUE * NUM_POSITIONS_IN_DIVISION;
    public const int NUM_SCORE_PER_DIVISION = NUM_POSITIONS_IN_DIVISION * NUM_SCORE_PER_POSITION;
    /// <summary>
    /// A division spans 20 * 5 = 100 points and a league 500. A score of 1234 thus falls in league
    /// 10 - 2 = 8 and division 5 - 12 % 5 = 3, with 34 points in it, and the top division starts at
    /// 4900.
    /// </summary>
    public const int NUM_SCORE_PER_LEAGUE = NUM_POSITIONS_IN_LEAGUE * NUM_SCORE_PER_POSITION;
    public const string TABLE_CACHE_FILENAME = "f473f595c994f38e90a65709a10ea970";
    public const string PLAYER_CACHE_FILENAME = "15dc92bc627ada18afcd34d97f4ff9cb";

    /// <summary>
    /// A starting capacity for the lists, not a limit.
    /// </summary>
    private const int DEFAULT_TABLE_SIZE = 1101;
    private const int TABLE_CACHE_EXPIRATION_SECONDS = 3600;
    private const int DOWNLOAD_TIMEOUT_SECONDS = 60;
    private const int AVATAR_DEFAULT_VALUE = 0;
    private const int FRAME_DEFAULT_VALUE = 0;
    private const string JSON_TABLE_KEY = "RatingFightsTable";
    private const string SCORE_STATISTIC_NAME = PlayFabWrapper.STATISTICS_RATING_FIGHTS;
    private const string AVATAR_STATISTIC_NAME = PlayFabWrapper.STATISTICS_PROFILE_AVATAR;
    private const string FRAME_STATISTIC_NAME = PlayFabWrapper.STATISTICS_PROFILE_FRAME;
    private const string CLASS_NAME = nameof(RatingFightsLeaderboard);
    private const string DEBUG_NAME = $"[{CLASS_NAME}]";
    private const string TABLE_CACHE_DEBUG_NAME = $"[{CLASS_NAME}.TableCache]";
    private const string PLAYER_CACHE_DEBUG_NAME = $"[{CLASS_NAME}.PlayerCache]";

    private const string testServerTableJson = """
        [
          ["1A2B3C4D5E6F7081", "Maximiliana Featherington", 1300111, 1, 3],
          ["2B3C4D5E6F708192", "Bartholomew Winterbottome", 500, 2, 2],
          ["3C4D5E6F708192A3", "Wilhelmina Thistlethwaite", 90000, 3, 1]
        ]
        """;

    private readonly Signal<bool> _downloaded = new();
    private readonly Downloader _downloader = new();
    private readonly SerializedObjectFile<PlayerInfo> _playerCache = new(
        PLAYER_CACHE_FILENAME,
        PLAYER_CACHE_DEBUG_NAME,
        useFullJson: false
    );

    // Both are made when first needed: a login usually comes first and discards them, and a start must be quick.
    private SerializedObjectFile<LocalTable>? _tableCache;
    private LocalTable? _workTable;

    /// <summary>After every download that finished or was cancelled: whether it succeeded.</summary>
    public Observable<bool> downloaded => _downloaded;
    public bool isDownloading => _downloader.isBusy;
    /// <summary>
    /// A new table that no download has filled has the default CreateTime, so its age is immense
    /// and it counts as expired.
    /// </summary>
    public TimeSpan age => Clock.UtcNow - CachedTable.CreateTime;
    public bool isExpired => age.TotalSeconds > TABLE_CACHE_EXPIRATION_SECONDS;
    public PlayerInfo playerInfo => _playerCache.Data;

    private LocalTable CachedTable => (_tableCache ??= OpenTableCache(null)).Data;

    /// <summary>The login may be another player's, so nothing that was known is kept.</summary>
    public void OnPlayFabConnected()
    {
        // The cancellation comes first, so that old answers are ignored, and it signals false if a
        // download was running. Clearing then leaves a table without a creation time, which lets
        // the start below pass the expiry check.
        _downloader.CancelDownload();
        ClearAll();
        TryStartDownload();
    }

    public bool TryStartDownload()
    {
        if (isExpired)
            return _downloader.TryStartDownload(FinishDownload);
        Log("Download skipped because cache hasn't expired yet.");
        return false;
    }

    /// <inheritdoc cref="LocalTable.GetDivisionRecords"/>
    public List<TableRecord> GetDivisionRecords(int league, int divisionInLeague, bool includeAllFriends) =>
        (_workTable ?? CreateWorkTableFromCache()).GetDivisionRecords(league, divisionInLeague, includeAllFriends);

    public void SetPlayerScoreLocally(SafeInt32 playerScore, SafeInt32 seasonNumber)
    {
        playerInfo.SetScore(playerScore, seasonNumber);
        SaveToCache(playerInfo);
        CreateWorkTableFromCache();
    }

    /// <summary>Moves the player's row to the score that the game shows, which a new season may have decreased.</summary>
    public void PlacePlayerAt(SafeInt32 score)
    {
        if (playerInfo.TableRecord.Score == score)
            return;
        // Only the row changes and nothing is saved here; the backend's score in RatingFights
        // stays as it was.
        playerInfo.TableRecord.Score = score;
        CreateWorkTableFromCache();
    }

    /// <summary>For development: shows long names and large scores without a backend.</summary>
    public void CreateWorkTableFromTestJson()
    {
        var table = new LocalTable { CreateTime = Clock.UtcNow };
        table.MergeServerTable(ServerTable.CreateFromJSON(testServerTableJson)!, TableRecord.MergePriority.Common);
        // The new creation time keeps TryStartDownload from replacing the test table for an hour,
        // unless a login clears it.
        SaveToCache(table);
        CreateWorkTableFromCache();
    }

    private static SerializedObjectFile<LocalTable> OpenTableCache(LocalTable? table) =>
        new(TABLE_CACHE_FILENAME, TABLE_CACHE_DEBUG_NAME, useFullJson: false, table);

    private static void Log(string message) => Engine.Log.Info($"{DEBUG_NAME} {message}");

    private static void LogWarning(string message) => Engine.Log.Warning($"{DEBUG_NAME} {message}");

    private static void LogError(string message) => Engine.Log.Error($"{DEBUG_NAME} {message}");

    private void FinishDownload(bool isSuccess)
    {
        if (isSuccess)
        {
            // Both caches must be set before the rebuild, which reads them, and the signal comes
            // last so that listeners see the new table.
            SaveToCache(_downloader.table);
            SaveToCache(PlayerInfo.CreateFrom(_downloader.playerData));
            CreateWorkTableFromCache();
        }
        _downloaded.OnNext(isSuccess);
    }

    /// <summary>It shares its records with the caches, so a change to the player's own shows without a rebuild.</summary>
    private LocalTable CreateWorkTableFromCache()
    {
        _workTable = CachedTable.Clone();
        // The row goes in before the places are worked out, so that it gets one too. A row without
        // an id, as after ClearAll, is left out, while a saved one is shown even before a login.
        if (playerInfo is { isValid: true, TableRecord.PlayFabId.Length: > 0 })
            _workTable.InsertPlayer(playerInfo.TableRecord);
        _workTable.SetLeaguesAndDivisions();
        _workTable.SetPositionsInDivisions();
        return _workTable;
    }

    private void ClearAll()
    {
        _workTable?.Clear();
        SaveToCache(new LocalTable());
        SaveToCache(new PlayerInfo());
    }

    private void SaveToCache(LocalTable table)
    {
        // The field is replaced without going through CachedTable, so an old table isn't opened
        // just to be overwritten.
        _tableCache = OpenTableCache(table);
        _tableCache.SaveToFile();
    }

    private void SaveToCache(PlayerInfo info)
    {
        _playerCache.Data = info;
        _playerCache.SaveToFile();
    }
}
