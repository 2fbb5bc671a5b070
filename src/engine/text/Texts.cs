using System.Globalization;

namespace Hexhold.Engine;

/// <summary>The interface's texts by key, in the chosen language.</summary>
public static class Texts
{
    private const string Folder = "text/interface";

    private static readonly Dictionary<string, string[]> _table = ReadTables();
    private static int _column;

    public static event Action? LanguageChanged;

    /// <summary>In the order of the tables' columns.</summary>
    public static IReadOnlyList<Language> Languages { get; } =
    [new("en", "English", count => count == 1 ? 0 : 1), new("ru", "Русский", RussianPluralForm)];

    /// <summary>The code of the language in use.</summary>
    public static string Language => Languages[_column].Code;

    /// <summary>The code used in place of one that the game does not speak.</summary>
    public static string DefaultLanguage { get; set; } = "en";

    /// <summary>The code of the system's language, if the game speaks it.</summary>
    public static string? DeviceLanguage =>
        ColumnOf(Application.SystemLanguage) < 0 ? null : Application.SystemLanguage;

    /// <summary>The paths of the tables within the content folder.</summary>
    public static IEnumerable<string> TableFiles =>
        Directory.Exists(Content.PathOf(Folder))
            ? Directory
                .GetFiles(Content.PathOf(Folder), "*.tsv")
                .Order(StringComparer.Ordinal)
                .Select(path => $"{Folder}/{Path.GetFileName(path)}")
            : [];

    public static bool Has(string key) => _table.ContainsKey(key);

    /// <summary>The text; for an unknown key, which is then listed in <see cref="MissingContent"/>, the key itself.</summary>
    public static string Get(string key)
    {
        if (_table.TryGetValue(key, out var texts) && texts.Length > 0)
            return texts[_column < texts.Length ? _column : 0];
        MissingContent.Report("text", key);
        return key;
    }

    /// <summary>The text with its placeholders filled.</summary>
    public static string Format(string key, params object?[] arguments) =>
        string.Format(CultureInfo.InvariantCulture, Get(key), arguments);

    /// <summary>The key of the form that goes with a count: the key, "_" and the form's number.</summary>
    public static string PluralKey(string key, int count) => $"{key}_{Languages[_column].PluralForm(count)}";

    /// <summary>Switches the tables; an unknown code gives <see cref="DefaultLanguage"/>.</summary>
    public static void SetLanguage(string code)
    {
        var column = ColumnOf(code) is >= 0 and var known ? known : Math.Max(ColumnOf(DefaultLanguage), 0);
        if (column == _column)
            return;
        _column = column;
        LanguageChanged?.Invoke();
    }

    internal static void Reset() => (_column, DefaultLanguage, LanguageChanged) = (0, "en", null);

    private static int ColumnOf(string code) => Languages.Select(language => language.Code).ToList().IndexOf(code);

    private static int RussianPluralForm(int count) =>
        (Math.Abs(count % 100), Math.Abs(count % 10)) switch
        {
            (>= 11 and <= 14, _) => 2,
            (_, 1) => 0,
            (_, >= 2 and <= 4) => 1,
            _ => 2,
        };

    private static Dictionary<string, string[]> ReadTables()
    {
        var table = new Dictionary<string, string[]>();
        foreach (var cells in TableFiles.SelectMany(Content.ReadTable))
            table[cells[0]] = Array.ConvertAll(cells[1..], text => text.Replace("\\n", "\n"));
        return table;
    }
}
