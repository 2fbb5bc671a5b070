using System.Globalization;

namespace Hexhold.Engine;

/// <summary>The baked typeface, stored as distances to the glyphs' edges so that it is sharp at every size.</summary>
public static class Font
{
    private static readonly Dictionary<(FontWeight, char), Glyph> _glyphs = [];

    static Font()
    {
        var (em, sheet) = (1f, default(Rect));
        foreach (var cells in Content.ReadTable("baked/font.tsv"))
        {
            var n = Array.ConvertAll(cells[1..], cell => float.Parse(cell, CultureInfo.InvariantCulture));
            if (cells[0] == "font")
            {
                (em, RangeInTexels) = (n[0], 2 * n[1]);
                (Range, CapHeight) = (RangeInTexels / em, n[4] / em);
                var sprite = Sprites.Get("ui/font");
                (Page, sheet) = (sprite.Texture, sprite.Uv);
                continue;
            }
            var box = new Rect(n[6] / em, (n[7] - n[5]) / em, n[4] / em, n[5] / em);
            var uv = new Rect(
                sheet.X + n[2] / Page!.Width,
                sheet.YMax + (n[3] + n[5]) / Page.Height,
                n[4] / Page.Width,
                -n[5] / Page.Height
            );
            _glyphs[((FontWeight)(int)n[0], (char)n[1])] = new Glyph(box, uv, n[8] / em);
        }
    }

    /// <summary>The interface's page, which holds the glyphs. Null until the content is baked.</summary>
    public static Texture? Page { get; }

    /// <summary>The distance that the stored values span, from fully outside to fully inside.</summary>
    public static float RangeInTexels { get; }

    /// <summary>That distance as a share of the font size.</summary>
    internal static float Range { get; } = 0.4f;

    internal static float CapHeight { get; } = 0.73f;

    internal static Glyph GlyphOf(char character, FontWeight weight)
    {
        if (char.IsWhiteSpace(character))
            character = ' ';
        if (_glyphs.TryGetValue((weight, character), out var glyph))
            return glyph;
        if (Page is not null && character != ' ')
            MissingContent.Report("glyph", $"U+{(int)character:X4}");
        return character != ' ' && _glyphs.TryGetValue((weight, '?'), out glyph)
            ? glyph
            : new Glyph(default, default, 0.25f);
    }

    /// <summary>Whether the character can be shown.</summary>
    public static bool Has(char character) => character == ' ' || _glyphs.ContainsKey((FontWeight.Bold, character));
}
