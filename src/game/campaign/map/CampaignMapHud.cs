/*
 * Builds the counters and buttons of the campaign map and ties them to the player's progress.
 * AddTo makes the objects and fills the label fields, and OnStart later subscribes the labels to
 * the current campaign's totals. These subscriptions are bound to the component's own life.
 */
namespace Hexhold.Campaigns;

/// <summary>The totals and buttons round the campaign map.</summary>
public sealed class CampaignMapHud : Component
{
    private const float ButtonSize = 128;

    private Label _crowns = null!;
    private Label _scores = null!;
    private UIViewerMoney _money = null!;

    public static CampaignMapHud AddTo(RectObject screen)
    {
        var root = screen.AddRect("CampaignHud").Stretch();
        var counters = root.AddRow("Counters", 40, 60).Anchor(Align.TopLeft).At(44, -26);
        // Adds one counter to the row and returns its label. The row fills in the order of the
        // calls, so the order of the initializers below is also the order on the screen.
        Label Counter(string name, string icon, string hint)
        {
            var counter = counters.AddCounter(name, icon, 226, 60);
            counter.Rect.WithHint(hint);
            return counter.label!;
        }

        var hud = new CampaignMapHud
        {
            _crowns = Counter("Crowns", "icons/crown", "CampaignMap.Hint.Crowns"),
            _scores = Counter("Score", "icons/star", "CampaignMap.Hint.Score"),
            _money = root.Add(new UIViewerMoney { valueText = Counter("Money", "icons/coin", "Map.Hint.Money") }),
        };
        root.AddRoundButton("Options", "icons/gear", () => PopupManager.ShowPopup<PopupOptionsTown>(), 92)
            .Anchor(Align.TopRight)
            .At(-22, -20);
        AddCornerButton(root, "ToRealm", "icons/map", SceneLoader.ReturnToRealm, "Campaign.ToRealm", UIColor.Green, 0);
        // ShowRatingButton is added to the root only to lend its click handler, as the button
        // itself is made here.
        AddCornerButton(
            root,
            "Leaders",
            "icons/star",
            root.Add<ShowRatingButton>().OnClickRating,
            "Leaderboard.Title",
            UIColor.Blue,
            1
        );
        return root.Add(hud);
    }

    protected override void OnStart()
    {
        // The campaign is read once, so the labels stay with the one that is current when the map
        // starts.
        var campaign = CoreManager.Instance.UserData.CurrentCampaign;

        // The record has places for more missions than there are.
        var mostCrowns = DataManager.campaign.Missions.Count * MissionModel.MaxCrowns;
        // With 7 crowns won out of a possible 30 the label reads 7 / 30.
        campaign.CrownsAllObservable.Subscribe(crowns => _crowns.Text = $"{(int)crowns} / {mostCrowns}").AddTo(this);
        campaign.ScoresAllObservable.Subscribe(scores => _scores.Text = Numerals.Of((int)scores)).AddTo(this);
        _money.UpdateValueImmediately();
    }

    /// <summary>
    /// Buttons line up from the left corner by place: 0 stands at 62 and 1 at 262, which leaves 72
    /// between two of size 128. The caption's box is 210 wide, broader than the button, so that
    /// longer texts fit.
    /// </summary>
    private static void AddCornerButton(
        RectObject root,
        string name,
        string icon,
        Action onClick,
        string key,
        UIColor color,
        int place
    ) =>
        root.AddRoundButton(name, icon, onClick, ButtonSize, color, key)
            .Anchor(Align.BottomLeft)
            .At(62 + place * 200, 36)
            .Label.Styled(TextStyle.Light)
            .Sized(210, 40);
}
