/*
 * Shows what an ability building has in store and what the player owns. Init picks the product and
 * the recipe, StoreUpdate redraws the counts after each change of stores or inventory, and
 * LateUpdate moves the dial and timer while a recipe is set. PaidChargeID links the free product
 * to the charge that can be bought.
 */
namespace Hexhold.WorldScreens;

/// <summary>The free charges that an ability building has stored, the timer of the next, and the player's own.</summary>
public sealed partial class UIPanelAbilityProduction : Component
{
    /// <summary>A free charge's id lies this far above the id of the same charge when bought.</summary>
    private const int FreeChargeOffset = ItemIds.MercenariesFree - ItemIds.Mercenaries;

    private Image _progress = null!;
    private Image _icon = null!;
    private Label _labelTimer = null!;
    private RectObject _rootAbilityFree = null!;
    private Label _labelAmount = null!;
    private Label _labelAmountFree = null!;
    private VideoRest _videoRest = null!;
    private Hex? _hex;
    private ItemBase? _itemProduce;
    private Recipe? _recipe;
    private Countdown _timeLeft;

    /// <summary>
    /// Taking the offset from MercenariesFree gives Mercenaries, and the rest of the range relies
    /// on the same distance; a missing product or an id outside the range gives null.
    /// </summary>
    private int? PaidChargeID =>
        _itemProduce?.ID is >= ItemIds.MercenariesFree and <= ItemIds.DragonFree
            ? _itemProduce.ID - FreeChargeOffset
            : null;

    /// <summary>Shows the running recipe's product, or else <paramref name="itemProduce"/>.</summary>
    public void Init(Hex hex, ItemBase? itemProduce)
    {
        _hex = hex;
        _videoRest.Location = SpeedUpInGame.GetAbilityAdLocation(hex);
        _recipe = hex.buildMap?.recipe;
        _itemProduce = _recipe?.itemProduce.baseObj ?? itemProduce;
        StoreUpdate();
    }

    public void StoreUpdate()
    {
        // An event that comes before Init, or after the hex is gone, finds nothing to draw.
        if (_hex.OrNull()?.buildMap is not { } building)
            return;
        var stored = building.storeAmount;
        // A fractional limit is rounded up: 2.5 gives 3 marks.
        ChargeMarks.Show(_rootAbilityFree, stored, Maths.CeilToInt(building.storeMax));

        _icon.Sprite = _itemProduce?.info.icon;
        _labelAmount.Text = Numerals.Of(PaidChargeID is { } paid ? GameManager.User.GetAbilityAmount(paid) : 0);
        _labelAmountFree.Text = stored > 0 ? Texts.Format("Town.Charges.Free", stored) : "";
        // A full store hides the timer even while a recipe is set.
        _labelTimer.Object.SetActive(_recipe != null && building.storeMax > stored);
    }

    public void BuyAbility()
    {
        if (PaidChargeID is { } paid)
            PopupManager.ShowPopup<PopupBuyAbility>().Init(paid);
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(StoreUpdate);
        InventoryEvents.InventoryUpdate.Subscribe(StoreUpdate);
    }

    protected override void LateUpdate()
    {
        if (_recipe == null)
            return;
        // With a quarter of the time left the dial is three quarters full.
        _progress.FillAmount = 1 - Numerals.Share(_recipe.timer, _recipe.time);
        if (_timeLeft.Changed(_recipe.timer))
            _labelTimer.Text = _timeLeft.Brief;
    }
}
