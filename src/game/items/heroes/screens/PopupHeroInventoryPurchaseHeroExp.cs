/*
 * Sells a hero the experience missing to his next level and animates the gain. Init works out the
 * amount and price, and SetOnClick binds the button to the purchase or the shop, again whenever
 * the crystal balance changes. PurchaseExp needs one click to reveal the shine and another to pay,
 * then credits and saves the experience at once. FillExpAnim only plays the result and closes the
 * popup, so the gain does not depend on it.
 */
namespace Hexhold.Items;

/// <summary>Sells, for crystals and after a confirming click, the experience that a hero lacks for the next level.</summary>
public sealed class PopupHeroInventoryPurchaseHeroExp : PopupBase
{
    public static readonly Template<PopupHeroInventoryPurchaseHeroExp> Template = new(Build);

    private const int ExperiencePerCrystal = 25;
    private const int AnimationSteps = 50;
    private const float animationTimer = 0.8f;

    private Label expValueText = null!;
    private Label heroExpValueBarText = null!;
    private Image expOldValueFill = null!;
    private UIHeroAvatar heroImage = null!;
    private SceneObject purchaseButtonShine = null!;
    private KitButton purchaseButton = null!;
    private Sounds.SoundPlayer _levelUpSound = null!;
    private Squad _squad = null!;
    private int expValue;
    private int _price;
    /// <summary>
    /// Set once payment succeeds and not reset here, so further clicks during the animation cannot
    /// pay again.
    /// </summary>
    private bool isAdding;
    private int savedCrystals = -1;

    /// <summary>
    /// Rounds up to whole crystals, with a minimum of 1: 25 experience costs (25 + 24) / 25 = 1, 26
    /// costs 50 / 25 = 2, and 0 still costs 1.
    /// </summary>
    public static int PriceOf(int experience) =>
        Math.Max(1, (experience + ExperiencePerCrystal - 1) / ExperiencePerCrystal);

    public void Init(Squad squad)
    {
        _squad = squad;
        OnCloseStart.Subscribe(_ => OnClose());
        // Experience carried over from a battle can already exceed what the level needs.
        expValue = Math.Max(0, squad.hero.expNeededToLvlUp - squad.hero.expValue);
        _price = PriceOf(expValue);
        heroImage.Init(squad.hero);
        expValueText.Text = Numerals.Of(expValue);
        purchaseButton.Price.Text = Numerals.Of(_price);
        ShowExperience(squad.hero.expValue, squad.hero.expNeededToLvlUp);
        SetOnClick();
    }

    public void SetOnClick()
    {
        savedCrystals = GameManager.User.crystals;
        // Chosen from the balance at this moment. PurchaseExp still checks through TryPay, as the
        // balance may move before the click.
        purchaseButton.Rebind(savedCrystals < _price ? PopupShopNew.OpenAtCoins : PurchaseExp);
    }

    public void PurchaseExp()
    {
        // The shine doubles as the record of the first click: while it is hidden, a click only
        // reveals it with its "click again" text.
        if (!purchaseButtonShine.ActiveSelf)
        {
            purchaseButtonShine.SetActive(true);
            return;
        }
        // A double click has not read that it needs another.
        if (isAdding || Pointer.IsDoubleClick)
            return;
        if (!GameManager.User.TryPay(BaseItem.Crystal, _price))
        {
            PopupShopNew.OpenAtCoins();
            return;
        }
        (purchaseButton.Interactable, isAdding) = (false, true);
        // Must come before AddExpAndSave: the arguments are read now, while the hero still has his
        // old experience and threshold, although the iterator's body runs only once the routine
        // starts.
        var filling = FillExpAnim(_squad.hero.expValue, _squad.hero.expNeededToLvlUp);
        // Credited and saved before the animation, so closing early loses nothing that was paid
        // for.
        AddExpAndSave(expValue);
        _levelUpSound.Play();
        StartRoutine(filling);
    }

    public void AddExpAndSave(int exp)
    {
        _squad.hero.AddExp(exp);
        SquadManager.SaveAllSquadsToStorage();
    }

    /// <summary>Fills the bar of the level that the hero leaves, and ends on what he has on the new one.</summary>
    public IEnumerator FillExpAnim(int from, int needed)
    {
        for (var step = 1; step <= AnimationSteps; step++)
        {
            // The cast keeps fractions that integer division would drop. From 300 with 100 bought,
            // step 25 of 50 shows 350; each step waits 0.8 / 50 = 0.016 seconds.
            ShowExperience(from + (float)expValue * step / AnimationSteps, needed);
            yield return Wait.Seconds(animationTimer / AnimationSteps);
        }
        // The hero already has the new experience, so this replaces the old level's picture and
        // bar with the current ones.
        heroImage.Init(_squad.hero);
        ShowExperience(_squad.hero.expValue, _squad.hero.expNeededToLvlUp);
        Close();
    }

    public void CloseEarly() => Close();

    /// <summary>
    /// Runs on any close, with or without a purchase, so listeners may get this when no power has
    /// changed.
    /// </summary>
    public void OnClose() => HeroEvents.HeroPowerUpdate.Send();

    protected override void LateUpdate()
    {
        // Catches crystals gained in the shop, or spent elsewhere, while the popup is open.
        if (GameManager.User.crystals != savedCrystals)
            SetOnClick();
    }

    private static PopupHeroInventoryPurchaseHeroExp Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupHeroInventoryPurchaseHeroExp>(
            "Popup.HeroInventory.Training",
            900,
            620
        );
        popup._levelUpSound = root.AddSound("level_up");
        popup.heroImage = UIHeroAvatar.AddTo(body, 240).At(-250, 96);
        body.AddParagraph("Message", "Popup.HeroInventory.BuyExperience", TextStyle.Body, 480, 90).At(140, 176);
        popup.expValueText = body.AddCounter("Experience", "icons/item_404", 240).At(140, 92).label;
        var bar = body.AddPanel("Bar", "ui/bar", 460, 46).At(140, 10);
        popup.expOldValueFill = bar.AddImage("Fill", "ui/fill_orange").Stretch(3).Filled(FillMethod.Horizontal);
        popup.heroExpValueBarText = bar.AddValue("Caption", "", TextStyle.Light, 400);

        body.AddButton("Cancel", "Button.Cancel", popup.CloseEarly, UIColor.Gray).Anchor(Align.BottomLeft).At(20, 0);
        var buy = body.AddRect("Purchase")
            .Sized(Kit.ButtonWidth, Kit.ButtonHeight)
            .Anchor(Align.BottomRight)
            .At(-20, 0);
        // Starts hidden, as PurchaseExp relies on; the "Again" text hangs under it and so appears
        // with it.
        var shine = buy.AddImage("Shine", "ui/cell_selected").Stretch(-12).Hidden();
        shine
            .Rect.AddText("Again", "Popup.HeroInventory.ClickAgain", TextStyle.Body with { Color = Theme.GoodInk }, 400)
            .At(0, 80);
        (popup.purchaseButtonShine, popup.purchaseButton) = (
            shine.Object,
            buy.AddPriceButton("Buy", "", "icons/crystal", null)
        );
        return popup;
    }

    /// <summary>
    /// Takes a fractional amount so that the bar can move smoothly between whole points.
    /// </summary>
    private void ShowExperience(float amount, int needed)
    {
        heroExpValueBarText.Text = Numerals.Experience(amount, needed);
        expOldValueFill.FillAmount = Numerals.Share(amount, needed);
    }
}
