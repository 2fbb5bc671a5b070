namespace Hexhold.Shopping;

/// <summary>The shop: one long scroll of offers, headed by two special ones and ending in the coins section.</summary>
public sealed partial class PopupShopNew : PopupBase
{
    /// <summary>For <see cref="Init"/>: stay at the top.</summary>
    public const int NoJump = -1;
    public const float SectionHeight = 900;

    private const string FirstTimeKey = "ShopFirstTime";
    private const float _mainScreenInitAnimationLength = 5;

    private readonly List<UIShopItemPanel> _mainScreenChangeableItems = [];
    private readonly List<(UIShopItemPanel Panel, ShopItem Offer)> _ordinaryPanels = [];

    /// <summary>The special panels' sections come first.</summary>
    private readonly List<RectObject> _sections = [];
    private SceneObject _mainScreenPanel = null!;
    private ScrollView _scroll = null!;
    private SceneObject _caseOpeningPanel = null!;
    private SceneObject _caseRewardsPanel = null!;

    /// <summary>How far the offers are scrolled down.</summary>
    public float ScrollPosition
    {
        get => _scroll.Content.AnchoredPosition.Y;
        private set
        {
            _scroll.StopMovement();
            _scroll.Content.AnchoredPosition = new Vector2(0, Math.Clamp(value, 0, ScrollEnd));
        }
    }

    /// <summary>The position that shows the coins section.</summary>
    public float ScrollEnd => _scroll.Content.SizeDelta.Y - SectionHeight;

    private static ShopSettings Settings => DataManager.DataSettings.shopSettings;

    public static void Open(int index = NoJump) => PopupManager.ShowPopup<PopupShopNew>().Init(index);

    public static void OpenAtCoins() => PopupManager.ShowPopup<PopupShopNew>().OpenShopCoins();

    public static ShopItemProgress GetShopItemProgress(ShopItem item) =>
        CoreManager.Instance.UserData.Shop.GetItemProgress(item.ID);

    /// <summary>Whether today's free offer is still to be taken.</summary>
    public static bool HasGiftToTake() =>
        ServerTime.isSet
        && DataManager.DataSettings.shopItems.Exists(static offer =>
            offer.info.itemBuyType == ShopItemInfo.ShopItemBuyType.dailyFree
            && !GetShopItemProgress(offer).isPurchasedToday
        );

    /// <summary>Draws the next special offer for a panel and remembers it; null when none suits the hero.</summary>
    public static ShopItem? GetNewKit(int panelIndex, List<ShopItem> list)
    {
        var squads = GameManager.User.heroSquads;
        var hired = squads.FindAll(squad => panelIndex == 0 && squad.data.isActive);
        var chosen = hired.Count > 0 ? hired[Rng.Range(0, hired.Count)] : squads.FirstOrDefault();
        var candidates = list.FindAll(offer => chosen is not null && offer.info.Suits(chosen.hero));

        // The offer that has just ended comes round again only when there is no other.
        if (candidates.Count > 1 && ShopDraws.RememberedKit(panelIndex, candidates) is { } ended)
            candidates.Remove(ended);
        if (candidates.Count == 0)
            return null;

        var kit = candidates[Rng.Range(0, candidates.Count)];
        if (kit.items.Exists(entry => entry.IsDrawn))
            ShopDraws.ForgetMember(panelIndex);
        ShopDraws.RememberKit(panelIndex, kit);
        return kit;
    }

    /// <param name="index">The section to scroll to, or <see cref="NoJump"/>.</param>
    public void Init(int index)
    {
        FillSpecialPanel(0, Settings.heroKits, true);
        FillSpecialPanel(1, Settings.otherKits, false);
        foreach (var (panel, offer) in _ordinaryPanels)
            panel.Init(offer, ShopDraws.OrdinaryPanel, false);
        OpenMainPanel();

        if (index >= 0)
            TransitionToKit(index);
        else if (!Prefs.HasKey(FirstTimeKey))
            StartRoutine(FirstTimeAnimation());
        Prefs.SetInt(FirstTimeKey, 1);
    }

    public void OpenShopCoins()
    {
        Prefs.SetInt(FirstTimeKey, 1);
        Init(NoJump);
        TransitionToMax();
    }

    public void OpenMainPanel()
    {
        ToggleOffAllPanels();
        _mainScreenPanel.SetActive(true);
        ArrangeSections();
    }

    public void ToggleOffAllPanels()
    {
        _confirmPurchasePopup.SetActive(false);
        _caseOpeningPanel.SetActive(false);
        _caseRewardsPanel.SetActive(false);
        _mainScreenPanel.SetActive(false);
    }

    public void OpenCaseOpeningPanel() => _caseOpeningPanel.SetActive(true);

    public void OpenCase()
    {
        ToggleOffAllPanels();
        _caseRewardsPanel.SetActive(true);
    }

    /// <summary>Keeps the remembered offer while its time runs, hidden if it was bought, and else draws another.</summary>
    public void FillSpecialPanel(int panelIndex, List<ShopItem> list, bool isHero)
    {
        var panel = _mainScreenChangeableItems[panelIndex];
        var offer = ShopDraws.RememberedKit(panelIndex, list);
        if (offer is null || offer.info.SecondsLeft(GetShopItemProgress(offer)) <= 0)
            InitNewPanel(panelIndex, list);
        else if (GetShopItemProgress(offer).isPurchasedAfterLastShow)
            panel.Object.SetActive(false);
        else
            panel.Init(offer, panelIndex, isHero);
    }

    public void InitNewPanel(int panelIndex, List<ShopItem> list)
    {
        var panel = _mainScreenChangeableItems[panelIndex];
        panel.Object.SetActive(false);
        if (GetNewKit(panelIndex, list) is not { } offer)
            return;
        GetShopItemProgress(offer).StartShow();
        panel.Init(offer, panelIndex, panelIndex == 0);
    }

    /// <summary>Puts the next offer on a special panel once the time of the last has run out.</summary>
    public void SwitchSpecial(int index, bool isHeroKit, ShopItem expired)
    {
        GetShopItemProgress(expired).StartShow();
        if (_offerToConfirm == expired)
            _confirmPurchasePopup.SetActive(false);
        FillSpecialPanel(index, index == 0 ? Settings.heroKits : Settings.otherKits, index == 0);
        ArrangeSections();
    }

    /// <summary>Scrolls to a section; a place beyond the end shows the last.</summary>
    public void TransitionToKit(int index)
    {
        var hasMovedUp = index > 0 && !_mainScreenChangeableItems[0].Object.ActiveSelf;
        ScrollPosition = (hasMovedUp ? index - 1 : index) * SectionHeight;
    }

    public void TransitionToMax() => ScrollPosition = ScrollEnd;

    /// <summary>Shows a newcomer all that there is, until they take over.</summary>
    public IEnumerator FirstTimeAnimation()
    {
        for (float time = 0; time < _mainScreenInitAnimationLength; time += Time.UnscaledDelta)
        {
            var position = ScrollPosition = ScrollEnd * time / _mainScreenInitAnimationLength;
            yield return null;
            if (Input.MouseHeld || MathF.Abs(ScrollPosition - position) > 1)
                yield break;
        }
        TransitionToMax();
    }

    /// <summary>Escape leaves one view at a time.</summary>
    protected internal override bool Escape()
    {
        if (_acquiredPanel.Object.ActiveSelf)
            _acquiredPanel.Continue();
        else if (_confirmPurchasePopup.ActiveSelf)
            _confirmPurchasePopup.SetActive(false);
        else
            return base.Escape();
        return true;
    }

    protected override void OnCreate()
    {
        ShopEvents.PurchaseKit.Subscribe(OpenConfirmationWindow);
        ShopEvents.ResetKit.Subscribe(SwitchSpecial);

        // The world moves on behind the offer, and may take or bring coins.
        ShopEvents.MoneyChanged.Subscribe(ShowWhetherAffordable);
    }

    /// <summary>Stacks the sections; that of a hidden special panel leaves no gap.</summary>
    private void ArrangeSections()
    {
        var shown = 0;
        for (var i = 0; i < _sections.Count; i++)
        {
            _sections[i].SetActive(_mainScreenChangeableItems.ElementAtOrDefault(i)?.Object.ActiveSelf ?? true);
            if (_sections[i].ActiveSelf)
                _sections[i].At(0, -SectionHeight * shown++);
        }
        _scroll.Content.Sized(UIShopItemPanel.FullWidth, SectionHeight * shown);
        ScrollPosition = MathF.Min(ScrollPosition, ScrollEnd);
    }
}
