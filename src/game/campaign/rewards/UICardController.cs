/*
 * Takes one loot card from closed to open. Init sets the model, the view and the animator;
 * StartAnimation asks for the flip, whose end calls CompleteAnimation, and from then on a click
 * describes the item. A video card stays closed until AdsShowed sends its request for a bonus, and
 * CallBackBonusItem then runs Init again with the item.
 */
namespace Hexhold.Campaigns;

/// <summary>A loot card. One with an item flips open when it is dealt; one with a video, once that is watched.</summary>
public sealed partial class UICardController : Component
{
    public const string START_ANIMATION_TRIGGER = "startAnimation";
    public const string COMPLETE_ANIMATION_TRIGGER = "completeAnimation";
    public const string IS_ADS_ANIMATION_BOOL = "isAds";
    public const AdLocation PlayAdLocation = AdLocation.MissionEnd_RevealCard;

    public Action? onClickCard;

    private UICardView _view = null!;
    /// <summary>
    /// An empty model, so that OnEnable and OnDestroy can read it even before Init.
    /// </summary>
    private UICardModel _model = new(null, false);
    private Animator _animator = null!;
    private List<AudioClip> _clips = [];
    private ImprovedButton _playAdButton = null!;
    private SceneObject _vip = null!;

    public bool isVipCard { get; private set; }

    private static AdController? Ads => CoreManager.Instance.OrNull()?.Advertisement;

    public void Init(Item? item, bool isAds)
    {
        _model = new UICardModel(item, isAds);
        _view.SetModel(_model);
        _playAdButton.Object.SetActive(isAds);
        // Comes after the model is set, because the flip state reads isAds from it.
        _animator.SetBool(IS_ADS_ANIMATION_BOOL, isAds);
        if (isAds)
            OfferVideo();
    }

    public void StartAnimation()
    {
        _animator.SetTrigger(START_ANIMATION_TRIGGER);
        if (!_model.isAds)
            PlayAudioClip();
    }

    /// <summary>
    /// Both the end of a flip and a skip lead here, hence the early return for an open card. A
    /// video card is not marked open, and goes back to rest face down.
    /// </summary>
    public void CompleteAnimation()
    {
        if (_model.isOpen)
            return;
        _model.isOpen = !_model.isAds;
        _view.SetModel(_model);
        _animator.SetTrigger(COMPLETE_ANIMATION_TRIGGER);
    }

    public void OnClickCard()
    {
        // A closed item card ignores clicks, while a video card passes them on to the listener; it
        // has no item, so no description opens.
        if (!_model.isOpen && !_model.isAds)
            return;
        onClickCard?.Invoke();
        ShowPopup();
    }

    public void ShowPopup()
    {
        if (_model.item is { } item)
            ItemPopups.Describe(item);
    }

    public void SetVip()
    {
        isVipCard = true;
        _vip.SetActive(true);
    }

    public void CallBackBonusItem(Item item)
    {
        Init(item, false);
        PlayAudioClip();
    }

    /// <summary>
    /// The clip follows the card's place in the row, and cards past the end use the last one: with
    /// a single clip, index 3 becomes 0. The list must not be empty, or the index would be -1.
    /// </summary>
    public void PlayAudioClip() =>
        SoundManager.PlaySound(SoundTypes.UI, _clips[Math.Min(Object.SiblingIndex, _clips.Count - 1)]);

    public IEnumerator AdsShowed()
    {
        yield return null;
        // Unbound before the bonus arrives, because Init then clears isAds and OnDestroy would no
        // longer do it.
        Ads?.UnbindButton(PlayAdLocation);
        CampaignEvents.GetBonusItem.Send(CallBackBonusItem);
    }

    protected override void OnEnable()
    {
        // A card that was hidden returns to its resting pose; an item card not yet opened is left
        // for StartAnimation.
        _vip.SetActive(isVipCard);
        if (_model.isOpen || _model.isAds)
            _animator.SetTrigger(COMPLETE_ANIMATION_TRIGGER);
    }

    protected override void OnDestroy()
    {
        if (_model.isAds)
            Ads?.UnbindButton(PlayAdLocation);
    }

    // The video may have hidden the card, so the reward is not a routine of its own.
    private void OfferVideo() =>
        Ads?.BindButton(PlayAdLocation, _playAdButton, () => Streams.FromRoutine(AdsShowed).Subscribe().AddTo(this));

    /// <summary>A skipped or failed video unbinds the button, which would leave it dead.</summary>
    private void OnClickVideo()
    {
        onClickCard?.Invoke();
        // While the button still has its ad component the binding is alive, and nothing needs
        // renewing.
        if (!_model.isAds || _playAdButton.Get<RewardedAdsButton>() != null)
            return;
        OfferVideo();
        // Starts the video on this same click; if binding added no component, nothing happens.
        _playAdButton.Get<RewardedAdsButton>()?.ShowRewardedVideo();
    }
}
