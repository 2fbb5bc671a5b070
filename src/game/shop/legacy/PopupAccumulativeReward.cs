/*
 * Displays an amount of gold that the caller passes to Init; nothing here pays it out, and the Ok
 * button only closes the popup.
 */
namespace Hexhold.Shopping;

/// <summary>Shows gold that has gathered.</summary>
public sealed class PopupAccumulativeReward : PopupBase
{
    public static readonly Template<PopupAccumulativeReward> Template = new(Build);

    private Label _goldRewardAmount = null!;

    public void Init(int value) => _goldRewardAmount.Text = Numerals.Of(value);

    private static PopupAccumulativeReward Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupAccumulativeReward>("Popup.AccumulativeReward.Title", 860, 640);
        var (plate, _, icon) = body.AddShowcase(270);
        plate.Anchor(Align.Top);
        icon.Sprite = Sprites.Get("icons/coin");
        // Only the counter's label is kept, since it is the one part that Init changes.
        popup._goldRewardAmount = body.AddCounter("Gold", "icons/coin", 280, 64).At(0, -78).label;
        body.AddButton("Ok", "Popup.Ok", popup.Close).Anchor(Align.Bottom);
        return popup;
    }
}
