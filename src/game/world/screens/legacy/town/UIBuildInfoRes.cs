/*
 * Shows an item's icon and amount, with a progress bar if the building's recipe makes that item.
 * Init binds the card and caches the recipe's timing parameters, which LateUpdate then polls.
 * Build wires the pointer, so that pressing lights the selection frame and a click sends
 * HexCollectItems for the building's hex.
 */
namespace Hexhold.WorldScreens;

/// <summary>A card of goods that a building holds, with the progress of the next batch if it makes them.</summary>
public sealed class UIBuildInfoRes : Component
{
    public static readonly Template<UIBuildInfoRes> Template = new(Build);

    private Image _icon = null!;
    private Image _iconBack = null!;
    private Label _labelAmount = null!;
    private Slider _progress = null!;
    private SceneObject _iconSelect = null!;
    private BuildMap? _build;
    private Item? _item;
    private ItemParam? _paramTime;
    private ItemParam? _paramTimer;
    /// <summary>
    /// The amount last written to the label, so that LateUpdate rewrites it only on a change.
    /// </summary>
    private int _shownAmount;

    public void Init(BuildMap build, Item item)
    {
        (_build, _item, _icon.Sprite, _iconBack.Sprite) = (build, item, item.itemInfo.icon, item.itemInfo.icon);
        // The timing sits on the recipe's product, not on the stored item, so the two are matched
        // by base ID. Goods that the building merely holds get no bar.
        var product = build.recipe?.itemProduce is { } made && made.baseID == item.baseID ? made : null;
        (_paramTime, _paramTimer) = (product?.GetParam(ParamType.Time), product?.GetParam(ParamType.Timer));
        _progress.Object.SetActive(product is not null);
        ShowAmount(item.amount);
    }

    public void ClickDown() => _iconSelect.SetActive(true);

    public void ClickUp() => _iconSelect.SetActive(false);

    public void Click()
    {
        // The event takes a hex, so it is looked up among the building's parents, inactive ones
        // included. Without one, nothing is sent.
        if (_build.OrNull()?.GetInParent<Hex>(includeInactive: true) is { } hex)
            HexEvents.HexCollectItems.Send(hex);
    }

    protected override void LateUpdate()
    {
        // This also covers the frames before Init. Goods without timing keep the amount that Init
        // gave them.
        if (_paramTime is null || _paramTimer is null)
            return;
        // With 20 left out of 80 the bar stands at 0.75.
        _progress.Value = 1 - Numerals.Share(_paramTimer.valueFloat, _paramTime.valueFloat);
        if (_item!.amount != _shownAmount)
            ShowAmount(_item.amount);
    }

    private static UIBuildInfoRes Build()
    {
        var root = new RectObject("Resource").Sized(144, 176).Solid();
        root.AddImage("Card", "ui/card").Stretch();
        // Initialisers run in the order written, so the dark, slightly offset shadow is added
        // before the icon that covers it.
        var card = root.Add(
            new UIBuildInfoRes
            {
                _iconBack = root.AddIcon("Shadow", null, 84).At(4, 27).Tinted(Color.Black.WithAlpha(0.25f)),
                _icon = root.AddIcon("Icon", null, 84).At(0, 32),
                _labelAmount = root.AddValue("Amount", "", TextStyle.Body, 124).At(0, -26),
                _progress = root.AddPlainBar("Progress", UIColor.Green, 116, 22).At(0, -58),
                _iconSelect = root.AddImage("Selection", "ui/cell_selected").Stretch(-8).Hidden().Object,
            }
        );
        var pointer = root.Add<PointerRelay>();
        pointer.Down += _ => card.ClickDown();
        pointer.Up += _ => card.ClickUp();
        pointer.Click += _ => card.Click();
        return card;
    }

    private void ShowAmount(int amount) => _labelAmount.Text = Numerals.Of(_shownAmount = amount);
}
