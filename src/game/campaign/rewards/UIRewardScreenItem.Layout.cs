/*
 * Builds the reward card's objects in code and defines its animation. AddTo lays out the two
 * sides, gives a bonus card its video button, and sets up two animator states: "deal", which pops
 * the card in, and "reveal", which the trigger starts. Turning over, from either state, calls
 * Reveal to swap the sides. The card stays hidden until one of the Init methods fills it.
 */
namespace Hexhold.Campaigns;

public sealed partial class UIRewardScreenItem
{
    private const float Width = RewardCardParts.Width;

    /// <summary>Adds a card, hidden until it is given a reward.</summary>
    public static UIRewardScreenItem AddTo(RectObject parent, string name, bool isBonus)
    {
        var root = parent.AddRect(name).Sized(Width, RewardCardParts.Height).Hidden();
        var card = root.Add<UIRewardScreenItem>();
        var parts = new RewardCardParts(root, "Card");
        var (turning, back) = (parts.Turning, parts.Back);
        card._shineRarityFrameBG = parts.Halo.Hidden();
        card.AddFace(parts);
        if (isBonus)
        {
            back.AddText("Caption", "Battle.Finish.Bonus", TextStyle.Gold, Width - 40f).Anchor(Align.Top).At(0f, -26f);
            var watch = back.AddButton("Watch", "Battle.Finish.Watch", null, UIColor.Orange, Width - 30f, 76f)
                .Anchor(Align.Bottom)
                .At(0f, 20f);
            watch.Face.AddIcon("Icon", "icons/video", 46f).Anchor(Align.Left).At(16f, 4f);
            watch.Label.Stretch(64f, 4f, 16f, 12f);
            // This handler stays on the button and does nothing while a video is still bound to
            // it.
            watch.Clicked += () => card.WatchAgainIfUnbound(watch);
            card._bonusRewardButton = watch;
            VideoRest.AddTo(watch, PlayAdLocation);
        }

        TweenSequence TurnOver(TweenSequence clip) => parts.TurnOver(clip, () => card.Reveal(parts));

        card._animator = root.Add(new Animator { DefaultState = "deal", Unscaled = true })
            .AddState(
                "deal",
                () =>
                {
                    turning.LocalScale = Vector3.Zero;
                    var clip = Tween.Sequence().Append(turning.TweenScale(Vector3.One, 0.25f).SetEase(Ease.OutBack));
                    // A bonus card not yet earned stops face down here and waits for the trigger;
                    // other cards turn over within the same clip.
                    return isBonus && !card._isBonusRewardCollected ? clip : TurnOver(clip);
                }
            )
            .AddState("reveal", () => TurnOver(Tween.Sequence()))
            .OnTrigger(RevealTrigger, "reveal");
        return card;
    }

    private void AddFace(RewardCardParts parts)
    {
        var front = parts.Front;
        _shineRarityBG = front.AddIcon("Shine", "ui/rays", 210f).At(0f, 48f);
        (_itemIcon, _itemAmount, _itemName) = parts.AddFace();
        var recipe = front.AddPanel("Recipe", "ui/parchment", 150f, 150f).At(0f, 56f).Hidden();
        // Taking the amount label's place among the siblings puts the parchment before the label,
        // so the number is drawn on top of it.
        recipe.SiblingIndex = _itemAmount.Object.SiblingIndex;
        _recipeObj = recipe;
        _recipeItemIcon = recipe.AddIcon("Icon", null, 112f);
    }

    private void Reveal(RewardCardParts parts)
    {
        parts.ShowSide(isFaceUp: true);
        // Other cards got their colours in Init; the bonus card's rarity must not show before it
        // turns.
        if (_bonusRewardButton != null)
            ChangeBonusItemColors();
        SoundManager.PlaySound(SoundTypes.UI, AudioClips.Get("card_flip"));
    }
}
