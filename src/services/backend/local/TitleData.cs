namespace Hexhold.Services;

/// <summary>The texts that the local backend serves to every player.</summary>
internal static class TitleData
{
    private static readonly Dictionary<string, string> Texts = new()
    {
        ["settings"] = "{}",
        ["market"] = """{"campaigns":[]}""",
        ["battlesupport"] = "{}",
    };

    public static DataResult Read(IReadOnlyList<string> keys, RatingLadder ladder)
    {
        var texts = Texts.Where(text => keys.Contains(text.Key)).ToDictionary();
        if (keys.Contains(RatingLadder.TableKey))
            texts[RatingLadder.TableKey] = ladder.WriteTable();
        return new(texts);
    }

    /// <summary>A number that changes when the text does: the 32-bit hash that clients take of their copy.</summary>
    public static long HashOf(string key) =>
        Texts.GetValueOrDefault(key, "").Aggregate(0, (hash, letter) => unchecked(hash * 31 + letter));
}
