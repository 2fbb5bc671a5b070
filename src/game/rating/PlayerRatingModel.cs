namespace Hexhold.Rating;

/// <summary>One row of a leaderboard.</summary>
public sealed record PlayerRatingModel(int Score, bool IsMe, string AvatarUrl)
{
    public Sprite? Avatar { get; set; }
}
