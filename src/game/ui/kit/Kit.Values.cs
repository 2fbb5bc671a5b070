/*
 * Builds counters, stat rows, bars, scrolling lists and text fields by composing the panels, icons
 * and labels of the other kit methods, then adding a component that holds references to those
 * pieces. Nothing is kept between calls, so code changes a widget later through the component or
 * label it gets back. Simple bars, colour bars and the draggable slider all start from
 * AddPlainBar, while the fill bar clips an image instead. Lists and grids share AddScrollView and
 * differ only in the layout they put on its content. Sizes are worked out once from the arguments,
 * so a later resize does not rescale fonts, icons or columns.
 */
namespace Hexhold.UI;

// Counters, bars, cells, lists and fields.
public static partial class Kit
{
    /// <summary>
    /// Pulls the fill in from the edges of its track, so that a rim of the track stays in view
    /// around it.
    /// </summary>
    private const float BarInset = 3f;

    /// <summary>A navy pill with an icon on its left end and a number.</summary>
    public static UIComponent AddCounter(
        this RectObject parent,
        string name,
        string icon,
        float width = 210f,
        float height = 56f
    )
    {
        // Every measure below is a share of the height. At 210 by 56 the icon is 67.2 wide and
        // shifted 11.2 to the left, and the number gets 137.2 of width, moved 19.6 to the right to
        // clear the icon. Below 48 the darker plate is used.
        var pill = parent.AddPanel(name, height >= 48f ? "ui/pill" : "ui/pill_dark", width, height);
        var image = pill.AddIcon("Icon", icon, height * 1.2f).Anchor(Align.Left).At(-height * 0.2f, 2f);
        var label = pill.AddValue("Value", "0", TextStyle.Light with { Size = height * 0.54f }, width - height * 1.3f)
            .At(height * 0.35f, 2f);
        return pill.Add(
            new UIComponent
            {
                icon = image,
                label = label,
                dropTarget = image.Object,
            }
        );
    }

    /// <summary>A row with an icon, a name and a value at its right end; returns the value's label.</summary>
    public static Label AddStatRow(
        this RectObject parent,
        string name,
        string? icon,
        string key,
        float width,
        float height = 52f
    )
    {
        var row = parent.AddPanel(name, "ui/row", width, height);
        // With an icon in a row 52 high, the text begins at 66: 10 of margin, 44 of icon and 12 of
        // gap. Without one, it begins at 18.
        var indent = icon == null ? 18f : height + 14f;
        if (icon != null)
            row.AddIcon("Icon", icon, height - 8f).Anchor(Align.Left).At(10f, 0f);
        // Half the height, up to 26; in rows lower than 44, Styled raises the font to
        // SmallestText.
        var style = TextStyle.Body with { Size = MathF.Min(26f, height * 0.5f) };
        // The name ends at 64% of the width whatever the indent, and the value takes the rest less
        // its margin of 18, so the two never overlap. In a row of 500 with an icon, the name runs
        // from 66 to 320 and the value from 320 to 482.
        row.AddText("Name", key, style, width * 0.64f - indent, Align.Left).Anchor(Align.Left).At(indent, 0f);
        return row.AddValue("Value", "", style, width * 0.36f - 18f, Align.Right).Anchor(Align.Right).At(-18f, 0f);
    }

    /// <summary>A bare bar; set its `Value` from 0 to 1.</summary>
    public static Slider AddPlainBar(
        this RectObject parent,
        string name,
        UIColor color,
        float width,
        float height = 34f
    )
    {
        var track = parent.AddPanel(name, "ui/bar", width, height);
        // The slider drives the rectangle of the fill, so the inset belongs to a parent of its
        // own, where changes of value cannot disturb it.
        var fill = track
            .AddRect("FillArea")
            .Stretch(BarInset)
            .AddImage("Fill", Theme.SpriteName("ui/fill_", color))
            .Stretch();
        // Switched off, a slider still shows its value but lets the pointer through.
        return track.Add(
            new Slider
            {
                FillRect = fill.Rect,
                Enabled = false,
                Value = 0f,
            }
        );
    }

    /// <summary>A bar with a caption such as "3 / 10".</summary>
    public static UIProgressBar_Old AddBar(
        this RectObject parent,
        string name,
        UIColor color,
        float width,
        float height = 34f
    )
    {
        var slider = parent.AddPlainBar(name, color, width, height);
        // The caption starts empty and is handed to the component together with the slider, on the
        // same object.
        return slider.Object.Add(new UIProgressBar_Old { _progressBar = slider, _label = slider.Rect.AddBarCaption() });
    }

    /// <summary>A captioned bar whose colour code can change, with a place for an icon on its left end.</summary>
    public static UIProgressBar AddColorBar(
        this RectObject parent,
        string name,
        UIColor color,
        float width,
        float height = 34f
    )
    {
        var slider = parent.AddPlainBar(name, color, width, height);
        // Initializers run from top to bottom, so the colour is assigned only once the image and
        // the sprites, listed in UIColor order, are in place. The icon starts hidden with the
        // clear sprite, as no name is given for it.
        return slider.Object.Add(
            new UIProgressBar
            {
                _slider = slider,
                _colorImage = slider.FillRect?.Get<Image>(),
                _listSprites = Theme.Palette("ui/fill_"),
                _label = slider.Rect.AddBarCaption(),
                _iconImage = slider
                    .Rect.AddIcon("Icon", null, height * 1.5f)
                    .Anchor(Align.Left)
                    .At(-height * 0.6f, 0f)
                    .Hidden(),
                color = color,
            }
        );
    }

    /// <summary>A captioned bar that reports when it fills and when it starts over.</summary>
    public static UIProgressImageFill AddFillBar(
        this RectObject parent,
        string name,
        UIColor color,
        float width,
        float height = 34f
    )
    {
        // There is no slider here: the fill always spans the inset track, and its fill amount, 0
        // at first, decides how much of it is drawn.
        var track = parent.AddPanel(name, "ui/bar", width, height);
        var fill = track
            .AddImage("Fill", Theme.SpriteName("ui/fill_", color))
            .Stretch(BarInset)
            .Filled(FillMethod.Horizontal);
        return track.Add(new UIProgressImageFill { _filler = fill, _label = track.AddBarCaption() });
    }

    /// <summary>Makes the image show only as much of itself as its fill amount says.</summary>
    public static Image Filled(this Image image, FillMethod method, float amount = 0f)
    {
        image.Type = ImageType.Filled;
        image.FillMethod = method;
        image.FillAmount = amount;
        return image;
    }

    /// <summary>A slider that the player drags.</summary>
    public static Slider AddSlider(this RectObject parent, string name, float width, Action<float>? onChanged)
    {
        // AddPlainBar returns a slider that is switched off and ignores the pointer, so both have
        // to be undone: Solid makes the track take presses, and Enabled is set again below.
        var slider = parent.AddPlainBar(name, UIColor.Green, width);
        // The area is narrower than the track by 14 at each end, which keeps the middle of the
        // knob off the very ends. The handle has no size of its own and only carries the knob's
        // picture.
        var knob = slider.Rect.Solid().AddRect("KnobArea").Stretch(14f, 0f, 14f, 0f).AddRect("Handle").Sized(0f, 0f);
        knob.AddImage("Knob", "ui/slider_knob").RaycastTarget = true;
        slider.Handle = knob;
        slider.Enabled = true;
        // Subscribing last keeps the setup above from calling onChanged.
        if (onChanged != null)
            slider.Changed += onChanged;
        return slider;
    }

    /// <summary>A list that scrolls up and down, or sideways; add its entries to `Content`.</summary>
    public static ScrollView AddScrollList(
        this RectObject parent,
        string name,
        float width,
        float height,
        float spacing = 10f,
        bool horizontal = false
    )
    {
        var scroll = parent.AddScrollView(name, width, height, horizontal);
        // The layout must run the same way as the scrolling, because the content grows only along
        // that axis.
        if (horizontal)
            scroll.Content.Add(
                new RowLayout
                {
                    Spacing = spacing,
                    Alignment = Align.Left,
                    Padding = new(10f),
                }
            );
        else
            scroll.Content.Add(
                new ColumnLayout
                {
                    Spacing = spacing,
                    Alignment = Align.Top,
                    Padding = new(10f),
                }
            );
        return scroll;
    }

    /// <summary>A grid that scrolls up and down, with as many columns as fit; add its cells to `Content`.</summary>
    public static ScrollView AddScrollGrid(
        this RectObject parent,
        string name,
        float width,
        float height,
        Vector2 cellSize,
        float spacing = 12f
    )
    {
        var scroll = parent.AddScrollView(name, width, height, horizontal: false);
        // A row of n cells has n - 1 gaps, so one spacing is added to the width before dividing;
        // 24 is the padding of 12 on both sides and must change with it. For a width of 600, cells
        // of 100 and a spacing of 12, 588 / 112 gives 5 columns. A cell wider than the grid still
        // gets one.
        var columns = Math.Max(1, (int)((width - 24f + spacing) / (cellSize.X + spacing)));
        scroll.Content.Add(
            new GridLayout
            {
                CellSize = cellSize,
                Spacing = new(spacing),
                Columns = columns,
                Alignment = Align.Top,
                Padding = new(12f),
            }
        );
        return scroll;
    }

    /// <summary>A field to type a line into.</summary>
    public static TextInput AddInput(
        this RectObject parent,
        string name,
        string placeholderKey,
        float width,
        int characterLimit
    )
    {
        var box = parent.AddPanel(name, "ui/input", width, 80f).Solid();
        var style = TextStyle.Heading;
        // The placeholder goes through AddText and follows the language, while the typed text is a
        // plain value. Both are 48 narrower than the box, which leaves 24 on each side.
        return box.Add(
            new TextInput
            {
                Placeholder = box.AddText(
                    "Placeholder",
                    placeholderKey,
                    style with
                    {
                        Color = Theme.FaintInk.WithAlpha(0.6f),
                    },
                    width - 48f,
                    Align.Left
                ),
                Label = box.AddValue("Text", "", style, width - 48f, Align.Left),
                CharacterLimit = characterLimit,
            }
        );
    }

    /// <summary>
    /// Reads the bar's SizeDelta, so the bar must have its size before this is called. A bar 34
    /// high asks for a font of 21.76, which Styled raises to 22; from about 41 upwards the font
    /// stays at 26.
    /// </summary>
    private static Label AddBarCaption(this RectObject bar) =>
        bar.AddValue(
            "Caption",
            "",
            TextStyle.LightSmall with
            {
                Size = MathF.Min(26f, bar.SizeDelta.Y * 0.64f),
            },
            bar.SizeDelta.X - 20f
        );

    private static ScrollView AddScrollView(
        this RectObject parent,
        string name,
        float width,
        float height,
        bool horizontal
    )
    {
        // The root draws nothing, so Solid gives it a hit area, and the gaps between entries take
        // the pointer too.
        var root = parent.AddRect(name).Sized(width, height).Solid();
        var viewport = root.AddRect("Viewport").Stretch();
        viewport.Add<RectMask>();
        // Content is pinned to the edge where the list starts and fitted to its entries along the
        // scrolling axis only; across it, the size given here stays.
        var content = viewport.AddRect("Content").Anchor(horizontal ? Align.Left : Align.Top).Sized(width, height);
        content.Add(new SizeFitter { Horizontal = horizontal, Vertical = !horizontal });
        var scroll = root.Add(
            new ScrollView
            {
                Viewport = viewport,
                Content = content,
                Horizontal = horizontal,
                Vertical = !horizontal,
            }
        );
        // Comes last because the thumb reads the root's size and the scroll view's direction. It
        // hangs on the root, outside the viewport's mask, so it is not clipped.
        ScrollThumb.AddTo(scroll);
        return scroll;
    }
}
