/*
 * Turns a picture font's characters into sprites that a text can place from its pen. Create finds
 * or adds the instance for a font and dummy sprite in a static cache, then prepares the glyphs
 * asked for; others are made when GetGlyph is told to create them. Pixel measures become world
 * units through the dummy sprite's pixels per unit.
 */
namespace Hexhold.UI;

/// <summary>
/// The glyphs of a font at the scale of its dummy sprite, made once and shared by every text that uses the pair.
/// </summary>
public sealed class SpriteFont
{
    private static readonly List<SpriteFont> Cache = [];

    private readonly Dictionary<int, SpriteGlyph> glyphs = [];

    private SpriteFont(PictureFont font, Sprite dummySprite)
    {
        (this.font, this.dummySprite) = (font, dummySprite);
        // HangFromPen takes pixelsPerUnit from dummySprite, so the properties must be set before
        // this.
        dummyGlyph = new(HangFromPen(dummySprite), dummySprite.WorldSize.X);
    }

    public PictureFont font { get; }

    /// <summary>Stands for the characters that the font lacks.</summary>
    public Sprite dummySprite { get; }
    public SpriteGlyph dummyGlyph { get; }
    public Texture texture => dummySprite.Texture;
    public float pixelsPerUnit => dummySprite.PixelsPerUnit;
    public float lineHeight => font.LineHeight / pixelsPerUnit;

    public static SpriteFont? Create(PictureFont? font, Sprite? dummySprite, string? requiredGlyphs = null)
    {
        if (font == null || dummySprite == null)
            return null;
        if (FindFontIndex(font, dummySprite) < 0)
            Cache.Add(new SpriteFont(font, dummySprite));
        var spriteFont = Cache[FindFontIndex(font, dummySprite)];
        spriteFont.AddSpriteGlyphs(requiredGlyphs);
        return spriteFont;
    }

    public static int FindFontIndex(PictureFont font, Sprite dummySprite) =>
        Cache.FindIndex(cached => cached.font == font && cached.dummySprite == dummySprite);

    /// <summary>
    /// Texts that already hold the instance keep using it; the next Create for the pair builds a
    /// new one.
    /// </summary>
    public static void ForgetFont(PictureFont font, Sprite dummySprite) =>
        Cache.RemoveAll(cached => cached.font == font && cached.dummySprite == dummySprite);

    public void AddSpriteGlyphs(string? str)
    {
        foreach (var character in str ?? "")
            AddSpriteGlyph(character);
    }

    public void AddSpriteGlyph(int unicode)
    {
        if (glyphs.ContainsKey(unicode))
            return;
        // A character without a picture gets a null sprite but still moves the pen: an advance of
        // 20 at 100 pixels per unit becomes 0.2.
        glyphs[unicode] = font.Characters.TryGetValue(unicode, out var entry)
            ? new(entry.Picture == null ? null : HangFromPen(entry.Picture), entry.Advance / pixelsPerUnit)
            : dummyGlyph;
    }

    /// <summary>
    /// Without autoCreate, a character not added before gives the dummy glyph even when the font
    /// has it.
    /// </summary>
    public SpriteGlyph GetGlyph(int unicode, bool autoCreate = false)
    {
        if (autoCreate)
            AddSpriteGlyph(unicode);
        return glyphs.GetValueOrDefault(unicode, dummyGlyph);
    }

    /// <summary>The same picture with its pivot at the top left, where the pen runs.</summary>
    private Sprite HangFromPen(Sprite picture)
    {
        // Brings the frame's left edge and top to zero: a frame from (-8, -10) to (8, 10) shifts
        // by (8, -10) and then runs from (0, -20) to (16, 0).
        var shift = -new Vector2(picture.Frame.XMin, picture.Frame.YMax);
        return new Sprite
        {
            Name = picture.Name,
            Texture = picture.Texture,
            Uv = picture.Uv,
            Frame = new Rect(picture.Frame.Min + shift, picture.Frame.Size),
            Painted = new Rect(picture.Painted.Min + shift, picture.Painted.Size),
            PixelsPerUnit = pixelsPerUnit,
        };
    }
}
