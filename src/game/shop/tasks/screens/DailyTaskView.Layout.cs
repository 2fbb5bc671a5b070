/*
 * Builds the object tree of a card and fills the fields that the rest of the class switches and
 * updates. Build makes two full-size layers, the empty slot and the card, of which Init shows one.
 * Inside the card, the running, rewarding and finished parts are siblings, so that SwitchView can
 * turn each on or off by itself.
 */
namespace Hexhold.Shopping;

public sealed partial class DailyTaskView
{
    public const float Height = 630;

    public static readonly Template<DailyTaskView> Template = new(Build);

    private const float Width = 470;

    private static DailyTaskView Build()
    {
        var root = new RectObject("Task").Sized(Width, Height);
        var view = root.Add<DailyTaskView>();
        view._rewardSound = root.AddSound("coins");

        var empty = root.AddImage("Empty", "ui/inset").Stretch().Rect;
        empty.AddIcon("Lock", "icons/lock", 110).At(0, 70);
        empty.AddParagraph("Advice", "Popup.DailyTasks.EmptySlot", TextStyle.Body, 360, 130).At(0, -70);
        view._disabledSlotRoot = empty;

        view._taskBackground = root.AddImage("Card", "ui/card").Stretch();
        var card = view._taskBackground.Rect;
        view._enabledSlotRoot = card;
        // Width less 36 gives 434, which leaves 18 on either side, the same as the gap at the top.
        var plate = card.AddPanel("Picture", "ui/navy", Width - 36, 170).Anchor(Align.Top).At(0, -18);
        plate.AddIcon("Glow", "ui/glow", 230).Tinted(Theme.Gold.WithAlpha(0.5f));
        // Has no sprite yet; SwitchView sets it along with the title.
        view._imageTask = plate.AddIcon("Icon", null, 144).Sized(260, 144);
        view._textTaskTitle = card.AddParagraph("Title", "", TextStyle.Body, Width - 50, 150).At(0, 48);
        view.AddReward(card.AddRect("Reward").At(0, -86));

        // Kept outside the running group, because the same bar also shows the cooldown of a
        // completed task.
        var progress = card.AddRect("Progress").At(0, -184);
        view._groupProgressBar = progress;
        view._textProgressHeader = progress.AddText("Header", "", TextStyle.Small with { Size = 24 }, 400).At(0, 22);
        view._uiProgressBar = progress.AddBar("Bar", UIColor.Green, 400, 40).At(0, -16);

        var running = card.AddRect("Running").At(0, -264);
        view._groupRunningTask = running;
        view._buttonReplaceTask = running
            .AddButton("Replace", "Popup.DailyTasks.Replace", view.ClickOnReplaceTask, UIColor.Blue, 260, 62)
            .Object;
        // Overlaps the progress group, which SwitchView shows for running and cooling tasks.
        view._groupRewardingTask = card.AddButton("Take", "Popup.BuyAbility.GetButton", view.ClickOnTakeReward)
            .At(0, -226)
            .Object;
        view._groupFinalizedTask = card.AddIcon("Done", "icons/check", 100).At(0, -80).Object;
        return view;
    }

    /// <summary>
    /// Has to run as part of Build, since SwitchView writes to the cell and the name made here
    /// without checking for them.
    /// </summary>
    private void AddReward(RectObject group)
    {
        _groupReward = group;
        _cellReward = group.Holding(UIInventoryCell.Template.Build()).At(-130, 0);
        _cellReward.isClickDisabledByTutorial = true;
        group
            .AddText("Caption", "Popup.DailyTasks.Reward", TextStyle.Small with { Size = 24 }, 260, Align.Left)
            .At(70, 20);
        _textReward = group.AddValue("Name", "", TextStyle.Body, 260, Align.Left).At(70, -16);
    }
}
