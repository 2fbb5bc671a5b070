/*
 * Builds the reward popup's object tree and the four faces it can show. Build makes a shaded body
 * that holds the faces, then a separate flight layer, each with its own fader, so that the body
 * can fade while the emblem stays visible. AddLayout makes one face and wraps its changing parts
 * in a Layout, which SetData later fills with a league and its rewards. The faces differ in name,
 * colour and whether they have reward cells.
 */
namespace Hexhold.Rating;

public sealed partial class PopupRatingReward
{
    public static readonly Template<PopupRatingReward> Template = new(Build);

    /// <summary>
    /// Doubles the emblem on its face. ZoomInLeagueIcon reads this scale back as the end of its
    /// tween.
    /// </summary>
    private const float EmblemScale = 2;

    private static PopupRatingReward Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupRatingReward>();
        var body = root.AddRect("Body").Stretch();
        body.AddShade(0.7f);
        popup._popupFader = body.AddFader();
        popup._layoutSeasonReward = popup.AddLayout(body, "Season", UIColor.Purple, hasRewards: true);
        popup._layoutLeagueUpReward = popup.AddLayout(body, "UpReward", UIColor.Yellow, hasRewards: true);
        popup._layoutLeagueUp = popup.AddLayout(body, "Up", UIColor.Green, hasRewards: false);
        popup._layoutLeagueDown = popup.AddLayout(body, "Down", UIColor.Red, hasRewards: false);

        popup._animationCanvas = root.AddRect("Flight").Stretch();
        popup._animationCanvasFader = popup._animationCanvas.AddFader();
        return popup;
    }

    /// <summary>
    /// The name also forms the text keys: "Up" gives Popup.RatingReward.Up.Title and
    /// Popup.RatingReward.Up.Text, so renaming a face needs matching texts. A face without rewards
    /// gets an empty cell list and a taller text.
    /// </summary>
    private Layout AddLayout(RectObject body, string name, UIColor color, bool hasRewards)
    {
        var root = body.AddPanel(name, "ui/window", 900, 860);
        root.AddRibbon("Ribbon", $"Popup.RatingReward.{name}.Title", 780, color).Anchor(Align.Top).At(0, 56);
        root.AddPanel("Stage", "ui/navy", 780, 400).At(0, 140);
        var icon = root.AddLeagueIcon("Emblem", RatingKit.EmblemSize).At(0, 176);
        icon.Object.LocalScale = new Vector3(EmblemScale);
        var league = root.AddLeagueName(42, 720).At(0, -8);
        root.AddParagraph("Text", $"Popup.RatingReward.{name}.Text", TextStyle.Heading, 740, hasRewards ? 56 : 160)
            .At(0, hasRewards ? -100 : -166);
        var cells = hasRewards ? root.AddRow("Cells", 24, 108).At(0, -196).AddRewardCells() : [];
        root.AddButton("Collect", hasRewards ? "Popup.RatingReward.Take" : "Popup.Ok", ClickOnTakeOrOK).At(0, -328);
        return new Layout(root, icon, league, cells);
    }

    /// <summary>One of the popup's four faces.</summary>
    public sealed class Layout(
        SceneObject root,
        UILeagueIcon leagueIcon,
        UILeagueName leagueName,
        List<UIInventoryCell> rewardCells
    )
    {
        public SceneObject RootObject => root;

        public RectObject GetLeagueIconRectTransform() => leagueIcon.Rect;

        public void SetData(RatingLeague league, List<Item>? rewards)
        {
            leagueIcon.SetData(league);
            leagueName.SetData(league);
            // An empty cell list marks a face built without rewards, and a non-null reward list is
            // refused there even if it is empty. Null passes on all faces and reaches ShowRewards
            // as an empty list.
            if (rewards is not null && rewardCells.Count == 0)
                throw new InvalidOperationException($"{CLASS_NAME}: Reward Cells missing in layout");
            rewardCells.ShowRewards(rewards ?? [], $"{CLASS_NAME}: Bad reward in league {league}");
        }

        /// <summary>The cells come and go with the popup, so there is nothing to wait for.</summary>
        public void AnimateShowReward(int cellCount, Action? callback) => callback?.Invoke();

        /// <inheritdoc cref="AnimateShowReward"/>
        public void AnimateHideReward(Action? callback) => callback?.Invoke();
    }
}
