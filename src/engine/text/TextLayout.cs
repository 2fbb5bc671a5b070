/*
 * Lays out one text and keeps the result for drawing. Arrange parses the text into letters, then
 * breaks them into lines at smaller and smaller sizes until they fit the box or the smallest size
 * is reached. Draw paints the lines that the last Arrange left, so Arrange must come first. Letter
 * advances and line widths are shares of the font size, while Extent is in the units of the box.
 */
namespace Hexhold.Engine;

/// <summary>Breaks a text into lines, shrinks it to fit, and draws it. Work is redone only when the style changes.</summary>
internal sealed class TextLayout
{
    private const float LineHeight = 1.2f;
    private const float ShrinkStep = 0.95f;

    // Rounding must not make a text wrap or shrink in a box that was sized to it.
    private const float Slack = 1.002f;

    private readonly List<RichText.Letter> _letters = [];
    private readonly List<Line> _lines = [];
    private TextStyle _style;
    private float _size;

    /// <summary>The space that the lines take.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>Whether the text is too large for its box even at the smallest size.</summary>
    public bool Overflows { get; private set; }

    /// <summary>The font size that the text was shrunk to.</summary>
    public float Size => _size;

    /// <summary>
    /// Counts letters after the tags are taken out, spaces and line breaks included, as the visible
    /// count in Draw does.
    /// </summary>
    public int CharacterCount => _letters.Count;

    public TextLayout Arrange(TextStyle style)
    {
        if (style == _style)
            return this;
        // The size matters to parsing because absolute size tags are stored relative to it. A
        // change of box, wrapping or spacing reuses the letters.
        if ((style.Text, style.Size, style.Weight) != (_style.Text, _style.Size, _style.Weight))
            RichText.Parse(style.Text, style.Size, style.Weight, _letters);
        _style = style;
        // With size 20 and minimum 18 the tries are 20, 19, 18.05 and 18. A tenth of the wanted
        // size also ends the loop, which matters when the minimum is 0.
        for (_size = style.Size; ; _size = MathF.Max(style.MinSize, _size * ShrinkStep))
        {
            BreakLines();
            // One line may stand a little proud of a tight box: its capitals are far lower than the line.
            var height = _lines.Count > 1 ? Extent.Y - _size * 0.2f : _size * Font.CapHeight;
            Overflows =
                (style.Box.X > 0 && Extent.X > style.Box.X * Slack)
                || (style.Box.Y > 0 && height > style.Box.Y * Slack);
            if (!Overflows || _size <= MathF.Max(style.MinSize, style.Size / 10))
                return this;
        }
    }

    public void Draw(
        DrawList list,
        Rect area,
        Align align,
        Visual look,
        float outline,
        Color outlineColor,
        int visibleCount = int.MaxValue
    )
    {
        if (outline > 0)
        {
            // The outline shrinks with the text: 2 at size 20 becomes 1 at size 10.
            outline *= _size / _style.Size;
            var dropped = area with { Y = area.Y - outline * 0.4f };
            DrawGlyphs(
                list,
                dropped,
                align,
                outlineColor.WithAlpha(outlineColor.A * look.Alpha * look.Alpha),
                look.Material,
                outline,
                visibleCount
            );
        }
        DrawGlyphs(list, area, align, look.Color, look.Material, 0, visibleCount);
    }

    private void DrawGlyphs(
        DrawList list,
        Rect area,
        Align align,
        Color color,
        Material? material,
        float outline,
        int visibleCount
    )
    {
        var anchor = align.Share;
        // A vertical share of 1 puts the text against the area's top and 0 against its bottom. An
        // area of no size leaves the text around that point.
        var top = area.YMax - (area.Height - Extent.Y) * (1 - anchor.Y);
        foreach (var line in _lines)
        {
            var lineSize = _size * line.Scale;
            // The pen starts on the baseline, placed so that the capitals stand in the middle of
            // the line's height.
            var pen = new Vector2(
                area.X + (area.Width - line.Width * _size) * anchor.X,
                top - lineSize * (LineHeight + Font.CapHeight) / 2
            );
            // The limit counts from the start of the whole text, and the layout ignores it, so
            // letters keep their places as more are revealed.
            for (var i = line.First; i < line.End && i < visibleCount; i++)
            {
                var letter = _letters[i];
                var size = _size * letter.Scale;
                var paint = outline == 0 && letter.Color is { } tagged ? tagged.WithAlpha(tagged.A * color.A) : color;
                // The glyph's edge lies at 0.5, and an outline lowers that threshold. With outline
                // 1, size 10 and range 0.4 it is 0.5 - 1 / 4 = 0.25.
                if (letter.Character != ' ' && list.SetTextPaint(paint, material, 0.5f - outline / (size * Font.Range)))
                    list.AddRect(
                        Font.Page,
                        new Rect(pen + letter.Glyph.Box.Min * size, letter.Glyph.Box.Size * size),
                        letter.Glyph.Uv
                    );
                pen.X += letter.Glyph.Advance * size;
            }
            top -= lineSize * LineHeight * _style.LineSpacing;
        }
    }

    private void BreakLines()
    {
        _lines.Clear();
        Extent = Vector2.Zero;
        // Dividing the box by the font size lets the advances be summed unscaled.
        var limit = _style.Wrap && _style.Box.X > 0 ? _style.Box.X * Slack / _size : float.PositiveInfinity;
        var (first, lastSpace, width) = (0, -1, 0f);
        for (var i = 0; i < _letters.Count; i++)
        {
            var character = _letters[i].Character;
            if (character == ' ')
                lastSpace = i;
            width += _letters[i].Advance;
            // A word with no space before it on its line is never split, but runs past the limit.
            if (character != '\n' && (width <= limit || lastSpace <= first))
                continue;
            // Going back to the last space makes the letters after it count towards the next line.
            // The space or line break itself belongs to neither line.
            i = character == '\n' ? i : lastSpace;
            AddLine(first, i);
            (first, width) = (i + 1, 0);
        }
        AddLine(first, _letters.Count);
    }

    private void AddLine(int first, int end)
    {
        // An empty line gets scale 1, or it would have no height.
        var (width, scale) = (0f, first == end ? 1f : 0f);
        for (var i = first; i < end; i++)
            (width, scale) = (width + _letters[i].Advance, MathF.Max(scale, _letters[i].Scale));
        // Spacing applies from the second line on: two lines at size 10 and spacing 1.5 take 12 +
        // 18 = 30.
        var height = _size * scale * LineHeight * (_lines.Count == 0 ? 1 : _style.LineSpacing);
        _lines.Add(new Line(first, end, width, scale));
        Extent = new Vector2(MathF.Max(Extent.X, width * _size), Extent.Y + height);
    }

    private readonly record struct Line(int First, int End, float Width, float Scale);
}
