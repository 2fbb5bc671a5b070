namespace Hexhold.WorldMap;

// The columns of buttons down both edges. A button that is switched off leaves no gap.
public sealed partial class HUDCanvas
{
    private const float SideButtonSize = 100;
    private const float SideColumnWidth = 150;

    /// <summary>Leaves room for the caption that hangs under each button.</summary>
    private const float SideSpacing = 34;

    private static readonly Vector2 LeftColumnPlace = new(12, -176);
    private static readonly Vector2 RightColumnPlace = new(-10, -176);
    private static readonly Vector2 SideRetreat = new(340, 0);

    private RectObject _leftColumn = null!;
    private RectObject _rightColumn = null!;
    private SceneObject _campaignButton = null!;

    /// <summary>A round button at the foot of a side column. Add it to the map's list if the town must hide it.</summary>
    private static KitButton AddSideButton(
        RectObject column,
        string name,
        string icon,
        Action onClick,
        string key,
        Func<bool>? hasNews = null,
        UIColor color = UIColor.Blue
    )
    {
        var button = column.AddRoundButton(name, icon, onClick, SideButtonSize, color, key);
        button.Label.Styled(TextStyle.Light with { Size = 24 }).Sized(SideColumnWidth, 34);
        if (hasNews != null)
            AlertMark.AddTo(button.Face, hasNews);
        return button;
    }

    private static bool HasQuestReward() => CoreManager.Instance.DailyTasksManager.HasRewardToTake;

    /// <summary>What the realm offers: quests, the shop, and under them the special offers.</summary>
    private void AddLeftColumn(RectObject screen)
    {
        var column = _leftColumn = screen.AddColumn("Left", SideSpacing, SideColumnWidth).Anchor(Align.TopLeft);
        column.AnchoredPosition = LeftColumnPlace;
        AddSideButton(column, "Quests", "icons/quests", OpenQuests, "Map.Quests", HasQuestReward);
        AddSideButton(
            column,
            "Shop",
            "icons/stall",
            () => OpenShop(PopupShopNew.NoJump),
            "Map.Shop",
            PopupShopNew.HasGiftToTake
        );
        _specialPanelLayoutHolder = column.AddColumn("Offers", SideSpacing, SideColumnWidth);
    }

    /// <summary>The battles beyond the map: the campaign and rating fights.</summary>
    private void AddRightColumn(RectObject screen)
    {
        var column = _rightColumn = screen.AddColumn("Right", SideSpacing, SideColumnWidth).Anchor(Align.TopRight);
        column.AnchoredPosition = RightColumnPlace;
        _campaignButton = AddSideButton(column, "Campaign", "icons/crown", OpenCampaigns, "Campaign.Button").Object;

        var rating = new RatingFightsButton();
        _listWorldUI.Add(
            rating.AttachTo(
                AddSideButton(
                    column,
                    "Rating",
                    "icons/swords",
                    rating.ClickOnRatingFights,
                    "Map.Rating",
                    color: UIColor.Red
                )
            )
        );
    }

    private void OpenCampaigns()
    {
        CancelPlacement();
        HexEvents.HexUnselect.Send();
        SceneLoader.LoadMainMenuScene();
    }

    protected override void LateUpdate() =>
        _campaignButton.SetActive(SceneLoader.currentSceneType == SceneType.World && !Tutor.isTutorActive);
}
