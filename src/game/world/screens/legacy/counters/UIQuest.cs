namespace Hexhold.WorldScreens;

/// <summary>The tile of a timed item with its time left.</summary>
public sealed class UIQuest : Component
{
    internal Image _icon = null!;
    internal Label _labelTimer = null!;
    private ItemParam? _paramTimer;
    private Countdown _timeLeft;

    public void SetData(Item item)
    {
        _paramTimer = item.GetParam(ParamType.Timer);
        _icon.Sprite = item.itemInfo.icon;
    }

    protected override void Update()
    {
        if (_paramTimer != null && _timeLeft.Changed(_paramTimer.valueFloat))
            _labelTimer.Text = _timeLeft.Hours;
    }
}
