/*
 * Gathers records by player id, places them into divisions and thins each division out. Merging
 * comes first, then InsertPlayer, SetLeaguesAndDivisions and SetPositionsInDivisions in that
 * order: the last sorts by score, which makes each division one unbroken run, and finds the runs
 * by the values set just before. Thinning removes rows for good, so the leaderboard does it on a
 * clone and the cached table keeps its full list.
 */
namespace Hexhold.Rating;

public sealed partial class RatingFightsLeaderboard
{
    /// <summary>Records merged from several sources, then sorted and thinned out to one for each position.</summary>
    public sealed class LocalTable : ISaveCallbacks
    {
        public DateTime CreateTime;

        private readonly Dictionary<string, int> _map_playfabId_recordIndex = [];

        /// <summary>The records as saved. Every start writes a thousand, which is slow as JSON objects.</summary>
        [Saved]
        private string _packedRecords = "";

        public List<TableRecord> Records { get; } = new(DEFAULT_TABLE_SIZE);

        public static List<TableRecord> ParseServerTable(ServerTable serverTable)
        {
            var rows = serverTable.data.Count;
            var records = new List<TableRecord>(rows);
            foreach (var row in serverTable.data)
                if (TableRecord.CreateFromServerValues(row) is { } record)
                    records.Add(record);
            if (records.Count < rows)
                LogWarning($"Some records ignored in server table: {rows - records.Count} out of {rows}");
            return records;
        }

        public void Clear()
        {
            Records.Clear();
            _map_playfabId_recordIndex.Clear();
        }

        /// <summary>Another list of the same records.</summary>
        public LocalTable Clone()
        {
            // The list is new but the record objects are shared: removing rows here leaves the
            // source whole, while places written to a record show in both. CreateTime isn't
            // carried over.
            var copy = new LocalTable();
            copy.Records.AddRange(Records);
            return copy;
        }

        /// <summary>A division's records, best first; if asked, with the friends from all others.</summary>
        public List<TableRecord> GetDivisionRecords(int league, int divisionInLeague, bool includeAllFriends)
        {
            var found = Records.FindAll(record =>
                record.IsInDivision(league, divisionInLeague) || (includeAllFriends && record.IsFriend)
            );
            // After SetPositionsInDivisions the records run from the lowest score up, so reversing
            // puts the best first, with friends from higher divisions above them.
            found.Reverse();
            return found;
        }

        public void MergeServerTable(ServerTable serverTable, TableRecord.MergePriority priority) =>
            MergeRecords(ParseServerTable(serverTable), priority);

        public void MergeRecords(List<TableRecord>? foreignRecords, TableRecord.MergePriority priority)
        {
            if (foreignRecords is null)
                return;
            foreach (var record in foreignRecords)
                record.Priority = priority;
            Records.AddRange(foreignRecords);
            RemoveDuplicatePlayers();
        }

        public void InsertPlayer(TableRecord playerRecord)
        {
            // Drops any earlier row of the player, even under another id, and the backend's row
            // with the same id, so the player appears once.
            Records.RemoveAll(record => record.IsPlayer || record.PlayFabId == playerRecord.PlayFabId);
            (playerRecord.Priority, playerRecord.IsPlayer) = (TableRecord.MergePriority.Player, true);
            Records.Add(playerRecord);
        }

        public void SetLeaguesAndDivisions() => Records.ForEach(record => record.SetLeagueAndDivision());

        public void SetPositionsInDivisions()
        {
            Records.Sort(static (a, b) => ((int)a.Score).CompareTo(b.Score));
            for (var start = 0; TryFindDivisionSize(start, out var size); start += size)
            {
                // The packed size replaces the one found, so that the loop steps to the next
                // division's first row after the removals. Place 0 is the lowest score: of 12 rows
                // it gets position 12, and the last gets 1.
                size = Records[start].isTopDivision ? PackTopDivision(start, size) : PackCommonDivision(start, size);
                for (var place = 0; place < size; place++)
                    Records[start + place].SetPositionInDivision(place, size);
            }
        }

        void ISaveCallbacks.OnBeforeSave()
        {
            using var bytes = new MemoryStream();
            using var writer = new BinaryWriter(bytes);
            foreach (var record in Records)
                record.Write(writer);
            _packedRecords = Convert.ToBase64String(bytes.GetBuffer(), 0, (int)bytes.Length);
        }

        void ISaveCallbacks.OnAfterLoad()
        {
            using var bytes = new MemoryStream(Convert.FromBase64String(_packedRecords));
            using var reader = new BinaryReader(bytes);
            // No count is stored and rows are read to the end, so TableRecord.Read must take the
            // same fields as Write, in the same order.
            while (bytes.Position < bytes.Length)
                Records.Add(TableRecord.Read(reader));
        }

        private void RemoveDuplicatePlayers()
        {
            _map_playfabId_recordIndex.Clear();
            _map_playfabId_recordIndex.EnsureCapacity(Records.Count);
            // Kept rows move down over the gaps, and kept never passes i, so no unread row is
            // overwritten. With A as Common, B, then A as Friend, the latter A takes slot 0 and B
            // stays in slot 1. At equal priority the earlier row stays, and rows without an id
            // count as one player.
            var kept = 0;
            for (var i = 0; i < Records.Count; i++)
            {
                var record = Records[i];
                var id = record.PlayFabId ?? "";
                if (_map_playfabId_recordIndex.TryAdd(id, kept))
                    Records[kept++] = record;
                else if (_map_playfabId_recordIndex[id] is var first && Records[first].Priority < record.Priority)
                    Records[first] = record;
            }
            Records.RemoveRange(kept, Records.Count - kept);
        }

        private bool TryFindDivisionSize(int startIndex, out int size)
        {
            size = 0;
            while (
                startIndex + size < Records.Count
                && Records[startIndex + size]
                    .IsInDivision(Records[startIndex].league, Records[startIndex].divisionInLeague)
            )
                size++;
            return size > 0;
        }

        /// <summary>Keeps the lowest record and the highest twenty, and one more for each known player below them.</summary>
        private int PackTopDivision(int startIndex, int divisionSize)
        {
            var end = startIndex + divisionSize;
            // Goes up from the second lowest row and removes unknown players until few enough rows
            // remain. Of 30 unknown rows 9 go, leaving the lowest and the top 20; if the second
            // lowest is a friend, 7 go and 23 stay.
            for (int i = startIndex + 1, known = 0; i < end; )
            {
                if (Records[i].IsKnown)
                    (known, i) = (known + 1, i + 1);
                else if (end - i > NUM_POSITIONS_IN_DIVISION + known)
                {
                    Records.RemoveAt(i);
                    end--;
                }
                else
                    break;
            }
            return end - startIndex;
        }

        /// <summary>Keeps in each step of score the known players, or without any the best record.</summary>
        private int PackCommonDivision(int startIndex, int divisionSize)
        {
            var end = startIndex + divisionSize;
            for (var i = startIndex + 1; i < end; )
            {
                // Comparing neighbours is enough because the rows are sorted. Scores 100, 102 and
                // 104 share step 20: with no known player only 104 stays, but if 102 is a friend,
                // 100 and 104 both go. After a removal i stays, as the next row has moved there.
                var (lower, upper) = (Records[i - 1], Records[i]);
                if (StepOf(lower) != StepOf(upper) || (lower.IsKnown && upper.IsKnown))
                    i++;
                else
                {
                    Records.RemoveAt(lower.IsKnown ? i : i - 1);
                    end--;
                }
            }
            return end - startIndex;

            static int StepOf(TableRecord record) => (int)record.Score / NUM_SCORE_PER_POSITION;
        }
    }
}
