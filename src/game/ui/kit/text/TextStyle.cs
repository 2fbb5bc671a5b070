namespace Hexhold.UI;

/// <summary>The size and colour of a text. Vary one with `with`, as in `TextStyle.Body with { Size = 24 }`.</summary>
public readonly record struct TextStyle(float Size, Color Color, float Outline = 0f)
{
    // On parchment.
    public static readonly TextStyle Heading = new(34f, Theme.Ink);
    public static readonly TextStyle Body = new(28f, Theme.Ink);
    public static readonly TextStyle Small = new(22f, Theme.FaintInk);

    // On navy and over artwork.
    public static readonly TextStyle Title = new(44f, Theme.Cream, 3.5f);
    public static readonly TextStyle Gold = new(34f, Theme.Gold, 3f);
    public static readonly TextStyle Button = new(34f, Theme.Cream, 3f);
    public static readonly TextStyle Light = new(28f, Theme.Cream, 2.5f);
    public static readonly TextStyle LightSmall = new(22f, Theme.Cream, 2f);
}
