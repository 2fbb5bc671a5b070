namespace Hexhold.UI;

// Buttons, tabs and switches.
public static partial class Kit
{
    public const float ButtonWidth = 340f;
    public const float ButtonHeight = 96f;

    /// <summary>Below this height a button takes the art with the tighter corners.</summary>
    private const float SmallButtonHeight = 70f;

    /// <summary>A wide button with a text from the tables; with an empty key, code fills in its label.</summary>
    public static KitButton AddButton(
        this RectObject parent,
        string name,
        string key,
        Action? onClick,
        UIColor color = UIColor.Green,
        float width = ButtonWidth,
        float height = ButtonHeight
    )
    {
        var prefix = height < SmallButtonHeight ? "ui/button_small_" : "ui/button_";
        var button = parent.AddPictureButton(name, Theme.SpriteName(prefix, color), onClick, width, height);
        var style = TextStyle.Button with { Size = MathF.Min(TextStyle.Button.Size, height * 0.42f) };
        button.Label = button.Face.AddText("Label", key, style, width - 40f).Stretch(20f, 4f, 20f, 12f);
        button.Object.Add(
            new UIButton
            {
                _colorImage = button.Background,
                _label = button.Label,
                _listSprites = Theme.Palette(prefix),
                _listTextMats = Theme.TextOutlines,
                color = color,
            }
        );
        return button;
    }

    /// <summary>A button with a price: an icon and an amount, beside a caption unless the key is empty.</summary>
    public static KitButton AddPriceButton(
        this RectObject parent,
        string name,
        string key,
        string icon,
        Action? onClick,
        UIColor color = UIColor.Green,
        float width = ButtonWidth,
        float height = ButtonHeight
    )
    {
        var button = parent.AddButton(name, key, onClick, color, width, height);
        var priceWidth = key.Length == 0 ? MathF.Min(width - 40f, 170f) : MathF.Min(width * 0.44f, 170f);
        var price = button
            .Face.AddRect("Price")
            .Sized(priceWidth, height)
            .At(key.Length == 0 ? 0f : (width - priceWidth) / 2f - 16f, 4f);
        var iconSize = height * 0.52f;
        button.Icon = price.AddIcon("Icon", icon, iconSize).Anchor(Align.Left);
        button.Price = price
            .AddValue("Amount", "0", TextStyle.Button with { Size = button.Label.FontSize }, priceWidth - iconSize - 4f)
            .Anchor(Align.Right);
        button.Price.OutlineColor = button.Label.OutlineColor;
        if (key.Length > 0)
            button.Label.Stretch(22f, 4f, priceWidth + 22f, 12f);
        return button;
    }

    /// <summary>A round button with an icon; with a key, a caption hangs under it.</summary>
    public static KitButton AddRoundButton(
        this RectObject parent,
        string name,
        string icon,
        Action? onClick,
        float size = 96f,
        UIColor? color = null,
        string key = ""
    )
    {
        var button = parent.AddPictureButton(
            name,
            color is { } c ? Theme.SpriteName("ui/round_", c) : "ui/round_navy",
            onClick,
            size,
            size
        );
        button.Icon = button.Face.AddIcon("Icon", icon, size * 0.6f).At(0f, size * 0.015f);
        button.Label = button.Face.AddText("Label", key, TextStyle.LightSmall, size * 1.5f).At(0f, -size * 0.5f);
        return button;
    }

    /// <summary>Any sprite as a button; put its contents on <see cref="KitButton.Face"/>.</summary>
    public static KitButton AddPictureButton(
        this RectObject parent,
        string name,
        string sprite,
        Action? onClick,
        float width,
        float height
    )
    {
        var root = parent.AddRect(name).Sized(width, height).Solid();
        var button = root.Add(new KitButton { Background = root.AddImage("Face", sprite).Stretch() });
        root.Add(new ButtonSound { clickSounds = [AudioClips.Get("click")] });
        root.Add(
            new ImprovedButtonSoundExtension { _improvedButton = button, _soundPlayer = root.AddSound("click_refused") }
        );
        if (onClick != null)
            button.Clicked += onClick;
        return button;
    }

    /// <summary>The red cross in a window's corner.</summary>
    public static KitButton AddCloseButton(this RectObject parent, Action onClick) =>
        parent
            .AddPictureButton("Close", "ui/close", onClick, 92f, 92f)
            .Anchor(Align.TopRight)
            .Pivoted(0.5f, 0.5f)
            .At(-26f, -26f)
            .OnEscape();

    /// <summary>In the corner of a screen that plays by itself.</summary>
    public static KitButton AddSkipButton(this RectObject screen, Action? onClick) =>
        screen.AddButton("Skip", "Button.Skip", onClick, UIColor.Blue, 260f, 80f).Anchor(Align.TopRight).At(-40f, -36f);

    /// <summary>Makes Escape press the button; see <see cref="EscapeButton"/>.</summary>
    public static KitButton OnEscape(this KitButton button)
    {
        button.Object.Add<EscapeButton>();
        return button;
    }

    /// <summary>
    /// A row of tabs of which one is on, at first the leftmost; <paramref name="onSelected"/> gets its index.
    /// </summary>
    public static Toggle[] AddTabs(
        this RectObject row,
        IReadOnlyList<string> keys,
        float tabWidth,
        Action<int>? onSelected
    )
    {
        var group = row.Add<ToggleGroup>();
        var tabs = new Toggle[keys.Count];
        for (var i = 0; i < tabs.Length; i++)
        {
            var index = i;
            var rect = row.AddRect($"Tab{i}").Sized(tabWidth, 60f).Anchor(Align.BottomLeft).At(i * (tabWidth + 6f), 0f);
            var look = rect.AddToggleLook("ui/tab_on", "ui/tab_off", i == 0);
            look.Label = rect.AddText("Label", keys[i], TextStyle.Light with { Size = 25f }, tabWidth - 24f);
            tabs[i] = look.Toggle;
            tabs[i].Group = group;
            tabs[i].Changed += isOn =>
            {
                if (isOn)
                    onSelected?.Invoke(index);
            };
        }
        return tabs;
    }

    /// <summary>Makes the rectangle a toggle that shows one of two sprites.</summary>
    public static ToggleLook AddToggleLook(this RectObject rect, string spriteOn, string spriteOff, bool isOn)
    {
        var image = rect.AddImage("Face", spriteOff).Stretch();
        var toggle = rect.Solid().Add<Toggle>();
        toggle.SetWithoutNotify(isOn);
        rect.Add(new ToggleSound { toggleSounds = [AudioClips.Get("toggle")] });
        return rect.Add(
            new ToggleLook
            {
                Toggle = toggle,
                Image = image,
                On = Sprites.Get(spriteOn),
                Off = Sprites.Get(spriteOff),
            }
        );
    }

    /// <summary>Makes a whole element a button, without changing its look.</summary>
    public static Button Clickable(this RectObject rect, Action onClick)
    {
        var button = rect.Add<Button>();
        rect.Add(new ButtonSound { clickSounds = [AudioClips.Get("click")] });
        button.Clicked += onClick;
        return button;
    }

    /// <summary>Replaces whatever a button did.</summary>
    public static void Rebind(this Button button, Action onClick)
    {
        button.ClearListeners();
        button.Clicked += onClick;
    }
}
