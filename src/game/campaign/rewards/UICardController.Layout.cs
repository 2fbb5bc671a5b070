namespace Hexhold.Campaigns;

public sealed partial class UICardController
{
    public static readonly Template<UICardController> Template = new(Build);

    private const float Width = UIRewardScreenItem.Width;
    private const float Height = UIRewardScreenItem.Height;
    private const float HalfTurnSeconds = 0.16f;

    private static UICardController Build()
    {
        var root = new RectObject("Card").Sized(Width, Height);
        var view = root.Add(new UICardView { _adsShineColor = Theme.Gold });
        view._shine = root.AddIcon("Halo", "ui/glow", Height * 1.6f);
        var turning = root.AddRect("Turning").Stretch();
        var back = turning.AddImage("Back", "ui/reward_card_back").Stretch().Rect;
        var front = turning.AddImage("Front", "ui/reward_card").Stretch().Hidden().Rect;
        for (var rareness = RarenessType.Normal; rareness <= RarenessType.Legendary; rareness++)
        {
            var color = GameSettings.GetCellColorRare(rareness);
            view._backIcons.Add(back.AddIcon($"{rareness}", "ui/sparkle", 150).Tinted(color));
            view._rareFX.Add(front.AddRays($"{rareness}", 210).Tinted(color).At(0, 48).Object);
        }
        view._adsFX = back.AddRays("Rays", 220).Tinted(Theme.Gold.WithAlpha(0.6f)).Object;
        view._adsIcon = back.AddIcon("Video", "icons/video", 110);
        view._adsIcon.Rect.AddText("Caption", "Battle.Finish.Bonus", TextStyle.Gold, Width - 40).At(0, 112);
        view._iconItem = front.AddIcon("Icon", null, 140).At(0, 56);
        view._itemAmount = front.AddValue("Amount", "", TextStyle.Title, Width - 50).At(0, -46);
        view._itemName = front
            .AddParagraph("Name", "", TextStyle.Body with { Size = 26 }, Width - 44, 68)
            .Anchor(Align.Bottom)
            .At(0, 20);

        var card = root.Add(new UICardController { _view = view, _clips = [AudioClips.Get("card_flip")] });
        turning.Clickable(card.OnClickCard);
        var watch = root.AddButton("Watch", "Battle.Finish.Watch", card.OnClickVideo, UIColor.Orange, Width - 30, 76)
            .Anchor(Align.Bottom)
            .At(0, 20);
        VideoRest.AddTo(watch, PlayAdLocation);
        card._playAdButton = watch;
        var vip = root.AddPanel("Vip", "ui/pill", 110, 52).Anchor(Align.Top).At(0, 26).Hidden();
        vip.AddText("Caption", "BattleEndLoot.Vip", TextStyle.Gold, 90);
        card._vip = vip;
        card.AddAnimator(turning, back, front);
        return card;
    }

    private void AddAnimator(RectObject turning, SceneObject back, SceneObject front)
    {
        void ShowSide()
        {
            back.SetActive(_model.isAds);
            front.SetActive(!_model.isAds);
        }

        Tween Flip() =>
            Tween
                .Sequence()
                .Append(turning.TweenScale(new Vector3(0, 1.08f, 1), HalfTurnSeconds).SetEase(Ease.InQuad))
                .AppendCallback(ShowSide)
                .Append(turning.TweenScale(Vector3.One, HalfTurnSeconds))
                .OnComplete(CompleteAnimation);

        Tween? Rest()
        {
            turning.LocalScale = Vector3.One;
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
