/*
 * Builds a loot card and the animator that turns it. The view and the two sides come first, then
 * the controller, because the click handlers are its methods, and the animator last. The
 * animator's states read the model when they run, so the same card can start as a video card and
 * turn over once Init gives it an item.
 */
namespace Hexhold.Campaigns;

public sealed partial class UICardController
{
    public static readonly Template<UICardController> Template = new(Build);

    private const float Width = RewardCardParts.Width;

    private static UICardController Build()
    {
        var root = new RectObject("Card").Sized(Width, RewardCardParts.Height);
        var view = root.Add(new UICardView { _adsShineColor = Theme.Gold });
        var parts = new RewardCardParts(root, "Turning");
        var back = parts.Back;
        view._shine = parts.Halo;
        // Both lists are filled in the order of the enum, so the sparkle and the rays of one
        // rareness share an index.
        for (var rareness = RarenessType.Normal; rareness <= RarenessType.Legendary; rareness++)
        {
            var (sparkle, rays) = parts.AddSignsOf(rareness);
            view._backIcons.Add(sparkle);
            view._rareFX.Add(rays);
        }
        view._adsFX = back.AddRays("Rays", 220).Tinted(Theme.Gold.WithAlpha(0.6f)).Object;
        view._adsIcon = back.AddIcon("Video", "icons/video", 110);
        view._adsIcon.Rect.AddText("Caption", "Battle.Finish.Bonus", TextStyle.Gold, Width - 40).At(0, 112);
        (view._iconItem, view._itemAmount, view._itemName) = parts.AddFace();

        var card = root.Add(new UICardController { _view = view, _clips = [AudioClips.Get("card_flip")] });
        parts.Turning.Clickable(card.OnClickCard);
        var watch = root.AddButton("Watch", "Battle.Finish.Watch", card.OnClickVideo, UIColor.Orange, Width - 30, 76)
            .Anchor(Align.Bottom)
            .At(0, 20);
        VideoRest.AddTo(watch, PlayAdLocation);
        card._playAdButton = watch;
        var vip = root.AddPanel("Vip", "ui/pill", 110, 52).Anchor(Align.Top).At(0, 26).Hidden();
        vip.AddText("Caption", "BattleEndLoot.Vip", TextStyle.Gold, 90);
        card._vip = vip;
        card.AddAnimator(parts);
        return card;
    }

    private void AddAnimator(RewardCardParts parts)
    {
        void ShowSide() => parts.ShowSide(isFaceUp: !_model.isAds);
        // The sides are swapped while the card has no width, so the change is not seen. The turn
        // takes two halves of 0.16 s, and its end marks the card as open.
        Tween Flip() => parts.TurnOver(Tween.Sequence(), ShowSide).OnComplete(CompleteAnimation);

        Tween? Rest()
        {
            // A flip that is cut short can leave the card narrowed, so the full scale is restored
            // here.
            parts.Turning.LocalScale = Vector3.One;
            ShowSide();
            return null;
        }

        _animator = Object
            .Add(new Animator { Unscaled = true })
            .AddState("flip", () => _model.isAds ? null : Flip())
            .AddState("rest", Rest)
            .OnTrigger(START_ANIMATION_TRIGGER, "flip")
            .OnTrigger(COMPLETE_ANIMATION_TRIGGER, "rest")
            .OnBool(IS_ADS_ANIMATION_BOOL, whenFalse: "flip");
    }
}
