/*
 * Reads the text tables row by row, with the key in the first cell and one text for each language
 * after it. The map of keys spans the tables, so a key repeated in another file is found too.
 */
using System.Text.RegularExpressions;

namespace Hexhold.Workbench;

/// <summary>Every key stands once, in every language, with the same placeholders and only characters that the font has.</summary>
internal sealed partial class TextTablesCheck : IContentCheck
{
    public IEnumerable<string> Run()
    {
        var homes = new Dictionary<string, string>();
        foreach (var file in Texts.TableFiles)
        {
            foreach (var cells in Content.ReadTable(file))
            {
                var (key, texts) = (cells[0], cells[1..]);
                // TryAdd keeps the first file, which the message then names.
                if (!homes.TryAdd(key, file))
                    yield return $"{file}: {key} stands in {homes[key]} already";
                if (texts.Length != Texts.Languages.Count || texts.Contains(""))
                    yield return $"{file}: {key} needs one text for each language";
                if (texts.Select(PlaceholdersOf).Distinct().Count() > 1)
                    yield return $"{file}: the placeholders of {key} differ between languages";
                foreach (
                    var character in string.Concat(texts)
                        .Distinct()
                        .Where(character => !char.IsWhiteSpace(character) && !Font.Has(character))
                )
                    yield return $"{file}: the font lacks '{character}' of {key}";
            }
        }
    }

    /// <summary>
    /// Reduces a text to its sorted, distinct placeholders, so word order and repetition do not
    /// matter. The pattern stops after the digits, so formats are ignored: "{1} of {0:0.0}" becomes
    /// "{0 {1".
    /// </summary>
    private static string PlaceholdersOf(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(match => match.Value).Distinct().Order());

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Placeholder();
}
