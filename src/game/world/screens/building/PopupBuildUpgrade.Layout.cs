/*
 * Lays out the upgrade window: the next level's picture on the left, its parameters, cost and time
 * on the right, and advice with the order button below. Init fills the stored parts, and ShowCost
 * refreshes the cost, the advice and the button's colour whenever stocks or money change.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupBuildUpgrade
{
    public static readonly Template<PopupBuildUpgrade> Template = new(Build);

    private static PopupBuildUpgrade Build()
    {
        var window = PopupWindow.Framed<PopupBuildUpgrade>("", 1200, 830);
        var (popup, _, body) = window;
        // The window is framed without a title because Init writes the building's name on the
        // ribbon.
        popup._labelBuildName = window.Ribbon;

        var stage = body.AddPanel("Stage", "ui/navy", 460, 540).Anchor(Align.TopLeft);
        stage.AddShine(440).At(0, 40).SetActive(true);
        popup._iconBuild = stage.AddIcon("Picture", null, 360).At(0, 44);
        popup._labelLevels = UIPanelTitleProtect.AddTo(stage.AddPanel("Levels", "ui/card", 400, 76).At(0, -206));

        var facts = body.AddColumn("Facts", 10, MapKit.PageWidth).Anchor(Align.TopRight);
        popup._panelParams = UIListParams.AddTo(facts);
        // Init shows this line only for the Town, and fills it with the gain in the Fort's store
        // capacity.
        popup._townGain = facts.AddParagraph(
            "TownGain",
            "",
            TextStyle.Body with
            {
                Size = 26,
                Color = Theme.GoodInk,
            },
            MapKit.PageWidth,
            70
        );
        facts.AddSection("CostTitle", "Map.Upgrade.Cost");
        popup._panelResources = UIListResources.AddTo(facts, "Cost");
        popup._labelTimeUpgrade = facts.AddStatRow("Time", "icons/clock", "Map.Upgrade.Time", MapKit.PageWidth);

        popup._labelAdvice = body.AddAdvice("", 680).Anchor(Align.BottomLeft).At(0, 16);
        // The button turns gray but is not disabled when the cost can't be met, so Upgrade checks
        // again before it acts.
        popup._buttonUpgrade = body.AddButton("Upgrade", "Map.Upgrade", popup.Upgrade).Anchor(Align.BottomRight).View;
        return popup;
    }
}
