namespace Hexhold.UI;

/// <summary>
/// The widget kit: every method adds a themed child to a rectangle and returns it for further placing.
/// </summary>
public static partial class Kit
{
    /// <summary>No text is smaller, nor shrinks below it to fit its box: 15 pixels in a window of 1280 by 720.</summary>
    public const float SmallestText = 22f;

    /// <summary>A line of text from the tables, which follows the language and shrinks to fit.</summary>
    public static Label AddText(
        this RectObject parent,
        string name,
        string key,
        TextStyle style,
        float width,
        Align align = Align.Center
    )
    {
        var label = parent.AddValue(name, "", style, width, align);
        if (key.Length > 0)
            label.Key = key;
        return label;
    }

    /// <summary>A line of text that code fills in.</summary>
    public static Label AddValue(
        this RectObject parent,
        string name,
        string text,
        TextStyle style,
        float width,
        Align align = Align.Center
    )
    {
        var label = parent.AddLabel(name, text, style.Size).Sized(width, style.Size * 1.4f).Styled(style);
        label.Align = align;
        label.Wrap = false;
        return label;
    }

    /// <summary>Wrapping text; with an empty key, code fills it in.</summary>
    public static Label AddParagraph(
        this RectObject parent,
        string name,
        string key,
        TextStyle style,
        float width,
        float height,
        Align align = Align.Center
    )
    {
        var label = parent.AddText(name, key, style, width, align).Sized(width, height);
        label.Wrap = true;
        return label;
    }

    public static Label Styled(this Label label, TextStyle style)
    {
        label.FontSize = MathF.Max(style.Size, SmallestText);
        label.MinFontSize = SmallestText;
        label.Color = style.Color;
        label.Outline = style.Outline;
        label.OutlineColor = Theme.Outline;
        label.Weight = FontWeight.Bold;
        return label;
    }

    /// <summary>A picture fitted into a square; with no sprite name, code fills it in.</summary>
    public static Image AddIcon(this RectObject parent, string name, string? sprite, float size) =>
        parent
            .AddRect(name)
            .Sized(size, size)
            .Add(new Image { Sprite = Sprites.Get(sprite ?? "ui/clear"), PreserveAspect = true });

    /// <summary>
    /// A nine-sliced plate, such as "ui/inset", "ui/card", "ui/row", "ui/navy" or "ui/pill", to put things on.
    /// </summary>
    public static RectObject AddPanel(this RectObject parent, string name, string sprite, float width, float height) =>
        parent.AddImage(name, sprite).Sized(width, height).Rect;

    public static Image Tinted(this Image image, Color color)
    {
        image.Color = color;
        return image;
    }

    /// <summary>Makes the rectangle stop clicks, so that they do not reach what lies behind it.</summary>
    public static RectObject Solid(this RectObject rect)
    {
        if (rect.Get<Graphic>() is { } graphic)
            graphic.RaycastTarget = true;
        else
            rect.Add<HitArea>();
        return rect;
    }

    /// <summary>Dims what lies behind a popup that takes no picture of it, and keeps clicks from it.</summary>
    public static RectObject AddShade(this RectObject root, float alpha)
    {
        const float Reach = 6000f;
        var shade = root.AddImage("Shade").Stretch(-Reach).Tinted(Theme.Outline.WithAlpha(alpha)).Rect.Solid();
        shade.SiblingIndex = 0;
        return shade;
    }

    /// <summary>Lines its children up from left to right, and is as wide as they are.</summary>
    public static RectObject AddRow(this RectObject parent, string name, float spacing, float height)
    {
        var row = parent.AddRect(name).Sized(0f, height);
        row.Add(new RowLayout { Spacing = spacing, Alignment = Align.Center });
        row.Add(new SizeFitter { Horizontal = true });
        return row;
    }

    /// <summary>Stacks its children from top to bottom, and is as high as they are.</summary>
    public static RectObject AddColumn(this RectObject parent, string name, float spacing, float width)
    {
        var column = parent.AddRect(name).Sized(width, 0f);
        column.Add(new ColumnLayout { Spacing = spacing, Alignment = Align.Top });
        column.Add(new SizeFitter { Vertical = true });
        return column;
    }

    /// <summary>A title ribbon: blue, red, green, purple, grey (<see cref="UIColor.White"/>) or gold.</summary>
    public static UIRibbon AddRibbon(
        this RectObject parent,
        string name,
        string key,
        float width = 720f,
        UIColor color = UIColor.Blue
    )
    {
        var image = parent.AddImage(name, "ui/ribbon").Sized(width, 130f);
        string[] suffixes = ["", "_grey", "_green", "", "_purple", "_gold", "_gold", "_red"];
        return image.Object.Add(
            new UIRibbon
            {
                _colorImage = image,
                _label = image.Rect.AddText("Title", key, TextStyle.Title, width - 320f).At(0f, 14f),
                _listSprites = [.. suffixes.Select(suffix => Sprites.Get("ui/ribbon" + suffix))],
                _listTextMats = Theme.TextOutlines,
                color = color,
            }
        );
    }

    /// <summary>Makes a click on the element open a bubble with the text of the key.</summary>
    public static RectObject WithHint(this RectObject rect, string key)
    {
        rect.Solid().Add(new HintAgent { key = key });
        return rect;
    }

    /// <summary>A player of one sound, for code to set off.</summary>
    public static Sounds.SoundPlayer AddSound(this SceneObject owner, string clip) =>
        owner.Add(new Sounds.SoundPlayer { sounds = [AudioClips.Get(clip)] });

    /// <summary>Attaches a detached part, such as a built template, and returns it.</summary>
    public static T Holding<T>(this SceneObject parent, T part)
        where T : Component
    {
        part.Object.SetParent(parent, false);
        return part;
    }
}
