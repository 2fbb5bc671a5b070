/*
 * Lets the player set an amount from 0 up to a limit fixed in Init, and sends it. The slider
 * writes _amount through OnValueChanged and the buttons write it through Step; both end in
 * ChangeSlider, which shows it on the slider and the label. Send passes _amount to SquadManager,
 * closes the popup around the panel and sends a ground click at the target.
 */
namespace Hexhold.WorldScreens;

/// <summary>Sets the amount of one kind of goods that a caravan takes, up to what the target has room for.</summary>
public sealed partial class UIPanelCaravanLoad : Component
{
    private Image _icon = null!;
    private Label _labelName = null!;
    private Label _labelAmount = null!;
    private Label _labelWarning = null!;
    private Slider _progressBar = null!;
    private AlphaGroup _controls = null!;
    private SceneObject _buttonBack = null!;
    private Hex _hexOut = null!;
    private Hex _hexIn = null!;
    private int _itemBaseID;
    private int _amount;
    private int _amountMax;

    public void Init(Hex hexOut, Hex hexIn, Item itemLoad, int amount, bool showBack)
    {
        _hexOut = hexOut;
        _hexIn = hexIn;
        _itemBaseID = itemLoad.baseID;
        _buttonBack.SetActive(showBack);
        _icon.Sprite = itemLoad.itemInfo.icon;
        _labelName.Text = itemLoad.itemInfo.name;

        // The room can be negative, so the limit is held at 0 or more. With 50 offered and room
        // for 30 the limit is 30; with a room of -5 it is 0 and the warning shows.
        _amountMax = Math.Max(0, Math.Min(Math.Min(amount, itemLoad.amount), RoomAt(hexIn, _itemBaseID)));
        if (_amountMax < 1)
            NotEnoughSpace();
        _progressBar.Max = _amountMax;
        _progressBar.Value = _amountMax;
        // Called directly, so _amount and the label are right even if setting the slider raised no
        // change.
        OnValueChanged();
    }

    public void OnValueChanged()
    {
        _amount = (int)_progressBar.Value;
        ChangeSlider();
    }

    public void PlusOne() => Step(1);

    public void MinusOne() => Step(-1);

    public void ChangeSlider()
    {
        // Set without notice, because a notice would call OnValueChanged, which leads back here.
        _progressBar.SetWithoutNotify(_amount);
        _labelAmount.Text = Numerals.Pair(_amount, _amountMax);
    }

    public void NotEnoughSpace()
    {
        _labelWarning.Object.SetActive(true);
        _controls.Grey = true;
        _controls.Interactable = false;
    }

    public void Send()
    {
        if (_amount == 0)
            return;
        SquadManager.CaravanCreate(_hexOut, _hexIn, _itemBaseID, _amount);
        GetInParent<PopupBase>()?.Close();
        WorldEvents.ClickGround.Send(_hexIn.Position);
    }

    /// <summary>How much of an item a hex can take, counting what is on its way there.</summary>
    private static int RoomAt(Hex target, int baseID)
    {
        // Units can only join a hero squad that stands on the target: with one there the room has
        // no limit, without one there is none.
        if (ItemIds.IsUnit(baseID))
            return GameManager.User.heroSquads.Exists(squad => squad.position == target.position) ? int.MaxValue : 0;

        if (target.buildStatus == BuildStatus.Project)
        {
            // A project takes only what it still lacks. If it needs 100, with 30 on the way and 20
            // delivered, there is room for 50. An item it does not need gives 0 or less.
            var needed = target.buildMap!.GetItemProject(baseID)?.amount ?? 0;
            return needed - target.GetItemAmountInCaravans(baseID) - target.storeContainer.GetAmount(baseID);
        }
        // Currency is not held to the storage space of a hex with a building map. Projects are
        // handled above, so their need still limits it.
        if (target.buildMap != null && ItemIds.IsCurrency(baseID))
            return int.MaxValue;

        // A depot uses the room of the global store, other hexes their own. The total on its way
        // is then taken off, not just this item's share, since the space is common to all goods.
        var free = target.IsDepot
            ? WorldStatic.GetGlobalStoreMax() - WorldStatic.GetGlobalStoreContainer().storeAmount
            : target.storeMax - target.storeAmount;
        return (int)free - target.GetItemAmountInCaravans();
    }

    private void Step(int change)
    {
        _amount = Math.Clamp(_amount + change, 0, _amountMax);
        ChangeSlider();
    }
}
