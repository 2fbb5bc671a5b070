/*
 * Shows a chest's timer as minutes and seconds, read again from the item about once a second
 * rather than counted here. LateUpdate paces DataUpdate, and UpdateValueImmediately runs the same
 * refresh on demand.
 */
namespace Hexhold.WorldScreens;

/// <summary>The time until the next chest, while there is room for one.</summary>
public sealed class UIViewerChest : UIViewer
{
    private SceneObject _timerPanel = null!;
    private Label _timerText = null!;
    private Item? _chest;
    private int _maxValue;
    private float _timerSec;

    public override Item? Item => _chest;

    public override void UpdateValueImmediately() => DataUpdate();

    public void DataUpdate()
    {
        if (_chest == null)
            return;
        // With a maximum of 3 the panel shows for 0 to 2 chests and goes away at 3.
        _timerPanel.SetActive(_chest.amount < _maxValue);
        var seconds = (int)_chest.GetParamValue(ParamType.Timer);
        // 125 seconds show as 02:05.
        _timerText.Text = $"{seconds / 60:D2}:{seconds % 60:D2}";
    }

    protected override void LateUpdate()
    {
        _timerSec -= Time.Delta;
        if (_timerSec > 0)
            return;
        // Adding 1 instead of setting 1 keeps the overshoot of a long frame, so the pace does not
        // drift.
        _timerSec += 1;
        DataUpdate();
    }

    public static UIViewerChest AddTo(RectObject parent, Item chest, int mostChests)
    {
        var root = parent.AddRect("Chest").Sized(130, 140);
        root.AddIcon("Icon", "icons/gift", 104).Anchor(Align.Top);
        var timer = root.AddPanel("Timer", "ui/pill_dark", 130, 40).Anchor(Align.Bottom);
        return root.Add(
            new UIViewerChest
            {
                _timerPanel = timer,
                _timerText = timer.AddValue("Value", "", TextStyle.LightSmall, 114),
                _chest = chest,
                _maxValue = mostChests,
            }
        );
    }
}
