/*
 * Pairs the player's table row with the backend record that it was made from, so that both are
 * cached together and checked against the current login.
 */
namespace Hexhold.Rating;

public sealed partial class RatingFightsLeaderboard
{
    /// <summary>The player's own row and the backend's record behind it.</summary>
    public sealed class PlayerInfo
    {
        public TableRecord TableRecord = new();
        public PlayFabWrapper.RatingFightsPlayerData RatingFights = new();

        /// <summary>It belongs to whoever is logged in, or nobody is yet.</summary>
        public bool isValid =>
            this is { TableRecord: not null, RatingFights: not null }
            && (PlayFabWrapper.PlayFabId is null || TableRecord.PlayFabId == PlayFabWrapper.PlayFabId);

        /// <summary>
        /// Without data both parts are fresh and the row has no id, so the work table leaves it
        /// out.
        /// </summary>
        public static PlayerInfo CreateFrom(PlayFabWrapper.RatingFightsPlayerData? data) =>
            data is null
                ? new()
                : new()
                {
                    TableRecord = new()
                    {
                        PlayFabId = PlayFabWrapper.PlayFabId,
                        Score = data.score,
                        IsPlayer = true,
                    },
                    RatingFights = data,
                };

        /// <summary>
        /// The score stands in both parts, so both are set together here.
        /// </summary>
        public void SetScore(SafeInt32 score, SafeInt32 seasonNumber) =>
            (TableRecord.Score, RatingFights.score, RatingFights.seasonNumber) = (score, score, seasonNumber);
    }
}
