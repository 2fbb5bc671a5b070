/*
 * Fixes the colours that painters share, parsed from hex when the class is initialised.
 * Initialisers run from top to bottom, so the lists at the end, which read Blue, Grey, Purple and
 * others, must stay below them. A string that does not parse as a colour makes the whole class
 * fail to initialise.
 */
namespace Hexhold.Art;

/// <summary>The game's colours. The sun stands at the upper left; nothing is ever pure black.</summary>
public static class Palette
{
    public static readonly Color Ink = "#33202a";
    public static readonly Color White = "#fff";
    public static readonly Color Cream = "#fff8e6";
    /// <summary>
    /// Light mixes towards Sunlight and Shade towards Dusk, so a change to either moves the tones
    /// made through them.
    /// </summary>
    public static readonly Color Sunlight = "#fff8d8";
    public static readonly Color Dusk = "#35214f";

    /// <summary>
    /// Sides reads Blue, Red and Grey again, so a new value here also recolours a side.
    /// </summary>
    public static readonly Color Blue = "#2f7de1";
    public static readonly Color Red = "#dc3f36";
    public static readonly Color Grey = "#9a9aa0";
    public static readonly Color Green = "#5cb82e";
    public static readonly Color Purple = "#a552e0";
    public static readonly Color Orange = "#f59a23";
    public static readonly Color Navy = "#2b3352";
    public static readonly Color Parchment = "#f6e7c4";

    public static readonly Color Stone = "#e6d8bb";
    public static readonly Color Plaster = "#fdedc4";
    public static readonly Color Wood = "#c88846";
    public static readonly Color Beam = "#75472b";
    public static readonly Color Thatch = "#e5b34c";
    public static readonly Color Tile = "#d9793c";
    public static readonly Color Steel = "#b8c7d8";
    public static readonly Color Gold = "#f7bd36";
    public static readonly Color Skin = "#f5bd8e";
    public static readonly Color Leather = "#8d5632";

    public static readonly Color Grass = "#8dbf4a";
    public static readonly Color Dirt = "#dfbb7c";
    public static readonly Color Shallows = "#7fe0d6";
    public static readonly Color Water = "#3db2cf";
    public static readonly Color Sea = "#2a86bd";

    /// <summary>
    /// The stops are bare, so they lie at 0, .5 and 1 down the box, and the middle one becomes
    /// Base.
    /// </summary>
    public static readonly Paint Brass = Vertical("#fff0b0", "#eab444", "#a9671f");

    /// <summary>The player, the enemy and the neutrals, with the words that name their sprites.</summary>
    public static readonly IReadOnlyList<(string Name, Color Color)> Sides =
    [
        ("blue", Blue),
        ("red", Red),
        ("grey", Grey),
    ];

    /// <summary>From common to legendary.</summary>
    public static readonly IReadOnlyList<Color> Rarities = [Grey, Green, "#2f8fe8", Purple, Orange];
}
