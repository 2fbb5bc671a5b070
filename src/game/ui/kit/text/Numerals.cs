using System.Globalization;

namespace Hexhold.UI;

/// <summary>How the screens write numbers.</summary>
public static class Numerals
{
    /// <summary>At most seven significant digits and no trailing zeros.</summary>
    public static string Of(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    public static string Of(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>In thousands from five digits on, rounded down, for places where room is short.</summary>
    public static string Short(int value) => value < 10_000 ? Of(value) : $"{Of(value / 1000)}K";

    public static string Pair(int have, int of) => $"{Of(have)} / {Of(of)}";

    public static string Pair(float have, float of) => $"{Of(have)} / {Of(of)}";

    public static string Level(int level) => $"{Texts.Get("Level")} {Of(level)}";

    /// <summary>The share of a whole; nothing is a share of nothing.</summary>
    public static float Share(float part, float whole) => whole > 0 ? part / whole : 0;

    /// <summary>Fills the bar to the share and writes both numbers on it.</summary>
    public static void ShowShare(this UIProgressBar bar, float have, float of)
    {
        bar.text = Pair(have, of);
        bar.value = Share(have, of);
    }

    /// <summary>A hero's way to the next level. What he has beyond it waits for his next gain, so the bar is full.</summary>
    public static string Experience(float amount, int needed) => $"{MathF.Min(amount, needed):F0}/{needed}";
}
