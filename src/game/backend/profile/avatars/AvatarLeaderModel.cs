namespace Hexhold.Backend;

/// <summary>The picture of the player who leads a mission's leaderboard.</summary>
public sealed record AvatarLeaderModel(Sprite leaderAvatar, int missionIndex);
