/*
 * Turns an item's Time and Timer parameters into a share of progress and a countdown text. Follow
 * binds the item and ItemUpdate caches the parameters; LateUpdate then reads the running timer and
 * passes the share to the subclass. The InventoryUpdate event renews the cached parameters.
 */
namespace Hexhold.WorldScreens;

/// <summary>Shows how far an item's own timer has run, and the time left until it has.</summary>
public abstract class ItemTimerView : Component
{
    private protected Label _textTimer = null!;
    private protected Item? _item;
    private protected ItemParam? _paramTimer;
    private float _maxTime;
    private Countdown _timeLeft;

    public virtual void ItemUpdate()
    {
        (_maxTime, _paramTimer) = (_item?.GetParamValue(ParamType.Time) ?? 0, _item?.GetParam(ParamType.Timer));
        (_timeLeft, _textTimer.Text) = (default, "");
        // An item without a Timer stays at full, because LateUpdate returns early for it.
        ShowProgress(1);
    }

    /// <summary>Without an item the view hides.</summary>
    private protected void Follow(Item? item)
    {
        _item = item;
        Object.SetActive(item is not null);
        ItemUpdate();
    }

    private protected abstract void ShowProgress(float share);

    protected override void OnCreate() => InventoryEvents.InventoryUpdate.Subscribe(ItemUpdate);

    protected override void LateUpdate()
    {
        if (_paramTimer is null)
            return;
        // The timer holds the time left: 15 out of 60 gives 0.75, and 0 gives 1, which clears the
        // text.
        var share = 1 - Numerals.Share(_paramTimer.valueFloat, _maxTime);
        ShowProgress(share);
        if (share >= 1)
            (_timeLeft, _textTimer.Text) = (default, "");
        else if (_timeLeft.Changed(_paramTimer.valueFloat))
            _textTimer.Text = _timeLeft.Hours;
    }
}
