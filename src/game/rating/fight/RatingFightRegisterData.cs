namespace Hexhold.Rating;

/// <summary>A rating fight as registered with the backend, with what a defeat would cost.</summary>
public sealed class RatingFightRegisterData(SafeInt32 seasonNumber, SafeInt32 playerScore, SafeInt32 enemyScore)
{
    public readonly SafeInt32 playerScore = playerScore;
    public readonly SafeInt32 enemyScore = enemyScore;
    public readonly SafeInt32 seasonNumber = seasonNumber;
    public string? fightID;
    public SafeInt32 playerScoreWhenPlayerDefeated;
    public SafeInt32 enemyScoreWhenPlayerDefeated;

    public bool isRegistered => !fightID.IsNullOrEmpty();
}
