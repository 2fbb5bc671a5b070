using System.Text.Json;

namespace Hexhold.Rating;

public sealed partial class RatingFightsLeaderboard
{
    /// <summary>The table as the backend's title data holds it: rows of loosely typed values.</summary>
    public sealed class ServerTable
    {
        public List<JsonElement> data { get; } = new(DEFAULT_TABLE_SIZE);

        /// <summary>Null for a text that is blank or no array.</summary>
        public static ServerTable? CreateFromJSON(string? json)
        {
            if (json.IsNullOrWhiteSpace())
                return null;
            try
            {
                var table = new ServerTable();
                foreach (var row in JsonElement.Parse(json).EnumerateArray())
                    table.data.Add(row);
                return table;
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException)
            {
                LogError(e.Message);
                return null;
            }
        }
    }
}
