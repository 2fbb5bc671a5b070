/*
 * Builds the enemy popup's widgets once and stores those that change in the fields that Init and
 * LateUpdate fill later. Captions left empty here get their text there.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexEnemy
{
    public static readonly Template<PopupHexEnemy> Template = new(Build);

    private static PopupHexEnemy Build()
    {
        var (popup, page) = BuildSheet<PopupHexEnemy>();
        popup._ribbon.color = UIColor.Red;
        popup.AddHeader().Init(Texts.Get("Popup.50"), null);
        popup._labelGoal = page.AddText(
            "Goal",
            "",
            TextStyle.Body with
            {
                Size = 26,
                Color = Theme.BadInk,
            },
            MapKit.PageWidth,
            Align.Left
        );
        popup._labelEnemyAmount = page.AddStatRow("Enemies", "icons/skull", "Map.Enemy.Warriors", MapKit.PageWidth, 56);
        var spoils = page.AddSection("RewardsTitle", "Map.Enemy.Rewards").Rect;
        spoils.AddIcon("Video", "icons/ad", 36).Anchor(Align.Right);
        // The shift of 44 leaves room for the 36 wide icon at the same right edge.
        popup._labelBonus = spoils
            .AddValue("Bonus", "", TextStyle.Small, 340, Align.Right)
            .Anchor(Align.Right)
            .At(-44, 0);
        popup._listRewards = UIListResources.AddTo(page, "Rewards");

        var hero = page.AddPanel("Hero", "ui/navy", MapKit.PageWidth, 160);
        popup._heroButtonController = UIHeroButtonController.AddTo(hero, 116).At(-226, 4);
        popup._panelHexHero = UIPanelHexHero.AddTo(hero, popup._heroButtonController.Portrait);
        // The hero panel needs the controller's Portrait, so the controller is made first. Moving
        // it to the end of the siblings puts it after the panel again.
        popup._heroButtonController.Object.SetAsLastSibling();

        popup._labelAdvice = page.AddAdvice("");
        var action = page.AddButton("Action", "", popup.HeroAction);
        popup._buttonAction = action.View;
        // Starts hidden, as LateUpdate shows it only while the hero is marching and no page covers
        // the button.
        popup._panelMove = action.Rect.AddIcon("Walking", "icons/boot", 72).At(-220, 4).Hidden().Object;
        return popup;
    }
}
