/*
 * Runs the clocks of a timed offer and builds the window that its subclasses fill. BuildOffer
 * creates the frame, the bonus panel and the labels, a subclass adds its kit at the left, and
 * Begin then supplies the terms of the offer. Update counts both times down, hides the bonus when
 * its time is over and closes the popup when the offer's is. Fill is shared by the bonus row and
 * the subclasses' rows.
 */
namespace Hexhold.Items;

/// <summary>A kit on offer for a while, with a bonus that runs out sooner. It closes with the offer.</summary>
public abstract class PopupKit : PopupBase
{
    private protected Label _title = null!;
    private Label _timerText = null!;
    private Label _bonusTimerText = null!;
    private SceneObject _bonus = null!;
    private SceneObject _rootBonus = null!;
    private Countdown _offerLeft;
    private Countdown _bonusLeft;

    /// <summary>
    /// Seconds left, not the length of the offer: Update lowers it on each frame, as it does
    /// bonusTime.
    /// </summary>
    public float time { get; private set; }
    public float bonusTime { get; private set; }
    public ItemBase? kit { get; private set; }
    public PremiumType shopItemType { get; private set; }
    public int sale { get; private set; }
    public KitManager? manager { get; private set; }

    public void ShowBonus(params IEnumerable<Item> items) => Fill(_rootBonus, items);

    /// <summary>
    /// Replaces the row's entries and returns the views in the order of the items, which
    /// PopupKitItems relies on to pair views with recipes.
    /// </summary>
    private protected static List<KitAbilityView> Fill(SceneObject row, IEnumerable<Item> items) =>
        KitAbilityView.Template.Refill(row, items, (entry, item) => entry.SetData(item));

    /// <summary>The window with its clock and the bonus at the right; the left 800 units are for the kit.</summary>
    private protected static PopupWindow<T> BuildOffer<T>()
        where T : PopupKit, new()
    {
        var window = PopupWindow.Framed<T>("", 1260, 680);
        var (popup, _, body) = window;
        // The window is made with an empty title; Begin writes the kit's name here.
        popup._title = window.Title;
        var clock = body.AddRow("Offer", 36, 56).Anchor(Align.Bottom).At(0, 8);
        clock.AddText("Caption", "Kit.EndsIn", TextStyle.Body, 420, Align.Right);
        popup._timerText = clock.AddCounter("Timer", "icons/clock", 250).label;

        var bonus = body.AddPanel("Bonus", "ui/navy", 330, 440).Anchor(Align.TopRight);
        bonus.AddRays("Rays", 300).Tinted(Theme.Gold);
        bonus.AddText("Title", "Kit.Bonus", TextStyle.Gold, 290).At(0, 170);
        (popup._bonus, popup._rootBonus) = (bonus, bonus.AddRow("Entries", 12, 124));
        popup._bonusTimerText = bonus.AddCounter("Timer", "icons/clock").At(6, -160).label;
        return window;
    }

    /// <summary>
    /// Has to run before updates start: both times are zero until then, so the first update would
    /// take time below zero and the next would close the popup.
    /// </summary>
    private protected void Begin(
        PremiumType shopItemType,
        ItemBase kit,
        float time,
        float bonusTime,
        int sale,
        KitManager manager
    )
    {
        (this.shopItemType, this.kit, this.sale, this.manager) = (shopItemType, kit, sale, manager);
        (this.time, this.bonusTime, _title.Text) = (time, bonusTime, kit.info.name);
    }

    protected override void Update()
    {
        // The check precedes the subtraction, so an offer that runs out in this frame closes in
        // the next one.
        if (time < 0)
            Close();
        // Zero still counts as running; a negative bonusTime passed to Begin hides the bonus from
        // the first update. With 0.01 left and a frame of 0.02, the bonus shows once more, falls
        // to -0.01 and is hidden in the next frame.
        _bonus.SetActive(bonusTime >= 0);
        if (bonusTime >= 0)
        {
            // Formatting is skipped while the countdown reports no change, which avoids building a
            // string in every frame.
            if (_bonusLeft.Changed(bonusTime))
                _bonusTimerText.Text = Helper.ConvertDateTo_MMSS(bonusTime);
            bonusTime -= Time.Delta;
        }
        time -= Time.Delta;
        if (_offerLeft.Changed(time))
            _timerText.Text = _offerLeft.Hours;
    }
}
