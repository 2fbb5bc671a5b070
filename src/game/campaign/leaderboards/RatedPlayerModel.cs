/*
 * Carries one player's place, name, score and picture to the row views and the cache; place and
 * score stay writable because LeaderboardModel changes them when it moves or inserts rows.
 */
namespace Hexhold.Campaigns;

/// <summary>One row of a score leaderboard.</summary>
public sealed class RatedPlayerModel(bool isMe, int position, string? username, int scores)
{
    public RatedPlayerModel()
        : this(false, 0, null, 0) { }

    public bool IsMe { get; set; } = isMe;

    /// <summary>0 is the first place.</summary>
    public int Position { get; set; } = position;

    public int bestPosition { get; init; } = -1;
    public string? Username { get; set; } = username;
    public int Scores { get; set; } = scores;

    /// <summary>"address&amp;avatar&amp;frame".</summary>
    public string? AvatarUrl { get; set; }

    public Sprite? Avatar { get; set; }
}
