namespace Hexhold.Campaigns;

public sealed partial class UIRewardScreenItem
{
    public const float Width = 240f;
    public const float Height = 320f;
    private const float HalfTurnTime = 0.16f;

    /// <summary>Adds a card, hidden until it is given a reward.</summary>
    public static UIRewardScreenItem AddTo(RectObject parent, string name, bool isBonus)
    {
        var root = parent.AddRect(name).Sized(Width, Height).Hidden();
        var card = root.Add<UIRewardScreenItem>();
        card._shineRarityFrameBG = root.AddIcon("Halo", "ui/glow", Height * 1.6f).Hidden();
        var turning = root.AddRect("Card").Stretch();
        var back = turning.AddImage("Back", "ui/reward_card_back").Stretch().Rect;
        var front = turning.AddImage("Front", "ui/reward_card").Stretch().Hidden().Rect;
        card.AddFace(front);
        if (isBonus)
        {
            back.AddText("Caption", "Battle.Finish.Bonus", TextStyle.Gold, Width - 40f).Anchor(Align.Top).At(0f, -26f);
            var watch = back.AddButton("Watch", "Battle.Finish.Watch", null, UIColor.Orange, Width - 30f, 76f)
                .Anchor(Align.Bottom)
                .At(0f, 20f);
            watch.Face.AddIcon("Icon", "icons/video", 46f).Anchor(Align.Left).At(16f, 4f);
            watch.Label.Stretch(64f, 4f, 16f, 12f);
            watch.Clicked += () => card.WatchAgainIfUnbound(watch);
            card._bonusRewardButton = watch;
            VideoRest.AddTo(watch, PlayAdLocation);
        }

        TweenSequence TurnOver(TweenSequence clip) =>
            clip.Append(turning.TweenScale(new Vector3(0f, 1.08f, 1f), HalfTurnTime).SetEase(Ease.InQuad))
                .AppendCallback(() => card.Reveal(back, front))
                .Append(turning.TweenScale(Vector3.One, HalfTurnTime));

        card._animator = root.Add(new Animator { DefaultState = "deal", Unscaled = true })
            .AddState(
                "deal",
                () =>
                {
                    turning.LocalScale = Vector3.Zero;
                    var clip = Tween.Sequence().Append(turning.TweenScale(Vector3.One, 0.25f).SetEase(Ease.OutBack));
                    return isBonus && !card._isBonusRewardCollected ? clip : TurnOver(clip);
                }
            )
            .AddState("reveal", () => TurnOver(Tween.Sequence()))
            .OnTrigger(RevealTrigger, "reveal");
        return card;
    }

    private void AddFace(RectObject front)
    {
        _shineRarityBG = front.AddIcon("Shine", "ui/rays", 210f).At(0f, 48f);
        _itemIcon = front.AddIcon("Icon", null, 140f).At(0f, 56f);
        var recipe = front.AddPanel("Recipe", "ui/parchment", 150f, 150f).At(0f, 56f).Hidden();
        _recipeObj = recipe;
        _recipeItemIcon = recipe.AddIcon("Icon", null, 112f);
        _itemAmount = front.AddValue("Amount", "", TextStyle.Title, Width - 50f).At(0f, -46f);
        _itemName = front
            .AddParagraph("Name", "", TextStyle.Body with { Size = 26f }, Width - 44f, 68f)
            .Anchor(Align.Bottom)
            .At(0f, 20f);
    }

    private void Reveal(SceneObject back, SceneObject front)
    {
        back.SetActive(false);
        front.SetActive(true);
        if (_bonusRewardButton != null)
            ChangeBonusItemColors();
        SoundManager.PlaySound(SoundTypes.UI, AudioClips.Get("card_flip"));
    }
}
