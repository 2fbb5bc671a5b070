namespace Hexhold.Services;

/// <summary>Reads the top of a statistic or the part around the player, over everybody or over friends.</summary>
public sealed record GetLeaderboardRequest(
    string StatisticName,
    int MaxResultsCount,
    bool IsAroundPlayer = false,
    bool IsFriendsOnly = false,
    bool ShowStatistics = false
) : IRequest<LeaderboardResult>;

public sealed record LeaderboardResult(IReadOnlyList<LeaderboardEntry> Leaderboard);

/// <summary>A row of a leaderboard. Positions count from 0; the statistics are empty unless asked for.</summary>
public sealed record LeaderboardEntry(
    string PlayFabId,
    string? DisplayName,
    int Position,
    int StatValue,
    string? AvatarUrl,
    IReadOnlyDictionary<string, int> Statistics
);
