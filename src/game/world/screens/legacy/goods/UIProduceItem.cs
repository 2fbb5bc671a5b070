/*
 * Shows a product's icon and name, and works out its progress bar from the item's own parameters
 * at each Update. Init keeps the item itself, so the bar follows its timer without another call.
 */
namespace Hexhold.WorldScreens;

/// <summary>A product with the progress of its running cycle.</summary>
public sealed class UIProduceItem : Component
{
    public static readonly Template<UIProduceItem> Template = new(Build);

    private Image _icon = null!;
    private Label _labelName = null!;
    private UIProgressBar _progress = null!;
    private Item? _item;

    public void Init(Item item)
    {
        _item = item;
        _icon.Sprite = item.itemInfo.icon;
        _labelName.Text = item.itemInfo.name;
    }

    protected override void Update()
    {
        // Before Init, or with a cycle of 0, the bar stays at 0 and nothing is divided by zero.
        var cycle = _item?.GetParamValue(ParamType.Time) ?? 0;
        // The timer is the time left: 15 of a cycle of 60 gives 0.75.
        _progress.value = cycle > 0 ? 1 - _item!.GetParamValue(ParamType.Timer) / cycle : 0;
    }

    private static UIProduceItem Build()
    {
        var root = new RectObject("Product").Sized(360, 110);
        return root.Add(
            new UIProduceItem
            {
                _icon = root.AddIcon("Icon", null, 100).Anchor(Align.Left),
                _labelName = root.AddValue("Name", "", TextStyle.Body, 244, Align.Left).Anchor(Align.Right).At(0, 24),
                _progress = root.AddColorBar("Progress", UIColor.Green, 244).Anchor(Align.Right).At(0, -22),
            }
        );
    }
}
