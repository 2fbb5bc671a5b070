namespace Hexhold.UI;

/// <summary>The colours of the interface.</summary>
public static class Theme
{
    public static readonly Color Navy = Color.Hex("#2b3352");
    public static readonly Color Parchment = Color.Hex("#f6e7c4");
    public static readonly Color Outline = Color.Hex("#33202a");

    /// <summary>Text on parchment.</summary>
    public static readonly Color Ink = Color.Hex("#5a3822");
    public static readonly Color FaintInk = Color.Hex("#6b472a");
    public static readonly Color GoodInk = Color.Hex("#256b0e");
    public static readonly Color BadInk = Color.Hex("#b3241d");

    /// <summary>Text on navy and over artwork.</summary>
    public static readonly Color Cream = Color.Hex("#fff8e6");
    public static readonly Color Mist = Color.Hex("#b9c8ee");
    public static readonly Color Gold = Color.Hex("#ffc93f");
    public static readonly Color Good = Color.Hex("#8fe04a");
    public static readonly Color Bad = Color.Hex("#ff6a5c");

    /// <summary>Laid over the blurred scene behind a popup.</summary>
    public static readonly Color Backdrop = Color.Hex("#8d8aa8");

    /// <summary>By <see cref="UIColor"/>: the name of the colour in sprite names.</summary>
    private static readonly string[] ColorNames =
    [
        "grey",
        "brown",
        "green",
        "blue",
        "purple",
        "orange",
        "yellow",
        "red",
    ];

    /// <summary>By <see cref="UIColor"/>: the outline of text on that colour.</summary>
    public static IReadOnlyList<Color> TextOutlines { get; } =
    [
        .. new[] { "#4a4652", "#4a2a18", "#1f5412", "#173a78", "#4a2175", "#7a3a0c", "#7a4e08", "#6e1518" }.Select(
            Color.Hex
        ),
    ];

    /// <summary>One sprite for each <see cref="UIColor"/>, such as "ui/button_" + "green".</summary>
    public static IReadOnlyList<Sprite> Palette(string prefix) =>
        [.. ColorNames.Select(name => Sprites.Get(prefix + name))];

    public static string SpriteName(string prefix, UIColor color) => prefix + ColorNames[(int)color];
}
