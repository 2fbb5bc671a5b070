/*
 * Lays out a string with one child sprite renderer per character. Setting the text, font or a
 * measure goes through Relayout to PrintText, which fetches the shared SpriteFont if the one held
 * no longer matches, adds missing renderers, places the glyphs and hides the renderers left over.
 * Colour, material and sorting go through Restyle, which leaves the layout alone. Renderers are
 * kept for reuse, so their list does not shrink.
 */
namespace Hexhold.UI;

/// <summary>One line of text as a row of sprites, so that it sorts and batches like the sprites around it.</summary>
public sealed class SpriteText : Component
{
    private const string _const_goNamePrefix = "SpriteText_char";

    private readonly List<SpriteRenderer> _renderers = [];
    private SpriteFont? _spriteFont;

    public string? text
    {
        get;
        set => Relayout(ref field, value ?? "");
    } = "";
    public Vector3 offset
    {
        get;
        set => Relayout(ref field, value);
    }
    public float zSortingStep
    {
        get;
        set => Relayout(ref field, value);
    } = -0.1f;
    public float characterSize
    {
        get;
        set => Relayout(ref field, value);
    } = 1f;
    public float characterSpacing
    {
        get;
        set => Relayout(ref field, value);
    } = 1f;
    public float lineSpacing
    {
        get;
        set => Relayout(ref field, value);
    } = 1f;
    public Align anchor
    {
        get;
        set => Relayout(ref field, value);
    } = Align.TopLeft;
    public PictureFont? font
    {
        get;
        set => Relayout(ref field, value);
    }
    public Sprite? dummyGlyph
    {
        get;
        set => Relayout(ref field, value);
    }

    public Color color
    {
        get;
        set => Restyle(ref field, value);
    } = Color.White;
    public Material? material
    {
        get;
        set => Restyle(ref field, value);
    }
    public SortingLayer sortingLayerID
    {
        get;
        set => Restyle(ref field, value);
    } = SortingLayer.Default;
    public int sortingOrder
    {
        get;
        set => Restyle(ref field, value);
    }

    /// <summary>
    /// PlaceGlyphs takes the two ends from the sprites of the first and last characters, with
    /// characterSize applied.
    /// </summary>
    public float minX { get; private set; }
    public float maxX { get; private set; }
    public float totalWidth => maxX - minX;

    protected override void OnCreate() => PrintText();

    public void Init() => _spriteFont = SpriteFont.Create(font, dummyGlyph, text);

    /// <summary>Makes sure that there is a renderer for each character.</summary>
    public void PrepareRenderers()
    {
        while (_renderers.Count < text!.Length)
        {
            var name = _const_goNamePrefix + _renderers.Count;
            // A child already under this name is taken over instead of adding a second one.
            var renderer = (Object.Find(name) ?? Object.AddChild(name)).GetOrAdd<SpriteRenderer>();
            Style(renderer);
            _renderers.Add(renderer);
        }
    }

    public void PrintText()
    {
        // Without a font or dummy sprite Create gives null, so nothing is shown and each later
        // call tries again.
        if (_spriteFont == null || _spriteFont.font != font || _spriteFont.dummySprite != dummyGlyph)
            Init();
        PrepareRenderers();
        (minX, maxX) = (0f, 0f);
        var shown = _spriteFont == null ? 0 : PlaceGlyphs(_spriteFont, text!);
        // When "abc" becomes "a", renderers 1 and 2 are hidden here.
        for (var i = shown; i < _renderers.Count; i++)
            _renderers[i].Object.SetActive(false);
    }

    private int PlaceGlyphs(SpriteFont glyphs, string line)
    {
        var width = 0f;
        // The width must be known before the first glyph is placed, to align the line. This pass
        // also creates the glyphs that the loop below fetches.
        foreach (var character in line)
            width += glyphs.GetGlyph(character, true).advance;
        // A width of 3 with a Share.X of 0.5 starts at -1.5. Glyphs hang below the pen, so a
        // Share.Y of 1 puts the line's top at zero and 0 lifts it by a whole line.
        var start = new Vector2(-width * anchor.Share.X, glyphs.lineHeight * lineSpacing * (1f - anchor.Share.Y));
        var pen = ((start + offset.XY) * characterSize).ToVector3(offset.Z);

        for (var i = 0; i < line.Length; i++)
        {
            var (sprite, advance) = glyphs.GetGlyph(line[i]);
            var renderer = _renderers[i];
            renderer.Object.SetActive(sprite != null);
            if (sprite != null)
            {
                renderer.Sprite = sprite;
                renderer.Object.LocalPosition = pen;
                renderer.Object.LocalScale = new Vector3(characterSize);
                // Each visible glyph moves the next one's depth by a step; blanks take none.
                pen.Z += zSortingStep;
                if (i == 0)
                    minX = sprite.Bounds.Min.X * characterSize + pen.X;
                if (i == line.Length - 1)
                    maxX = sprite.Bounds.Max.X * characterSize + pen.X;
            }
            pen.X += advance * characterSize * characterSpacing;
        }
        return line.Length;
    }

    private void Relayout<T>(ref T setting, T value)
    {
        // Stored first, because PrintText reads the settings back through the properties. Setting
        // an equal value lays the text out again too.
        setting = value;
        // An initialiser sets these before the component has an object.
        if (Object is not null)
            PrintText();
    }

    private void Restyle<T>(ref T setting, T value)
    {
        setting = value;
        foreach (var renderer in _renderers)
            Style(renderer);
    }

    private void Style(SpriteRenderer renderer) =>
        (renderer.Color, renderer.Material, renderer.SortingLayer, renderer.SortingOrder) = (
            color,
            material,
            sortingLayerID,
            sortingOrder
        );
}
