/*
 * Carries the condition and the look that an editor applies to a field; the class itself evaluates
 * nothing. Both constructors end in the first one: the second only turns an operator string into
 * the enum. Colours arrive as text because attribute arguments must be constants, and ParseHtml
 * turns them into Color values.
 */
namespace Hexhold.DevTools;

/// <summary>Asks an editor to hide, disable, colour or rename a field while another member has, or lacks, a value.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class AlterIfAttribute : Attribute
{
    public string MemberName;
    public object? TargetValue;
    public CompareOperations CompareOperation;
    public bool Hide;
    public bool Disable;
    public Color Color;
    public string? Label;
    public bool RelativeSearch;
    public string? BoxStyle;
    public Color BoxColor;

    /// <param name="color">Written as in HTML; it replaces the three channels.</param>
    public AlterIfAttribute(
        string memberName,
        object? targetValue,
        CompareOperations compareOperation = CompareOperations.Equal,
        bool hide = false,
        bool disable = false,
        float r = 1,
        float g = 1,
        float b = 1,
        string? color = null,
        string? label = null,
        bool relativeSearch = false,
        string? boxStyle = null,
        string? boxColor = null
    )
    {
        (MemberName, TargetValue, CompareOperation) = (memberName, targetValue, compareOperation);
        (Hide, Disable, Label, RelativeSearch, BoxStyle) = (hide, disable, label, relativeSearch, boxStyle);
        // A readable text wins over r, g and b; a missing or unreadable one falls back to them,
        // which by default gives white.
        Color = ParseHtml(color, nameof(color)) ?? new Color(r, g, b);
        // Without a readable text the box colour is clear, not white as for the field.
        BoxColor = ParseHtml(boxColor, nameof(boxColor)) ?? Color.Clear;
    }

    /// <param name="compareOperation">"==" or "!=".</param>
    public AlterIfAttribute(
        string memberName,
        string compareOperation,
        object? targetValue,
        bool hide = false,
        bool disable = false,
        float r = 1,
        float g = 1,
        float b = 1,
        string? color = null,
        string? label = null,
        bool relativeSearch = false,
        string? boxStyle = null,
        string? boxColor = null
    )
        : this(
            memberName,
            targetValue,
            ToOperation(compareOperation),
            hide,
            disable,
            r,
            g,
            b,
            color,
            label,
            relativeSearch,
            boxStyle,
            boxColor
        ) { }

    public enum CompareOperations
    {
        Equal = 0,
        NotEqual = 1,
    }

    /// <summary>
    /// Attribute constructors run when reflection reads the attribute, so a wrong operator compiles
    /// and throws only then.
    /// </summary>
    public static CompareOperations ToOperation(string compareOperation) =>
        compareOperation switch
        {
            "==" => CompareOperations.Equal,
            "!=" => CompareOperations.NotEqual,
            _ => throw new ArgumentException($"'{compareOperation}' is neither == nor !=", nameof(compareOperation)),
        };

    /// <summary>Reads "#rgb" or "#rrggbb", either with an alpha too, or a colour's name.</summary>
    private static Color? ParseHtml(string? text, string argument)
    {
        // No text is a normal case, so it returns null without logging.
        if (string.IsNullOrWhiteSpace(text))
            return null;
        // Up to four digits are the short form, and each is doubled: "#f80" becomes "ff8800", and
        // "#f808" becomes "ff880088". Text that fails to parse falls through to the name lookup.
        if (
            text is ['#', .. var digits]
            && Color.TryParse(
                digits.Length <= 4 ? string.Concat(digits.Select(digit => $"{digit}{digit}")) : digits,
                out var color
            )
        )
            return color;
        // FromName does not throw on an unknown name but returns a colour that is not a known one,
        // hence the test. Its channels run from 0 to 255 and are scaled to 0 to 1.
        if (System.Drawing.Color.FromName(text) is { IsKnownColor: true } named)
            return new Color(named.R / 255f, named.G / 255f, named.B / 255f, named.A / 255f);
        // Logged rather than thrown, so a mistyped colour costs only that colour and not the whole
        // attribute.
        Log.Error($"Invalid HTML color format {argument}: {text}");
        return null;
    }
}
