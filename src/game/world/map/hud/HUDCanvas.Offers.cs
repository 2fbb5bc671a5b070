namespace Hexhold.WorldMap;

// The special offers, each with its countdown. The HUD shows them once it is given a holder and offers.
public sealed partial class HUDCanvas
{
    private const int SpecialPanelCount = 2;

    internal SceneObject? _specialPanelLayoutHolder;
    internal List<ShopItem> _specialKitsHero = [];
    internal List<ShopItem> _specialKitsOther = [];
    private readonly UISpecialPanel?[] _specialPanels = new UISpecialPanel?[SpecialPanelCount];

    /// <summary>Starts an offer's show afresh; the arguments are the panel's index, a hero-kit flag and the offer.</summary>
    public void SwitchSpecial(object[] args)
    {
        PopupShopNew.GetShopItemProgress((ShopItem)args[2]).StartShow();
        CreateSpecial((int)args[0]);
    }

    /// <summary>Seconds until the offer ends; none or fewer once it has.</summary>
    private static double SecondsLeft(ShopItem offer, ShopItemProgress progress)
    {
        if (!progress.isShownEver)
            return 0;
        return offer.info.isShowUntilNextDay
            ? (progress.startShowDT.Date.AddDays(1) - ServerTime.now).TotalSeconds
            : offer.info.timerSeconds - progress.timeSinceLastShow;
    }

    private static bool StillStands(ShopItem offer)
    {
        var progress = PopupShopNew.GetShopItemProgress(offer);
        var isBought = offer.info.isShowUntilNextDay ? progress.isPurchasedToday : progress.isPurchasedAfterLastShow;
        return !isBought && SecondsLeft(offer, progress) > 0;
    }

    private void CreateSpecials()
    {
        for (var index = 0; index < SpecialPanelCount; index++)
            CreateSpecial(index);
    }

    private void CreateSpecial(int index)
    {
        RemoveSpecial(index);
        if (_specialPanelLayoutHolder == null)
            return;

        var offers = index == 0 ? _specialKitsHero : _specialKitsOther;
        var lastID = Prefs.GetInt($"ShopSpecialKitID{index}", -1);
        var offer = offers.Find(candidate => candidate.info.id == lastID && StillStands(candidate));
        if (offer == null && (offer = PopupShopNew.GetNewKit(index, offers)) != null)
            PopupShopNew.GetShopItemProgress(offer).StartShow();

        if (offer?.mainScreenSpecialPanel?.InstantiateObject(_specialPanelLayoutHolder) is not { } panel)
            return;
        panel.GetInChildren<Button>()?.Clicked += () => OpenShop(index);
        _specialPanels[index] = new UISpecialPanel(offer, panel.GetInChildren<Label>(), panel);
    }

    private void RemoveSpecial(int index)
    {
        _specialPanels[index]?.panel.OrNull()?.Destroy();
        _specialPanels[index] = null;
    }

    private void MainPanelSpecialTimer()
    {
        for (var index = 0; index < SpecialPanelCount; index++)
        {
            if (_specialPanels[index] is not { } special)
                continue;
            var progress = PopupShopNew.GetShopItemProgress(special.shopItem);
            var seconds = SecondsLeft(special.shopItem, progress);
            if (seconds <= 0)
                CreateSpecial(index);
            else if (progress.isPurchasedToday)
                RemoveSpecial(index);
            else if (special.timeLeft.Changed((float)seconds))
                special.timerText?.Text = Helper.ConvertDateTo_Days_HHMMSS(seconds);
        }
    }

    private sealed record UISpecialPanel(ShopItem shopItem, Label? timerText, SceneObject panel)
    {
        public Countdown timeLeft;
    }
}
