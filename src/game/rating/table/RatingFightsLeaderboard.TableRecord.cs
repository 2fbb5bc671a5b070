using System.Globalization;
using System.Text.Json;

namespace Hexhold.Rating;

public sealed partial class RatingFightsLeaderboard
{
    /// <summary>One player in the table. Avatar and frame are in the backend's numbering.</summary>
    public sealed class TableRecord
    {
        public string? PlayFabId;
        public string? DisplayName;
        public SafeInt32 Score;
        public int ProfileAvatarId;
        public int ProfileFrameId;
        public bool IsFriend;
        public bool IsPlayer;
        public MergePriority Priority;

        /// <summary>Where a record came from; of two for one player, the later source is believed.</summary>
        public enum MergePriority
        {
            Common = 0,
            TopScore = 1,
            Friend = 2,
            Player = 3,
        }

        public int league { get; private set; }

        public int divisionInLeague { get; private set; }

        /// <summary>1 is the best of the division.</summary>
        public int positionInDivision { get; private set; }

        public int scoreInDivision { get; private set; }

        public bool isTopDivision => league == 1 && divisionInLeague == 1;

        /// <summary>The player and friends are never packed out of a division.</summary>
        internal bool IsKnown => IsPlayer || IsFriend;

        /// <summary>A row of id, name, score, avatar and frame; null, with a line in the log, if it is not that.</summary>
        public static TableRecord? CreateFromServerValues(JsonElement values)
        {
            if (values.ValueKind != JsonValueKind.Array || values.GetArrayLength() != 5)
            {
                LogError("Wrong number of values in server-side table record");
                return null;
            }

            TableRecord record;
            try
            {
                record = new TableRecord
                {
                    PlayFabId = values[0].GetString(),
                    DisplayName = values[1].GetString(),
                    Score = Number(values[2]),
                    ProfileAvatarId = Number(values[3]),
                    ProfileFrameId = Number(values[4]),
                };
            }
            catch (Exception e) when (e is InvalidOperationException or FormatException or OverflowException)
            {
                LogError(e.ToString());
                return null;
            }

            if (!record.PlayFabId.IsNullOrWhiteSpace() && !record.DisplayName.IsNullOrWhiteSpace() && record.Score >= 0)
                return record;
            LogError("Invalid values in server-side table record");
            return null;

            static int Number(JsonElement value) =>
                value.ValueKind == JsonValueKind.String
                    ? int.Parse(value.GetString()!, CultureInfo.InvariantCulture)
                    : value.GetInt32();
        }

        public TableRecord Clone() => (TableRecord)MemberwiseClone();

        public void SetLeagueAndDivision()
        {
            int score = Score;
            var division = Math.Clamp(score / NUM_SCORE_PER_DIVISION, 0, NUM_LEAGUES * NUM_DIVISIONS_IN_LEAGUE - 1);
            league = NUM_LEAGUES - Math.Clamp(score / NUM_SCORE_PER_LEAGUE, 0, NUM_LEAGUES - 1);
            divisionInLeague = NUM_DIVISIONS_IN_LEAGUE - division % NUM_DIVISIONS_IN_LEAGUE;
            scoreInDivision = score - division * NUM_SCORE_PER_DIVISION;
        }

        /// <summary>Takes the place counted from the division's lowest score, which is 0.</summary>
        public void SetPositionInDivision(int zb_position, int divisionSize) =>
            positionInDivision = divisionSize - zb_position;

        public bool IsInDivision(int leagueNumber, int divisionNumber) =>
            league == leagueNumber && divisionInLeague == divisionNumber;

        internal static TableRecord Read(BinaryReader reader) =>
            new()
            {
                PlayFabId = reader.ReadString(),
                DisplayName = reader.ReadString(),
                Score = reader.Read7BitEncodedInt(),
                ProfileAvatarId = reader.Read7BitEncodedInt(),
                ProfileFrameId = reader.Read7BitEncodedInt(),
                IsFriend = reader.ReadBoolean(),
                IsPlayer = reader.ReadBoolean(),
                Priority = (MergePriority)reader.ReadByte(),
            };

        /// <summary>Leaves out the places, which every build of the table works out anew.</summary>
        internal void Write(BinaryWriter writer)
        {
            writer.Write(PlayFabId ?? "");
            writer.Write(DisplayName ?? "");
            writer.Write7BitEncodedInt(Score);
            writer.Write7BitEncodedInt(ProfileAvatarId);
            writer.Write7BitEncodedInt(ProfileFrameId);
            writer.Write(IsFriend);
            writer.Write(IsPlayer);
            writer.Write((byte)Priority);
        }
    }
}
