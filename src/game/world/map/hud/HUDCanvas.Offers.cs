/*
 * Fills two slots in the left column with special offers: slot 0 draws on the hero kits, slot 1 on
 * the other kits. CreateSpecials fills them in OnStart, once Build has made the column that holds
 * them, and SwitchSpecial refills one when ShopEvents.ResetKit is sent. MainPanelSpecialTimer runs
 * from Update to count down, replace or remove what is shown. A null entry in _specialPanels means
 * an empty slot.
 */
namespace Hexhold.WorldMap;

// The special offers, each with its countdown.
public sealed partial class HUDCanvas
{
    private const int SpecialPanelCount = 2;

    private SceneObject? _specialPanelLayoutHolder;
    private readonly UISpecialPanel?[] _specialPanels = new UISpecialPanel?[SpecialPanelCount];

    private static List<ShopItem> _specialKitsHero => DataManager.DataSettings.shopSettings.heroKits;
    private static List<ShopItem> _specialKitsOther => DataManager.DataSettings.shopSettings.otherKits;

    /// <summary>Starts an offer's show afresh.</summary>
    public void SwitchSpecial(int panelIndex, bool isHeroKit, ShopItem offer)
    {
        // Restarts only the progress of the given offer; CreateSpecial decides what the slot
        // shows, starting from the kit remembered for it.
        PopupShopNew.GetShopItemProgress(offer).StartShow();
        CreateSpecial(panelIndex);
    }

    /// <summary>
    /// An offer shown until the next day ends with a purchase made today; any other ends with a
    /// purchase made since its last show began. Either kind also ends when its time runs out.
    /// </summary>
    private static bool StillStands(ShopItem offer)
    {
        var progress = PopupShopNew.GetShopItemProgress(offer);
        var isBought = offer.info.isShowUntilNextDay ? progress.isPurchasedToday : progress.isPurchasedAfterLastShow;
        return !isBought && offer.info.SecondsLeft(progress) > 0;
    }

    private void CreateSpecials()
    {
        for (var index = 0; index < SpecialPanelCount; index++)
            CreateSpecial(index);
    }

    private void CreateSpecial(int index)
    {
        // Clearing comes first, so every early exit below leaves the slot empty rather than
        // showing an old offer.
        RemoveSpecial(index);
        if (_specialPanelLayoutHolder == null || !ServerTime.isSet)
            return;

        var offers = index == 0 ? _specialKitsHero : _specialKitsOther;
        // A remembered offer that still stands keeps its running countdown. StartShow is called
        // only for a newly drawn one, and GetNewKit may find none.
        var offer = ShopDraws.RememberedKit(index, offers) is { } last && StillStands(last) ? last : null;
        if (offer == null && (offer = PopupShopNew.GetNewKit(index, offers)) != null)
            PopupShopNew.GetShopItemProgress(offer).StartShow();
        if (offer != null)
            CreateSpecialPanel(index, offer);
    }

    private void CreateSpecialPanel(int index, ShopItem offer)
    {
        if (offer.mainScreenSpecialPanel?.InstantiateObject(_specialPanelLayoutHolder!) is not { } panel)
            return;
        panel.Name = $"Special{index}";
        // Keeps the hero offer on top even when it is replaced after the other panel was made.
        if (index == 0)
            panel.SetAsFirstSibling();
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
            var seconds = special.shopItem.info.SecondsLeft(progress);
            // Expiry is tested first and draws a replacement, while a purchase today just empties
            // the slot. Empty slots are skipped above, so they stay empty until CreateSpecial is
            // called for them again.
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
        /// <summary>
        /// Starts at its default with each new panel. The timer passes it the seconds left to learn
        /// whether the text must be rewritten.
        /// </summary>
        public Countdown timeLeft;
    }
}
