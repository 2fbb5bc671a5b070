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
    private Routine? delayToOpen;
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
            Object.SetActive(false);
            return;
        }
        if (delay >= 0)
            delayToOpen = StartRoutine(After(delay, ImmediatelyOpen));
    }

    public void SetItemData()
    {
        var item = _item!;
        int rareness = (int)item.rarenessType;
        (_itemName.Text, _iconItem.Sprite) = (item.itemInfo.name, item.itemInfo.icon);
        _itemAmount.Text = item.itemInfo.pile >= 1 ? Numerals.Of(item.amount) : "";
        foreach (var image in _rareColors)
        {
            image.Enabled = item.itemInfo.group is ItemGroup.Equipment or ItemGroup.Materials or ItemGroup.Abilities;
            image.Color = GameSettings.GetCellColorRare(item.rarenessType);
        }
        for (int i = 0; i < _rareFX.Count; i++)
        {
            _rareFX[i].SetActive(i == rareness && i > 0);
            _backIcons[i].Enabled = i == rareness && !isAds;
        }
    }

    public void ImmediatelyOpen()
    {
        delayToOpen?.Stop();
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
        SetItemData();
        Turn(OpenAdTrigger);
    }

    public void StartAdsGoldDouble() => EventDispatcher.SendEvent(EventName.AdsCardGoldDouble);

    public void StartAdsBonus() => EventDispatcher.SendEvent(EventName.AdsCardItemBonus);

    protected override void OnEnable() => PopupStarterKit.OpenCards += ImmediatelyOpen;

    protected override void OnDisable() => PopupStarterKit.OpenCards -= ImmediatelyOpen;

    private static IEnumerator After(float seconds, Action action)
    {
        yield return Wait.RealSeconds(seconds);
        action();
    }

    private static UICard Build()
    {
        const float width = UIRewardScreenItem.Width;
        var place = new RectObject("KitCard").Sized(width, UIRewardScreenItem.Height);
        var root = place.AddRect("Turning").Stretch().Hidden();
        var card = place.Add(new UICard { _root = root, _soundPlayer = place.AddSound("card_flip") });
        card._rareColors.Add(root.AddIcon("Halo", "ui/glow", UIRewardScreenItem.Height * 1.6f));
        var back = root.AddImage("Back", "ui/reward_card_back").Stretch().Rect;
        var front = root.AddImage("Front", "ui/reward_card").Stretch().Hidden().Rect.Solid();
        var video = back.AddPictureButton("Video", "icons/video", card.StartAdsBonus, 110, 110).Hidden().Object;
        for (var rareness = RarenessType.None; rareness <= RarenessType.Legendary; rareness++)
        {
            var color = GameSettings.GetCellColorRare(rareness);
            card._backIcons.Add(back.AddIcon($"{rareness}", "ui/sparkle", 150).Tinted(color));
            card._backIcons[^1].Enabled = false;
            card._rareFX.Add(front.AddRays($"{rareness}", 210).Tinted(color).At(0, 48).Object);
        }
        card._iconItem = front.AddIcon("Icon", null, 140).At(0, 56);
        card._itemAmount = front.AddValue("Amount", "", TextStyle.Title, width - 50).At(0, -46);
        card._itemName = front
            .AddParagraph("Name", "", TextStyle.Body with { Size = 26 }, width - 44, 68)
            .Anchor(Align.Bottom)
            .At(0, 20);
        front.Clickable(card.ClickOnFront);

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

        Tween Flip() =>
            Tween
                .Sequence()
                .Append(root.TweenScale(new Vector3(0, 1.08f, 1), TurnSeconds / 2).SetEase(Ease.InQuad))
                .AppendCallback(() =>
                {
                    back.SetActive(false);
                    front.SetActive(true);
                })
                .Append(root.TweenScale(Vector3.One, TurnSeconds / 2));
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
        StartRoutine(After(SettleSeconds, () => _isActive = true));
    }
}
