/*
 * Shows how far the daily chest has come and hands out its reward. AddTo builds the strip and
 * wires its parts; Init must follow, since UpdateView reads the controller. A click on the chest
 * hides the body and shows the reward card in its place. TakeReward, given to the panel as a
 * callback, claims the item and brings the body back with fresh state.
 */
namespace Hexhold.Shopping;

/// <summary>The daily chest's strip on the screen of tasks.</summary>
public sealed class DailyChestView : Component
{
    private const float CardDelay = 0.1f;

    private UIProgressImageFill _timer = null!;
    private SceneObject _groupProgress = null!;
    private SceneObject _groupTakeReward = null!;
    private UIProgressBar_Old _progressBar = null!;
    private SceneObject _nextChestTomorrow = null!;
    private KitButton _buttonChest = null!;
    private SceneObject _buttonChestFX = null!;
    private SceneObject _popup = null!;
    private AcquiredPanel _acquiredPanel = null!;
    private DailyChestController _chestController = null!;

    private static Item _reward => DataManager.dailyTaskSettings.chestReward;

    /// <summary>The strip goes at the foot of the body, which the chest's reward then replaces in the window.</summary>
    public static DailyChestView AddTo(RectObject body, RectObject window)
    {
        var strip = body.AddPanel("Chest", "ui/navy", 1454, 176).Anchor(Align.Bottom);
        // The panel hangs on the window and not on the body, because ClickOnChest switches the
        // body off and would take a panel inside it along.
        var view = strip.Add(new DailyChestView { _popup = body, _acquiredPanel = AcquiredPanel.AddTo(window) });
        view._buttonChestFX = strip.AddShine(300).At(-590, 6);
        view._buttonChest = strip.AddPictureButton("Open", "shop/chest", view.ClickOnChest, 200, 170).At(-590, 10);
        strip.AddText("Title", "Popup.DailyTasks.Chest", TextStyle.Gold, 760, Align.Left).At(-70, 48);

        var counter = strip.AddRect("Counter").At(-70, -22);
        // Advice and bar share one parent, so UpdateView can swap both for a notice in one step.
        // The bar's -20 on top of the counter's -22 puts it at -42, level with the timer.
        view._groupProgress = counter;
        counter
            .AddText("Advice", "Popup.DailyTasks.ChestAdvice", TextStyle.Light with { Size = 25 }, 760, Align.Left)
            .At(0, 26);
        view._progressBar = counter.AddBar("Bar", UIColor.Yellow, 760, 42).At(0, -20);
        // Both notices take the counter's place at -70, -22, so they rely on UpdateView to keep
        // the three from covering each other.
        view._groupTakeReward = AddNotice("Ready", "Popup.DailyTasks.ChestReady", Theme.Good);
        view._nextChestTomorrow = AddNotice("Tomorrow", "Popup.DailyTasks.NextChestTomorrow", Theme.Mist);

        strip.AddText("DayEnds", "Popup.DailyTasks.DayEnds", TextStyle.Light with { Size = 25 }, 320).At(530, 4);
        view._timer = strip.AddFillBar("Timer", UIColor.Blue, 320, 42).At(530, -42);
        return view;

        SceneObject AddNotice(string name, string key, Color color) =>
            strip
                .AddText(name, key, TextStyle.Light with { Size = 30, Color = color }, 760, Align.Left)
                .At(-70, -22)
                .Object;
    }

    public void Init(DailyChestController controller)
    {
        _chestController = controller;
        UpdateView();
    }

    public void UpdateView()
    {
        var isTaken = _chestController.IsRewardTaken();
        var canTake = _chestController.CanTakeReward();
        _timer.SetData(_chestController.GetTimerProgress());
        _progressBar.SetData(_chestController.GetTasksProgress());
        _nextChestTomorrow.SetActive(isTaken);
        // With tasks still to do, both flags are false and the counter shows; as soon as either is
        // true, it makes room for that flag's notice.
        _groupProgress.SetActive(!isTaken && !canTake);
        _groupTakeReward.SetActive(canTake);
        _buttonChest.interactable = canTake;
        _buttonChestFX.SetActive(canTake);
    }

    public void ClickOnChest()
    {
        // The strip lies inside this body and vanishes with it, so the chest cannot be clicked
        // again until TakeReward shows the body.
        _popup.SetActive(false);
        _acquiredPanel.Show(TakeReward);
        // The panel must have a descendant named BG, or this line throws.
        _acquiredPanel.Object.FindDeep("BG")!.SetActive(false);
        _acquiredPanel.Cards[0].Init(_reward, CardDelay, false);
    }

    /// <summary>Takes the reward if its card is showing.</summary>
    public bool TryContinue()
    {
        if (!_acquiredPanel.Object.ActiveSelf)
            return false;
        _acquiredPanel.Continue();
        return true;
    }

    private void TakeReward()
    {
        // Claimed first, so that UpdateView below reads the controller's state after the claim.
        _chestController.TakeReward(_reward);
        _acquiredPanel.Object.SetActive(false);
        _popup.SetActive(true);
        UpdateView();
    }
}
