using System.Text.RegularExpressions;

namespace Hexhold.UI;

/// <summary>
/// Reads the table of names and descriptions: a free column, three key columns, then one column per language.
/// </summary>
internal static partial class LocalizationTable
{
    private const int KeyColumns = 3;

    public static Dictionary<string, string> Parse(string table, int languageIndex)
    {
        var texts = new Dictionary<string, string>();
        var lines = table.Split("\r\n");
        var columns = Fields(lines[0]).Length;
        var key = new string[KeyColumns];

        foreach (var fields in lines.Skip(1).Select(Fields))
        {
            // Lines are aligned to the header by their end.
            var start = fields.Length - columns + 1;
            if (start < 0 || start + KeyColumns > fields.Length)
                continue;
            for (var i = 0; i < KeyColumns; i++)
            {
                // An empty key cell repeats the one above it.
                if (fields[start + i].Length > 0)
                    key[i] = fields[start + i];
            }
            if (fields.ElementAtOrDefault(start + KeyColumns + languageIndex) is { } value)
                texts.TryAdd(string.Concat(key), value);
        }
        return texts;
    }

    private static string[] Fields(string line) => [.. Field().Matches(line).Select(match => match.Groups[2].Value)];

    [GeneratedRegex("(?:^|,)(?=[^\"]|(\")?)\"?((?(1)[^\"]*|[^,\"]*))\"?(?=,|$)", RegexOptions.Multiline)]
    private static partial Regex Field();
}
