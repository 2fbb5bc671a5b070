/*
 * Fills a reward card and runs the exchange of a watched video for the bonus reward. The Init
 * methods pass their different kinds of reward to Show and Shine. On a bonus card, Init also binds
 * a rewarded video to the button; when the video pays out, EarnBonus releases the button, saves
 * that it was watched and triggers the turn. _isBonusRewardCollected guards that path, so the
 * reward is given once per card.
 */
namespace Hexhold.Campaigns;

/// <summary>A card that turns over to show one reward. The bonus card turns only after a rewarded video.</summary>
public sealed partial class UIRewardScreenItem : Component
{
    public const AdLocation PlayAdLocation = AdLocation.MissionEnd_RevealCard;
    private const string RevealTrigger = "TapBonusItem";

    private Image _shineRarityFrameBG = null!;
    private Image _shineRarityBG = null!;
    private SceneObject _recipeObj = null!;
    private Image _recipeItemIcon = null!;
    private Label _itemName = null!;
    private Label _itemAmount = null!;
    private Image _itemIcon = null!;
    private Animator _animator = null!;

    /// <summary>Only the bonus card has one.</summary>
    private ImprovedButton? _bonusRewardButton;

    private Item? _item;
    private bool _isBonusRewardCollected;

    private static AdController? Ads => CoreManager.Instance.OrNull()?.Advertisement;

    /// <summary>
    /// A null item leaves the card hidden, as AddTo made it. Otherwise the animator is held at
    /// speed 0 until Show's delay has passed.
    /// </summary>
    public void Init(Item? item, float animatorDelay, bool isBattleReward)
    {
        _item = item;
        if (item == null)
            return;
        _animator.Speed = 0f;
        Show(item.itemInfo.name, item.amount, item.itemInfo.icon, animatorDelay);
        // A bonus card gets no colours yet, as they would give away the rarity; Reveal sets them
        // when it turns.
        if (_bonusRewardButton == null)
            ChangeBonusItemColors();
        else
            OfferVideo(_bonusRewardButton);
    }

    /// <summary>A card for a recipe.</summary>
    public void Init(ItemBase item, float animatorDelay, int rarenessType)
    {
        StartAnimating();
        Show(item.info.name, 0, item.info.icon, animatorDelay, isRecipe: true);
        Shine(GameSettings.GetCellColorRare(rarenessType));
    }

    public void Init(ShopDisplayItem item, float animatorDelay)
    {
        StartAnimating();
        // A shop item without a name or icon of its own borrows that of its first item, so its
        // list must then not be empty.
        Show(
            string.IsNullOrEmpty(item.name) ? item.items[0].itemInfo.name : item.name,
            item.displayAmount,
            item.icon ?? item.items[0].itemInfo.icon,
            animatorDelay
        );
        Shine(item.GetItemColor()[0]);
    }

    /// <summary>Gives the card the colour of its item's rarity; a common item has no shine.</summary>
    public void ChangeBonusItemColors() =>
        Shine(_item is { rarenessType: > 0 } ? GameSettings.GetCellColorRare(_item.rarenessType) : null);

    public void StartAnimating() => _animator.Speed = 1f;

    public bool IsBonusRewardCollected() => _isBonusRewardCollected;

    protected override void OnDestroy()
    {
        // Releases the ad placement if the offer was made but not earned; EarnBonus has already
        // done so otherwise.
        if (_bonusRewardButton != null && _item != null && !_isBonusRewardCollected)
            Ads?.UnbindButton(PlayAdLocation);
    }

    private void Show(string name, int amount, Sprite? icon, float delay, bool isRecipe = false)
    {
        Object.SetActive(true);
        _itemName.Text = name;
        // An amount of 1 or less shows no number; recipes pass 0 for that reason.
        _itemAmount.Text = amount >= 2 ? amount.ToString() : "";
        // Both icons get the sprite, and the next two lines choose which of them is seen.
        _itemIcon.Sprite = _recipeItemIcon.Sprite = icon;
        _itemIcon.Object.SetActive(!isRecipe);
        _recipeObj.SetActive(isRecipe);
        this.After(delay, StartAnimating, TimeBase.Real);
    }

    /// <summary>
    /// A null colour hides both images.
    /// </summary>
    private void Shine(Color? color)
    {
        foreach (var image in new[] { _shineRarityFrameBG, _shineRarityBG })
        {
            image.Object.SetActive(color != null);
            image.Color = color ?? Color.White;
        }
    }

    /// <summary>
    /// The reward waits for the next frame, so EarnBonus must check that the card still exists.
    /// </summary>
    private void OfferVideo(ImprovedButton button) =>
        Ads?.BindButton(PlayAdLocation, button, () => Runtime.NextFrame(EarnBonus));

    /// <summary>A skipped or failed video unbinds the button, which would leave it dead.</summary>
    private void WatchAgainIfUnbound(ImprovedButton button)
    {
        // A RewardedAdsButton on the button means that a video is still bound, and binding again
        // would double the offer.
        if (_isBonusRewardCollected || button.Get<RewardedAdsButton>() != null)
            return;
        OfferVideo(button);
        // Binding may have added no component, for instance when there is no ad controller; the
        // click then has no effect.
        button.Get<RewardedAdsButton>()?.ShowRewardedVideo();
    }

    private void EarnBonus()
    {
        if (_isBonusRewardCollected || !this.IsAlive())
            return;
        Ads?.UnbindButton(PlayAdLocation);
        // Written to storage before the card starts to turn.
        Prefs.SetInt(HexBattleRunner.BonusAdWatchedKey, 1);
        Prefs.Save();
        _isBonusRewardCollected = true;
        _animator.SetTrigger(RevealTrigger);
    }
}
