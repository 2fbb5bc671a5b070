/*
 * Presents one item on a dimmed overlay and then closes by itself. Build creates the widgets once,
 * Init fills them from the item and starts the rise, and Update counts the time until OnClose. A
 * click on the root takes the same way out, so both endings go through one method.
 */
namespace Hexhold.Items;

/// <summary>Holds up an item just taken from its anvil, with its rareness, for a moment or until a click.</summary>
public sealed class PopupCraftComplete : PopupBase
{
    public static readonly Template<PopupCraftComplete> Template = new(Build);

    /// <summary>
    /// Counted from the first Update and includes the rise, so the item stands at full size for
    /// about 3 of the 3.5 seconds.
    /// </summary>
    private const float ShownSeconds = 3.5f;
    private const float RiseSeconds = 0.5f;

    private Image _icon = null!;
    private Image _frame = null!;
    private List<Image> _colors = [];
    private UITier _tier = null!;
    private UIRibbon _ribbon = null!;
    private Label _rareness = null!;
    private UIListParams _params = null!;
    private RectObject _prize = null!;
    private float _age;

    public void Init(Item? item)
    {
        // With nothing to show the popup closes at once, before any widget reads the item.
        if (Item.IsNullOrEmpty(item))
        {
            Close();
            return;
        }
        (_icon.Sprite, _frame.Sprite) = (item.itemInfo.icon, ItemKit.FrameOf(item.rarenessType));
        (_ribbon.color, _ribbon.text) = ((UIColor)item.rarenessType, item.itemInfo.name);
        _rareness.Text = Texts.Format("Craft.Quality", UIItemView.SelectTranslation(item.rarenessType));
        _rareness.Color = ItemKit.LightOf(item.rarenessType);
        _tier.value = item.itemInfo.tier;
        _colors.Tint(item.rarenessType);
        _params.Init(item);
        // Only the prize grows from zero, with a slight overshoot; the ribbon, the rareness and
        // the figures hang on the root and appear at full size.
        _prize.TweenScale(Vector3.One, RiseSeconds).From(Vector3.Zero).SetEase(Ease.OutBack);
    }

    public void OnClose() => Close();

    protected override void OnCreate() => _attributes.IsOverlay = true;

    protected override void Update()
    {
        // Unscaled time keeps the countdown running even when game time is slowed or stopped.
        _age += Time.UnscaledDelta;
        if (_age >= ShownSeconds)
            OnClose();
    }

    private static PopupCraftComplete Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupCraftComplete>();
        root.AddImage("Veil", "ui/white").Stretch(-200).Tinted(Theme.Navy.WithAlpha(0.6f));
        root.Solid().Clickable(popup.OnClose);
        root.Add(new Sounds.SoundPlayer { sounds = [AudioClips.Get("card_flip")], playWhenEnabled = true });

        var prize = popup._prize = root.AddRect("Prize").At(0, 70);
        // Both images are kept in one list so that Init can tint the glow and the rays together.
        popup._colors = [prize.AddIcon("Glow", "ui/glow", 900), prize.AddRays("Rays", 860)];
        popup._frame = prize.AddImage("Frame", "ui/cell_0").Sized(290, 290);
        popup._icon = prize.AddIcon("Icon", null, 230).At(0, 6);
        popup._tier = prize.AddTier(60).At(0, -140);
        popup._ribbon = root.AddRibbon("Ribbon", "", 900).At(0, 350);
        popup._rareness = root.AddValue("Rareness", "", TextStyle.Title with { Size = 60 }, 900).At(0, -160);
        popup._params = UIListParams.AddTiles(root.AddPanel("Figures", "ui/navy", 820, 124).At(0, -290), 3);
        return popup;
    }
}
