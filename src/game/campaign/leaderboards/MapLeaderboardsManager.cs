namespace Hexhold.Campaigns;

/// <summary>Loads every mission's board among friends, for the leaders' badges on the campaign map.</summary>
public static class MapLeaderboardsManager
{
    private static CompositeDisposable _disposables = [];
    private static ReplaySubject<MapLeaderboardsModel> _leaderboards = new();
    private static LeaderboardsManager _leaderboardsManager = null!;
    private static bool _isCached;

    /// <summary>The boards of the latest load, beginning with those that have already arrived.</summary>
    public static Observable<MapLeaderboardsModel> OnLoadLeaderboards => _leaderboards;

    public static void LoadLeaderboards(
        LeaderboardsManager leaderboardsManager,
        int campaignIndex,
        int missionCount,
        bool force
    )
    {
        _leaderboardsManager = leaderboardsManager;
        if (_isCached && !force)
            return;
        Dispose();

        // Otherwise each visit to the map would draw the badges of all earlier ones too.
        _leaderboards = new();
        for (var missionIndex = 0; missionIndex < missionCount; missionIndex++)
            UpdateLeaderboard(campaignIndex, missionIndex);
        _isCached = true;
    }

    public static void Dispose()
    {
        _disposables.Dispose();
        _disposables = [];
    }

    private static void UpdateLeaderboard(int campaignIndex, int missionIndex) =>
        _disposables.Add(
            _leaderboardsManager
                .GetMissionFriendsLeaderboard(campaignIndex, missionIndex, forcedLoading: true)
                .Subscribe(result => _leaderboards.OnNext(new MapLeaderboardsModel(result.Model, missionIndex)))
        );
}
