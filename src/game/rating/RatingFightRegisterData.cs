namespace Hexhold.Rating;

/// <summary>A rating fight as registered with the backend, with what a defeat would cost.</summary>
public sealed class RatingFightRegisterData
{
    public SafeInt32 seasonNumber;
    public SafeInt32 enemyScore;
    public string fightID = "";
    public SafeInt32 playerScoreWhenPlayerDefeated;
    public SafeInt32 enemyScoreWhenPlayerDefeated;
}
