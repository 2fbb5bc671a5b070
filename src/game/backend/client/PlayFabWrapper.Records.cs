/*
 * Holds the shapes in which backend data is passed around: timed items, bosses, rewards, friends
 * and rating seasons. They carry values and send nothing; RatingFightsPlayerData alone derives
 * answers from its fields.
 */
namespace Hexhold.Backend;

public static partial class PlayFabWrapper
{
    /// <summary>A timed item; the times are in seconds.</summary>
    public readonly record struct PlayFabItem(int Expected, int Ready, long Remain, long Period);

    public readonly record struct Boss(string Name, long Pause, long Message, long Active);

    public sealed record EnergyReward(int Recieved, long Remain, long Period);

    /// <summary>A friend, with the seconds until each of their rewards.</summary>
    public readonly record struct FriendsRewards(
        string PlayFabId,
        string DisplayName,
        string? AvatarUrl,
        bool IsDead,
        long EnergyRemain,
        long MissionKeyRemain
    );

    public sealed record RatingFightsServerSettings(
        SafeInt32 seasonNumber,
        DateTime seasonStartTime,
        DateTime seasonEndTime,
        int minutesToAcceptFightResult,
        int minutesFromEndToNextSeason,
        int scoreDecreaseThreshold,
        DateTime nowTime
    );

    /// <summary>The backend's record of the player's last rating season.</summary>
    public sealed class RatingFightsPlayerData
    {
        public SafeInt32 seasonNumber;
        public SafeInt32 score;
        public SafeInt32 decreasedSeasonNumber;
        public SafeInt32 decreasedScore;

        /// <summary>
        /// A season number of 0 or less stands for a player without a rating season.
        /// </summary>
        public bool isParticipatedEver => seasonNumber > 0;
        /// <summary>
        /// The decrease must belong to the same season and must have changed the score. Season 5
        /// with score 120 and a decrease to 90 in season 5 gives true; the same decrease recorded
        /// for season 4 gives false.
        /// </summary>
        public bool isScoreDecreased =>
            isParticipatedEver && decreasedSeasonNumber == seasonNumber && decreasedScore != score;
    }
}
