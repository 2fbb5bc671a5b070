/*
 * Records when a shop offer was last shown and bought, and answers questions about those two
 * times. The public setters all go through Change, which reports the record as modified, while the
 * query properties compare the stored times with ServerTime.now. A time whose ticks are 0 means
 * that the event has not happened.
 */
namespace Hexhold.Storage;

/// <summary>When one offer of the shop was last shown and bought, by the server's clock.</summary>
public sealed class ShopItemProgress
{
    internal Action? _setDirty;

    [Saved]
    private int _id;

    [Saved]
    private JsonDateTime _startShowDT;

    [Saved]
    private JsonDateTime _purchaseDT;

    public int id
    {
        get => _id;
        set => Change(ref _id, value);
    }
    public DateTime startShowDT
    {
        get => _startShowDT;
        set => Change(ref _startShowDT, value);
    }
    public DateTime purchaseDT
    {
        get => _purchaseDT;
        set => Change(ref _purchaseDT, value);
    }

    public bool isShownEver => _startShowDT.ticks > 0;
    public bool isPurchasedEver => _purchaseDT.ticks > 0;
    /// <summary>
    /// Goes by the calendar day: a purchase at 23:59 no longer counts at 00:01, though
    /// isPurchasedIn24H still holds.
    /// </summary>
    public bool isPurchasedToday => purchaseDT.Date == ServerTime.now.Date;
    /// <summary>
    /// A new StartShow makes this false until the next Purchase; equal times count as bought, and a
    /// purchase time ahead of the server's clock does not.
    /// </summary>
    public bool isPurchasedAfterLastShow => isShownEver && purchaseDT >= startShowDT && purchaseDT <= ServerTime.now;
    /// <summary>
    /// The lower bound shuts out the -1 of an offer never bought as well as times in the future;
    /// exactly 86,400 seconds is already too late.
    /// </summary>
    public bool isPurchasedIn24H => timeSincePurchase is >= 0 and < TimeSpan.SecondsPerDay;

    /// <summary>In seconds; -1 when never shown.</summary>
    public double timeSinceLastShow => isShownEver ? (ServerTime.now - startShowDT).TotalSeconds : -1;

    /// <summary>In seconds; -1 when never bought.</summary>
    public double timeSincePurchase => isPurchasedEver ? (ServerTime.now - purchaseDT).TotalSeconds : -1;

    public ShopItemProgress StartShow()
    {
        startShowDT = ServerTime.now;
        return this;
    }

    public ShopItemProgress Purchase()
    {
        purchaseDT = ServerTime.now;
        return this;
    }

    /// <summary>
    /// Invokes the callback even when the new value equals the old one.
    /// </summary>
    private void Change<T>(ref T target, T value)
    {
        target = value;
        _setDirty?.Invoke();
    }
}
