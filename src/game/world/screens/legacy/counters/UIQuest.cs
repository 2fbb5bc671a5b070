/*
 * Shows an item's icon and counts down its timer. SetData picks the item, and Update then reads
 * the timer's current value each frame, so whoever changes that value need not call this tile.
 */
namespace Hexhold.WorldScreens;

/// <summary>The tile of a timed item with its time left.</summary>
public sealed class UIQuest : Component
{
    public static readonly Template<UIQuest> Template = new(Build);

    private Image _icon = null!;
    private Label _labelTimer = null!;
    /// <summary>
    /// Null if no item is set or the item has no timer; the label is then left alone.
    /// </summary>
    private ItemParam? _paramTimer;
    private Countdown _timeLeft;

    public void SetData(Item item)
    {
        _paramTimer = item.GetParam(ParamType.Timer);
        _icon.Sprite = item.itemInfo.icon;
    }

    protected override void Update()
    {
        // Changed keeps the label from being written again while the time it shows is the same.
        if (_paramTimer != null && _timeLeft.Changed(_paramTimer.valueFloat))
            _labelTimer.Text = _timeLeft.Hours;
    }

    private static UIQuest Build()
    {
        var root = new RectObject("Quest").Sized(150, 150);
        root.AddPanel("Plate", "ui/round_navy", 124, 124).Anchor(Align.Top);
        return root.Add(
            new UIQuest
            {
                _icon = root.AddIcon("Icon", null, 84).At(0, 16),
                _labelTimer = root.AddPanel("Timer", "ui/pill_dark", 150, 40)
                    .Anchor(Align.Bottom)
                    .AddValue("Value", "", TextStyle.LightSmall, 134),
            }
        );
    }
}
