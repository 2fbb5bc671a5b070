using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Engine;

/// <summary>Draws a text with the tags color, size and b. A side of its rectangle that is 0 sets no limit.</summary>
public class Label : Graphic
{
    private const float DefaultShrink = 0.65f;

    private readonly TextLayout _shown = new();
    private TextLayout? _natural;
    private TextLayout? _wrapped;
    private string _text = "";

    public static Color DefaultOutlineColor { get; } = Color.Hex("#2c1a22");

    /// <summary>Setting it ends the use of <see cref="Key"/>.</summary>
    [AllowNull]
    public string Text
    {
        get => Key is null ? _text : Texts.Get(Key);
        set => (_text, Key) = (value ?? "", null);
    }

    /// <summary>Shows the text of this key, in whichever language is chosen.</summary>
    public string? Key { get; set; }

    public float FontSize { get; set; } = 28;

    /// <summary>How far the text may shrink to fit. Until set, to about two thirds.</summary>
    public float MinFontSize
    {
        get => field > 0 ? field : FontSize * DefaultShrink;
        set;
    }

    public FontWeight Weight { get; set; }

    public Align Align { get; set; }

    /// <summary>Breaks lines at spaces.</summary>
    public bool Wrap { get; set; }

    /// <summary>The thickness of the outline, in pixels.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = DefaultOutlineColor;

    public float LineSpacing { get; set; } = 1;

    /// <summary>Later characters keep their place but are not drawn.</summary>
    public int MaxVisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>Without the tags.</summary>
    public int CharacterCount => Shown.CharacterCount;

    /// <summary>At full font size: the width without wrapping, and the height at the present width.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            var natural = (_natural ??= new TextLayout()).Arrange(Style(FontSize, Vector2.Zero)).Extent;
            return Wrap
                ? natural.WithY((_wrapped ??= new TextLayout()).Arrange(Style(FontSize, Rect.Size.WithY(0))).Extent.Y)
                : natural;
        }
    }

    /// <summary>Whether the text is too large for the rectangle even when shrunk.</summary>
    public bool Overflows => Shown.Overflows;

    /// <summary>The font size at which the text is drawn, after shrinking to fit.</summary>
    public float ShownSize => Shown.Size;

    private TextLayout Shown => _shown.Arrange(Style(MinFontSize, Rect.Size));

    public override void Draw(DrawList list) =>
        Shown.Draw(list, Rect.LocalRect, Align, this, Outline, OutlineColor, MaxVisibleCharacters);

    private TextStyle Style(float minSize, Vector2 box) => new(Text, FontSize, minSize, Weight, Wrap, LineSpacing, box);
}
