/*
 * Keeps a reward card hidden until its delay runs out or PopupStarterKit.OpenCards is raised, then
 * drives it by animator triggers. An ordinary card gets its item from SetItem and flips straight
 * to its face. With isAds set, opening only brings up the video button, and CallBackBonusItem
 * later fills in the item and flips the card. isAds has to be set before SetItem, since filling
 * and opening both read it. The active state of _root records whether the card has been opened.
 */
namespace Hexhold.Shopping;

/// <summary>A card of the starter kit. One that stands for a video stays face down until it is given its item.</summary>
public sealed class UICard : Component
{
    public const AdLocation MY_AD_LOCATION = AdLocation.MissionEnd_RevealCard;
    public static readonly Template<UICard> Template = new(Build);

    private const string OpenAdTrigger = "Open Ad Card";
    private const float TurnSeconds = 0.4f;
    private const float SettleSeconds = 0.5f;

    public bool isAds;

    /// <summary>Lets a click on a video's card describe its item.</summary>
    public bool _isOpen;

    private readonly List<Image> _rareColors = [];

    // One for each rareness, from None upward.
    private readonly List<Image> _backIcons = [];
    private readonly List<SceneObject> _rareFX = [];

    private Image _iconItem = null!;
    private Label _itemName = null!;
    private Label _itemAmount = null!;
    private SceneObject _root = null!;
    private Animator _anim = null!;
    private Sounds.SoundPlayer _soundPlayer = null!;
    private IDisposable? delayToOpen;
    private bool _isActive;
    private Item? _item;

    /// <param name="delay">Seconds until it opens by itself; with a negative one it waits to be opened.</param>
    public void SetItem(Item? item, float delay)
    {
        _item = item;
        if (item is not null)
            SetItemData();
        else if (!isAds)
        {
            // An ordinary card without an item has nothing to show, so the whole object goes and
            // no timer starts.
            Object.SetActive(false);
            return;
        }
        if (delay >= 0)
            delayToOpen = this.After(delay, ImmediatelyOpen, TimeBase.Real);
    }

    public void SetItemData()
    {
        var item = _item!;
        var rareness = (int)item.rarenessType;
        (_itemName.Text, _iconItem.Sprite) = (item.itemInfo.name, item.itemInfo.icon);
        _itemAmount.Text = item.itemInfo.pile >= 1 ? Numerals.Of(item.amount) : "";
        foreach (var image in _rareColors)
        {
            image.Enabled = item.itemInfo.group is ItemGroup.Equipment or ItemGroup.Materials or ItemGroup.Abilities;
            image.Color = GameSettings.GetCellColorRare(item.rarenessType);
        }
        for (var i = 0; i < _rareFX.Count; i++)
        {
            // Build adds the signs from None upward, so the rareness as a number is the index. A
            // rareness of 2 switches on the pair at index 2 alone; None, at 0, gets no rays.
            _rareFX[i].SetActive(i == rareness && i > 0);
            _backIcons[i].Enabled = i == rareness && !isAds;
        }
    }

    public void ImmediatelyOpen()
    {
        // The timer and OpenCards both lead here. Whichever comes second finds _root active and
        // returns without turning the card again.
        delayToOpen?.Dispose();
        if (_root.ActiveSelf || (_item is null && !isAds))
            return;
        _root.SetActive(true);
        Turn(isAds ? "wait" : "turn");
    }

    public void ClickOnCard()
    {
        if (_isActive && _item is not null)
            ItemPopups.Describe(_item);
    }

    public void OnClickAds()
    {
        if (isAds && _isOpen)
            ClickOnCard();
    }

    /// <summary>The video has earned an item.</summary>
    public void CallBackBonusItem(Item item)
    {
        _item = item;
        // Done before the turn, so that the item's colour replaces the gold of the waiting state.
        SetItemData();
        Turn(OpenAdTrigger);
    }

    public void StartAdsGoldDouble() => ShopEvents.AdsCardGoldDouble.Send();

    public void StartAdsBonus() => ShopEvents.AdsCardItemBonus.Send();

    protected override void OnEnable() => PopupStarterKit.OpenCards += ImmediatelyOpen;

    protected override void OnDisable()
    {
        // The delegate is static and would go on calling a disabled card, and keep it in memory.
        PopupStarterKit.OpenCards -= ImmediatelyOpen;
        delayToOpen?.Dispose();
    }

    private static UICard Build()
    {
        var place = new RectObject("KitCard").Sized(RewardCardParts.Width, RewardCardParts.Height);
        var root = place.AddRect("Dealt").Stretch().Hidden();
        // The component belongs to the outer object because root starts hidden, and the card must
        // hear OpenCards before that.
        var card = place.Add(new UICard { _root = root, _soundPlayer = place.AddSound("card_flip") });
        var parts = new RewardCardParts(root, "Turning");
        card._rareColors.Add(parts.Halo);
        var video = parts.Back.AddPictureButton("Video", "icons/video", card.StartAdsBonus, 110, 110).Hidden().Object;
        for (var rareness = RarenessType.None; rareness <= RarenessType.Legendary; rareness++)
        {
            var (sparkle, rays) = parts.AddSignsOf(rareness);
            sparkle.Enabled = false;
            card._backIcons.Add(sparkle);
            card._rareFX.Add(rays);
        }
        (card._iconItem, card._itemAmount, card._itemName) = parts.AddFace();
        parts.Front.Solid().Clickable(card.ClickOnFront);

        card._anim = place
            .Add(new Animator { Unscaled = true })
            .AddState("wait", ShowVideo)
            .AddState("turn", Flip)
            .OnTrigger("wait", "wait")
            .OnTrigger("turn", "turn")
            .OnTrigger(OpenAdTrigger, "turn");
        return card;

        Tween? ShowVideo()
        {
            video.SetActive(true);
            card._rareColors.ForEach(halo => halo.Color = Theme.Gold);
            return null;
        }

        Tween Flip() => parts.TurnOver(Tween.Sequence(), () => parts.ShowSide(isFaceUp: true), TurnSeconds / 2);
    }

    private void ClickOnFront()
    {
        if (isAds)
            OnClickAds();
        else
            ClickOnCard();
    }

    private void Turn(string trigger)
    {
        _anim.SetTrigger(trigger);
        _soundPlayer.Play();
        // The 0.5 seconds outlast TurnSeconds of 0.4, so a click during an ordinary card's turn
        // describes nothing. On a video's card the waiting state has set this already, and the
        // missing item is what stops the click.
        this.After(SettleSeconds, () => _isActive = true, TimeBase.Real);
    }
}
