/*
 * Formats durations, plural words, letter case and colour tags for display, and reads whole
 * numbers out of text. The clock methods share RoundToMilliseconds and then cut off what is left
 * below a second. The day formats build on the plain clock, and plural words come from the text
 * table before their letter case is applied.
 */
namespace Hexhold.App;

public static partial class Helper
{
    private const int SecondsPerDay = 86_400;

    public static string ConvertDateTo_HHMMSS(double timeSeconds)
    {
        // Rounding first hides floating-point noise: 59.9996 becomes 00:01:00, while 59.9994 stays
        // 00:00:59. Hours run past 24, so 90000 gives 25:00:00.
        var time = RoundToMilliseconds(timeSeconds);
        return $"{(long)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";
    }

    /// <summary>Minutes and seconds; whole hours are dropped.</summary>
    public static string ConvertDateTo_MMSS(double timeSeconds)
    {
        var time = RoundToMilliseconds(timeSeconds);
        return $"{time.Minutes:D2}:{time.Seconds:D2}";
    }

    public static string ConvertDateTo_DDHHMMSS(double timeSeconds)
    {
        // Exactly one day still shows as 24:00:00; 86401 gives 01:00:00:01.
        if (timeSeconds <= SecondsPerDay)
            return ConvertDateTo_HHMMSS(timeSeconds);
        var time = RoundToMilliseconds(timeSeconds);
        return $"{time.Days:D2}:{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";
    }

    /// <summary>"2 days 01:00:00" or "2d 01:00:00"; under a day, the clock part alone.</summary>
    public static string ConvertDateTo_Days_HHMMSS(
        double timeSeconds,
        bool usePluralDays = false,
        LetterCase dayLetterCase = LetterCase.Original
    )
    {
        // The cast drops the fraction before the split, so 176400.9 yields 2 days and a rest of
        // 3600, shown as 01:00:00.
        var days = Math.DivRem((long)timeSeconds, SecondsPerDay, out var rest);
        var clock = ConvertDateTo_HHMMSS(rest);
        if (days < 1)
            return clock;
        var unit = usePluralDays
            ? " " + LocalizePluralForm("day", (int)days, dayLetterCase)
            : ApplyLetterCase(Texts.Get("Measure.Day.abbr"), dayLetterCase);
        return $"{days}{unit} {clock}";
    }

    public static string LocalizePluralForm(
        string? entityKey,
        int count,
        LetterCase letterCase = LetterCase.Original,
        GrammaticalCase grammaticalCase = GrammaticalCase.Nominative
    ) => GetLocalizedPluralForm(entityKey, count, letterCase, grammaticalCase);

    public static string GetLocalizedPluralForm(
        string? entityKey,
        int count,
        LetterCase letterCase,
        GrammaticalCase grammaticalCase
    )
    {
        if (string.IsNullOrEmpty(entityKey))
            return "<empty>";
        var suffix = grammaticalCase == GrammaticalCase.Accusative ? "_A" : "";
        // For "day" in the accusative the key starts from PluralForm_day_A. If the text table
        // lacks the resulting key, the caller gets "<day>" instead of an exception.
        var key = Texts.PluralKey($"PluralForm_{entityKey}{suffix}", count);
        return Texts.Has(key) ? ApplyLetterCase(Texts.Get(key), letterCase) : $"<{entityKey}>";
    }

    public static string ApplyLetterCase(string s, LetterCase letterCase) =>
        letterCase switch
        {
            LetterCase.CapitalizeFirstChar => CapitalizeFirstChar(s),
            LetterCase.CapitalizeEveryWord => CapitalizeEveryWord(s),
            LetterCase.UppercaseAll => s.ToUpperInvariant(),
            LetterCase.LowercaseAll => s.ToLowerInvariant(),
            _ => s,
        };

    public static string CapitalizeFirstChar(string s) =>
        string.IsNullOrEmpty(s) ? s : char.ToUpperInvariant(s[0]) + s[1..];

    /// <summary>
    /// Only white space starts a new word, so "a-b c" becomes "A-b C"; the other letters keep their
    /// case.
    /// </summary>
    public static string CapitalizeEveryWord(string s) =>
        string.IsNullOrEmpty(s)
            ? s
            : string.Concat(
                s.Select((letter, i) => i == 0 || char.IsWhiteSpace(s[i - 1]) ? char.ToUpperInvariant(letter) : letter)
            );

    public static string TextToColor(string? value, Color color) => $"<color=#{color.ToHex()}>{value}</color>";

    public static string ToHexString(byte[] bytes) => Convert.ToHexString(bytes);

    /// <summary>Reads the first whole number in a text, skipping whatever precedes it. Allocates nothing.</summary>
    public static bool TryConvertToLongUnsafe(string? source, out long result, bool ignoreSign = false)
    {
        // On overflow the method returns false but leaves the digits read so far in result, so
        // callers must check the return value first.
        result = 0;
        var negative = false;
        var hasDigits = false;
        foreach (var letter in source.AsSpan())
        {
            if (char.IsAsciiDigit(letter))
            {
                // Negative numbers are built downwards so that long.MinValue can be reached, and
                // Int128 keeps the step from overflowing before the range check. "ab-12c3" goes
                // through -1 to -12 and stops at the c.
                var next = (Int128)result * 10 + (negative ? '0' - letter : letter - '0');
                if (next > long.MaxValue || next < long.MinValue)
                    return false;
                result = (long)next;
                hasDigits = true;
            }
            else if (negative || hasDigits)
                break;
            else
                negative = letter == '-' && !ignoreSign;
        }
        return hasDigits;
    }

    private static TimeSpan RoundToMilliseconds(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
}
