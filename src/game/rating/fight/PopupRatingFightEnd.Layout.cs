/*
 * Builds the popup's whole tree once and fills the fields that the other half of the class works
 * with. Only the two cards, the intro and the spinner show from the start; titles, crowns, score
 * changes, swords and the continue button are built hidden and revealed as the result comes in.
 */
namespace Hexhold.Rating;

public sealed partial class PopupRatingFightEnd
{
    public static readonly Template<PopupRatingFightEnd> Template = new(Build);

    private static PopupRatingFightEnd Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupRatingFightEnd>(silent: true);
        // Stretched over the whole root, so that a tap outside the other controls speeds the intro
        // up.
        root.AddRect("Skip").Stretch().Solid().Add<Button>().Clicked += popup.ClickOnSkipOpenAnim;

        (popup._playerViewer, popup._playerCrownObject, popup._playerScoreDelta) = AddSide(root, "Player");
        (popup._enemyViewer, popup._enemyCrownObject, popup._enemyScoreDelta) = AddSide(root, "Enemy");
        // The intro moves the rects of both cards, so the cards must exist before it. Its callback
        // starts the crowning, without which the popup would wait forever.
        popup._popupOpenAnim = root.Add(
            new VersusIntro
            {
                _left = popup._playerViewer.Rect,
                _right = popup._enemyViewer.Rect,
                _onCompleted = popup.OnPopupOpenAnimCompleted,
            }
        );

        // Both titles share one place, as the outcome decides which of them is popped in.
        SceneObject AddTitle(string name, string key, UIColor color) =>
            root.AddRibbon(name, key, 820, color).At(0, 430).Hidden().Object;
        popup._victoryTitle = AddTitle("Victory", "Popup.RatingFightEnd.Victory", UIColor.Yellow);
        popup._defeatTitle = AddTitle("Defeat", "Popup.RatingFightEnd.Defeat", UIColor.Red);
        popup._spinnerObject = RatingLoading.AddTo(root, 110).Object;
        popup._VSObject = root.AddIcon("Versus", "icons/swords", 170).Hidden().Object;
        popup._buttonContinue = root.AddButton("Continue", "Popup.Options.Continue", popup.ClickOnContinue, width: 420)
            .At(0, -430)
            .Hidden()
            .Object;
        return popup;
    }

    /// <summary>
    /// Makes one side's card with its crown above the upper edge and its score change below the
    /// lower one. Both are placed from half the card's height, so they follow if the card is
    /// resized.
    /// </summary>
    private static (UIViewerPlayer, SceneObject Crown, Label Delta) AddSide(RectObject root, string name)
    {
        var card = root.AddPlayerCard(name);
        var crown = card.Rect.AddRect("Crown").At(0, RatingKit.CardHeight / 2 + 34).Hidden();
        crown.AddRays("Rays", 300).Tinted(Theme.Gold);
        crown.AddIcon("Icon", "icons/rating_crown", 160);
        var delta = card
            .Rect.AddValue("Delta", "", TextStyle.Title with { Size = 76, Outline = 5 }, RatingKit.CardWidth)
            .At(0, -RatingKit.CardHeight / 2 - 56);
        return (card, crown, delta.Hidden());
    }
}
