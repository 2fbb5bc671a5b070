/*
 * Builds and fills the body of the mission window. AddTo lays out the parts; Init stores the
 * mission and goal, deals the rewards and chooses between content and lock; FillInfo then writes
 * the texts and picture from what Init stored. FillRating and ResetRating swap the content for the
 * score boards and back. The lock panel's own active flag doubles as the record of whether the
 * mission is locked.
 */
namespace Hexhold.BattleInterface;

/// <summary>The contents of the mission popup: number, name, story, goal and rewards.</summary>
public sealed class PopupBattlePresenter : Component
{
    public const int CellCount = 6;

    private const float TextWidth = 660f;

    private RatingPresenter _ratingPresenter = null!;
    private SceneObject _panelContent = null!;
    private SceneObject _panelLock = null!;
    private SceneObject _buttonBattle = null!;
    private Label _missionNameText = null!;
    private Label _missionDescriptionText = null!;
    private Label _missionGoalDescription = null!;
    private Label _missionNumberText = null!;
    private Label _expAmountText = null!;
    private Image _missionBattleImage = null!;
    private List<UIInventoryCell> _cells = [];
    private MissionGoalType _goalType;
    private MissionModelObject? _mission;

    public void Init(int campaignID, int missionID, MissionGoalType goalType, bool isLocked) =>
        Init(DataManager.GetMission(campaignID, missionID), goalType, isLocked);

    /// <summary>
    /// Needs Init to have run, as it reads the stored mission and goal. Goal and picture are set
    /// even without a missionBase; number, name and story then keep their former text.
    /// </summary>
    public void FillInfo(Sprite? battleSprite)
    {
        _missionGoalDescription.Text = PopupForces.Describe(_goalType, _mission?.missionBase?.sceneName);
        _missionBattleImage.Sprite = battleSprite;
        _missionBattleImage.Enabled = battleSprite != null;
        if (_mission?.missionBase is not { } mission)
            return;
        // This label is the window's title, handed over through AddTo. A visible id of 0 gives the
        // boss caption, and an id of 3 gives the mission caption followed by 3.
        _missionNumberText.Text =
            mission.missionVisibleId == 0
                ? Texts.Get("BattleEndInfo.Boss")
                : $"{Texts.Get("BattleEndInfo.Mission")} {mission.missionVisibleId}";
        _missionNameText.Text = mission.name;
        _missionDescriptionText.Text = mission.desc;
    }

    /// <summary>Shows the mission's score boards in place of its description.</summary>
    public void FillRating(int missionIndex)
    {
        if (_mission is null)
            return;
        ShowRating(true);
        _ratingPresenter.SetContent(_mission, CoreManager.Instance.UserData.CurrentCampaignIndex, missionIndex);
    }

    public void ResetRating()
    {
        _ratingPresenter.Reset();
        ShowRating(false);
    }

    internal void Init(MissionModelObject? mission, MissionGoalType goalType, bool isLocked)
    {
        (_mission, _goalType) = (mission, goalType);
        // The spread builds a new list, so FillRewards can remove entries from it without changing
        // the mission's own lists. With no missionBase the cells stay as they are.
        if (mission?.missionBase is { } design)
            FillRewards([.. design.dropRequiredItems, .. mission.listDisposableItems], design.dropRandomItems);
        _panelContent.SetActive(!isLocked);
        // The button hangs on the body rather than the content panel, so it needs its own switch.
        _buttonBattle.SetActive(!isLocked);
        _panelLock.SetActive(isLocked);
    }

    internal static PopupBattlePresenter AddTo(RectObject body, Label title, Action onBattle)
    {
        var content = body.AddRect("Content").Stretch();
        var rewards = content.AddRow("Rewards", 12f, 120f).Anchor(Align.BottomLeft).At(0f, 120f);
        content
            .AddText("RewardsCaption", "Battle.Finish.Rewards", TextStyle.Heading, 400f, Align.Left)
            .Anchor(Align.BottomLeft)
            .At(4f, 246f);
        var locked = body.AddIcon("Lock", "icons/lock", 180f).At(0f, 60f).Hidden();
        locked.Rect.AddText("Reason", "Mission.Locked", TextStyle.Heading, 1100f).At(0f, -160f);
        return body.Add(
            new PopupBattlePresenter
            {
                _ratingPresenter = RatingPresenter.AddTo(body, 1100f, 560f).Anchor(Align.Top).Hidden(),
                _panelContent = content,
                _panelLock = locked.Object,
                _missionNumberText = title,
                _missionBattleImage = content
                    .AddPanel("Picture", "ui/inset", 600f, 348f)
                    .Anchor(Align.TopLeft)
                    .AddImage("Image", "ui/white")
                    .Stretch(12f),
                _missionNameText = content
                    .AddValue("Name", "", TextStyle.Heading with { Size = 44f }, TextWidth, Align.Left)
                    .Anchor(Align.TopRight),
                _missionDescriptionText = content
                    .AddParagraph("Story", "", TextStyle.Body, TextWidth, 180f, Align.TopLeft)
                    .Anchor(Align.TopRight)
                    .At(0f, -76f),
                _missionGoalDescription = content
                    .AddParagraph("Goal", "", TextStyle.Body with { Color = Theme.GoodInk }, TextWidth, 90f, Align.Left)
                    .Anchor(Align.TopRight)
                    .At(0f, -262f),
                _expAmountText = content
                    .AddRect("Gain")
                    .Sized(440f, 64f)
                    .Anchor(Align.BottomRight)
                    .At(0f, 148f)
                    .AddStatRow("Experience", "icons/item_404", "BattleEndInfo.Experience", 440f, 64f),
                _cells = [.. Enumerable.Range(0, CellCount).Select(_ => UIInventoryCell.Template.Build())],
                _buttonBattle = body.AddButton("Fight", "Battle.Fight", onBattle).Anchor(Align.Bottom).Object,
            }.WithCellsUnder(rewards)
        );
    }

    private void ShowRating(bool isShown)
    {
        _ratingPresenter.Object.SetActive(isShown);
        // Hiding the boards brings the content back only if the mission is not locked; otherwise
        // content and lock would share the window.
        _panelContent.SetActive(!isShown && !_panelLock.ActiveSelf);
    }

    /// <summary>
    /// Moves the cells into the reward row and returns the presenter, so that AddTo can stay one
    /// expression.
    /// </summary>
    private PopupBattlePresenter WithCellsUnder(RectObject row)
    {
        _cells.ForEach(cell => cell.Object.SetParent(row, false));
        return this;
    }

    /// <summary>Rewards that come by chance can be seen but not opened.</summary>
    private void FillRewards(List<Item> certain, List<Item> byChance)
    {
        // Experience has its own row, so its amount is read here before such entries are removed
        // from the list meant for the cells. With several of them the last one's amount is shown.
        var experience = certain.FindLast(item => item.CheckBaseType(BaseItem.Exp));
        if (experience != null)
            _expAmountText.Text = experience.amount.ToString();
        certain.RemoveAll(item => item.CheckBaseType(BaseItem.Exp));

        // Two certain and three random rewards fill cells 0 to 4 and hide cell 5. Beyond six
        // rewards nothing is hidden, and Zip drops the surplus.
        _cells.Skip(certain.Count + byChance.Count).ForEach(cell => cell.Object.SetActive(false));
        foreach (var (index, (cell, item)) in _cells.Zip(certain.Concat(byChance)).Index())
        {
            cell.SetData(item, null);
            // Certain rewards come first in the joined list, so with two of them the cells at 0
            // and 1 are left alone, and from 2 on the button is disabled and a video icon added.
            if (index < certain.Count)
                continue;
            cell.GetInChildren<Button>()?.Enabled = false;
            cell.Rect.AddIcon("ForVideo", "icons/video", 44f).Anchor(Align.TopLeft).At(-6f, 6f);
        }
    }
}
