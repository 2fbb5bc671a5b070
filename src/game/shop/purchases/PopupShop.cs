/*
 * Rewards a watched video with coins and then makes the player wait. The timer is static, so each
 * opening of the popup goes on with the same countdown; Init has to fetch it before LateUpdate can
 * count. OnGiveGoldClick binds the reward to the video, GetAdsReward spends the timer and pays
 * out, and LateUpdate frees the button when both this timer and the video's own rest are over.
 */
namespace Hexhold.Shopping;

/// <summary>The coin shop, which pays for a video every half an hour.</summary>
public sealed class PopupShop : PopupBase
{
    public const AdLocation PlayAdLocation = AdLocation.Shop_GiveGold;
    public const int AD_REWARD_MONEY = 150;

    public static readonly Template<PopupShop> Template = new(Build);

    private const float RestSeconds = 1800;

    /// <summary>One for the whole run: its amount is 1 while a video may be watched, and its timer counts to the next.</summary>
    private static Item? _adsTimer;
    /// <summary>
    /// Time.Real at the latest update. Being static like the timer, it lets time spent with the
    /// popup closed count too: after 600 seconds away, the next update takes off all 600.
    /// </summary>
    private static float _lastTick;

    private Label _watchAdReward = null!;
    private Label _labelTimer = null!;
    private KitButton _playAdButton = null!;
    private Sounds.SoundPlayer addGoldSoundPlayer = null!;
    /// <summary>
    /// Null until Init has run, and LateUpdate does nothing until then.
    /// </summary>
    private ItemParam? _adsParamTimer;
    private Countdown _timeLeft;

    public void Init()
    {
        _watchAdReward.Text = $"+ {AD_REWARD_MONEY}";
        _adsParamTimer = (_adsTimer ??= CreateAdsTimer()).data.GetParam(ParamType.Timer);
    }

    public void OnGiveGoldClick()
    {
        var ads = CoreManager.Instance.Advertisement;
        // Bound before the video is shown, so that the reward is in place when it ends. The
        // callback unbinds itself first, so one press pays once.
        ads.BindButton(
            PlayAdLocation,
            _playAdButton,
            () =>
            {
                ads.UnbindButton(PlayAdLocation);
                GetAdsReward();
            }
        );
        _playAdButton.Get<RewardedAdsButton>()?.ShowRewardedVideo();
    }

    public void GetAdsReward()
    {
        // The amount drops to 0 before CheckTimer looks at the item. Needs Init to have created
        // the timer.
        _adsTimer!.amount = 0;
        _adsTimer.CheckTimer();
        ShopEvents.AddItem.Send(DataManager.CreateItem(ItemIds.Money, AD_REWARD_MONEY));
        InventoryEvents.InventoryUpdate.Send();
        addGoldSoundPlayer.Play();
        DropManager.Drop(DataManager.CreateItem(ItemIds.Money, AD_REWARD_MONEY)!, DropPointType.Chest, 0, 0);
    }

    protected override void OnCreate() => _attributes.IsCloseByTap = false;

    protected override void LateUpdate()
    {
        if (_adsTimer is null || _adsParamTimer is not { } timer)
            return;
        // Stops at 0, which makes the exact comparison below dependable: 0.01 left and a step of
        // 0.02 gives 0, not -0.01.
        timer.value = Math.Max(0, timer.value - (Time.Real - _lastTick));
        _lastTick = Time.Real;
        if (timer.value == 0 && _adsTimer.amount == 0)
            _adsTimer.amount = 1;

        // The video itself rests too, after it was watched for something else.
        var rest = GameStart.Services.Ads.GetRestLeft(AdPlacement.Placements[PlayAdLocation]);
        // The longer wait counts, rounded up: 12.3 and 40 seconds show 40, and a remaining 0.2
        // shows 1, so the button does not open early.
        var seconds = MathF.Ceiling(MathF.Max(timer.valueFloat, (float)rest.TotalSeconds));
        // The text and the button are touched when the whole second changes, not every frame.
        if (!_timeLeft.Changed(seconds))
            return;
        _labelTimer.Text = seconds == 0 ? Texts.Get("Popup.Shop.VideoDescription") : _timeLeft.Hours;
        _playAdButton.interactable = seconds == 0;
    }

    private static Item CreateAdsTimer()
    {
        var item = DataManager.CreateItem(ItemIds.Time, 1)!;
        item.data.AddParam(ParamType.Max, 1);
        item.data.AddParam(ParamType.Time, RestSeconds);
        // Init fetches this parameter; without it the countdown would not run.
        item.AddParam(ParamType.Timer);
        return item;
    }

    private static PopupShop Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupShop>("Popup.Shop.Title", 940, 540);
        body.AddImage("Purse", "shop/purse").At(-270, 0);
        body.AddIcon("Coin", "icons/coin", 76).At(40, 130);
        popup._watchAdReward = body.AddValue("Reward", "", TextStyle.Gold with { Size = 56 }, 220, Align.Left)
            .At(204, 132);
        popup._labelTimer = body.AddParagraph("Timer", "", TextStyle.Heading with { Size = 30 }, 500, 120).At(150, 16);
        popup._playAdButton = body.AddButton("Watch", "Popup.Shop.Watch", popup.OnGiveGoldClick, UIColor.Orange, 400)
            .At(150, -126);
        popup.addGoldSoundPlayer = root.AddSound("coins");
        return popup;
    }
}
