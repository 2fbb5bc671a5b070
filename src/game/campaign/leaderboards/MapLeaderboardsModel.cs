namespace Hexhold.Campaigns;

/// <summary>One mission's board among friends.</summary>
public sealed record MapLeaderboardsModel(LeaderboardModel model, int missionIndex);
