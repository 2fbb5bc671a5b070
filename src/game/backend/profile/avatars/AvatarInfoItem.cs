/*
 * Lets the player choose one avatar or frame by clicking its card. Build makes the card and wires
 * the click, and Init then fills it for an item and a tab, again at each change of tab. A click
 * sends OnAvatarChange with the item, and the cards that listen compare it with their own to move
 * the check mark. Init must have run before a click or a read of Price, because both need _item.
 */
namespace Hexhold.Backend;

/// <summary>One avatar or frame to choose.</summary>
public sealed class AvatarInfoItem : Component
{
    public const float Size = 176;

    public static readonly Template<AvatarInfoItem> Template = new(Build);

    private Image _avatarImage = null!;
    private Image _frameImage = null!;
    private Label _costText = null!;
    private SceneObject _costPanel = null!;
    private Image _activeToggle = null!;
    private SceneObject _lockIcon = null!;
    private SceneObject _infoIcon = null!;
    private Sounds.SoundPlayer _soundPlayer = null!;
    private AvatarInfoTab _tabType;
    private ItemBase? _item;

    /// <summary>Chosen at some time since the tab was shown.</summary>
    private bool _isUnlock;

    /// <summary>
    /// Zero stands for an item that has no price, and Init picks the card's look by it.
    /// </summary>
    private float Price => _item!.GetParamValue(ParamType.BuyCost, RarenessType.None);

    /// <summary>
    /// Resets _isUnlock too, so the grey marks of earlier choices vanish when the tab is filled
    /// again.
    /// </summary>
    public void Init(ItemBase item, AvatarInfoTab tabType, AwardEventSettings settings)
    {
        (_item, _tabType, _isUnlock) = (item, tabType, false);
        Object.Name = $"Card{item.ID}";
        // Both images get the icon, and the tab decides which of the two is drawn.
        _avatarImage.Sprite = _frameImage.Sprite = item.info.icon;
        (_avatarImage.Enabled, _frameImage.Enabled) = (tabType == AvatarInfoTab.Avatar, tabType == AvatarInfoTab.Frame);

        var profile = CoreManager.Instance.ServerManager.ProfileController.Model;
        var isActive = item.ID == (tabType == AvatarInfoTab.Avatar ? profile.AvatarId : profile.FrameId).Value;
        // An item at 500 that is not worn shows its cost and no lock. One at 0 that is not worn
        // has the lock switched on instead, and the one being worn shows neither.
        _costText.Text = Price == 0 ? "not for sale" : Numerals.Of(Price);
        _costPanel.SetActive(Price != 0 && !isActive);
        _lockIcon.SetActive(Price == 0 && !isActive);
        ShowMark(isActive);

        // When several feats award the item, the hint comes from the last of them. With none, the
        // info icon is hidden, and the lock goes with it as its child.
        var awardEventNode = settings.FindEventNodesFromAwardItem(item.info).LastOrDefault();
        _infoIcon.SetActive(awardEventNode is not null);
        if (awardEventNode is not null)
            _infoIcon.Require<HintAgent>().key = awardEventNode.awardTextKey;
    }

    /// <summary>
    /// The choice is sent ahead of the save and the inventory update. The cast drops any fraction
    /// of the price for the analytics.
    /// </summary>
    public void OnBuyAvatar()
    {
        ProfileEvents.OnAvatarChange.Send(_item!);
        AppEvents.UserDataSave.Send();
        InventoryEvents.InventoryUpdate.Send();
        SendAnalyticsEvent_BuyAvatarOrFrame((int)Price);
    }

    public void SendAnalyticsEvent_BuyAvatarOrFrame(int goldCost) =>
        AppEventCenter.Invoke<AnalyticsAgent>(agent =>
        {
            if (_tabType == AvatarInfoTab.Avatar)
                agent.BuyingForCoinsEvent_Avatar(_item!.ID, goldCost);
            else
                agent.BuyingForCoinsEvent_Frame(_item!.ID, goldCost);
        });

    /// <summary>
    /// Reacts to a choice made on any card: the matching one loses its price and lock and plays the
    /// sound, while the others only have their mark redrawn.
    /// </summary>
    public void OnAvatarChange(ItemBase item)
    {
        var isChosen = item == _item;
        if (isChosen)
        {
            _isUnlock = true;
            _costPanel.SetActive(false);
            _lockIcon.SetActive(false);
            _soundPlayer.Play();
        }
        ShowMark(isChosen);
    }

    /// <summary>
    /// Subscribes once at creation and not in Init, which runs again for each tab and would add a
    /// second subscription.
    /// </summary>
    protected override void OnCreate() => ProfileEvents.OnAvatarChange.Subscribe(OnAvatarChange);

    private static AvatarInfoItem Build()
    {
        var root = new RectObject("Card").Sized(Size, Size);
        root.AddImage("Back", "ui/card").Stretch();
        var card = root.Add<AvatarInfoItem>();
        (card._avatarImage, card._frameImage) = (
            root.AddIcon("Avatar", null, Size),
            root.AddIcon("Frame", null, Size - 16)
        );
        var cost = root.AddCounter("Cost", "icons/coin", 130, 40).Anchor(Align.Bottom);
        (card._costPanel, card._costText) = (cost.Object, cost.label);
        card._activeToggle = root.AddIcon("Chosen", "icons/check", 60).Anchor(Align.BottomRight);
        // A card without a price is free unless a feat wins it, so the lock shows only beside the feat's hint.
        var info = root.AddIcon("Info", "icons/info", 48).Anchor(Align.TopRight).Rect.WithHint("");
        (card._infoIcon, card._lockIcon) = (info, info.AddIcon("Lock", "icons/lock", 48).At(-48, 0).Object);
        card._soundPlayer = root.AddSound("card_flip");
        root.Add<Button>().Clicked += card.OnBuyAvatar;
        return card;
    }

    /// <summary>
    /// Gives the mark three states: plain for the current choice, grey for one chosen earlier since
    /// Init, and hidden for the rest.
    /// </summary>
    private void ShowMark(bool isActive) =>
        (_activeToggle.Enabled, _activeToggle.Material) = (isActive || _isUnlock, isActive ? null : Material.Grey);
}
