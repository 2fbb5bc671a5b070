/*
 * Shows an ability's stock from two items, one holding ordinary charges and one holding free
 * charges with their limit and timer. AddTo builds the panel and wires its button and callback,
 * then SetItems supplies the items and draws them. InfoUpdate redraws on each inventory event,
 * while LateUpdate keeps the clock text current. A completed rewarded video sends one new charge
 * out as an event, and the redraw comes back later through the inventory event.
 */
namespace Hexhold.Items;

/// <summary>A panel with the stock of one ability: all its charges, a mark for each free one, and the time to the next.</summary>
public sealed class PopupAbilityViewer : Component
{
    private const float DropDelay = 0.1f;
    private const float DropSeconds = 2;

    /// <summary>
    /// AddTo sets this to CompleteRewardedVideo; assigning another handler replaces that, and with
    /// it the granting of the charge.
    /// </summary>
    public Action? OnRewardedComplete;

    private Image _abilityIcon = null!;
    private SceneObject _rootCharges = null!;
    private Label _abilityAmount = null!;
    private Label _timer = null!;
    private Sounds.SoundPlayer _soundPlayer = null!;
    private Item? _item;
    private Item? _itemFree;
    private ItemParam? _paramTimer;
    /// <summary>
    /// Remembers the time last shown so that the text is rewritten only on a change. It is reset
    /// together with the text, otherwise an unchanged time could leave the label blank.
    /// </summary>
    private Countdown _timeLeft;

    public AdLocation adLocation { get; set; }

    public static PopupAbilityViewer AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Viewer", "ui/navy", MapKit.PageWidth, 150);
        var viewer = root.Add(
            new PopupAbilityViewer
            {
                _abilityIcon = root.AddIcon("Icon", null, 110).At(-220, 2),
                _abilityAmount = root.AddValue("Amount", "", TextStyle.Title, 110, Align.Left).At(-90, 26),
                _timer = root.AddValue("Timer", "", TextStyle.Light, 170, Align.Left).At(66, 24),
                _rootCharges = root.AddRow("Charges", 6, 26).Pivoted(0, 0.5f).At(-144, -32),
                _soundPlayer = root.AddSound("coins"),
            }
        );
        root.AddRoundButton("Plus", "icons/plus", viewer.Buy, 84, UIColor.Green).At(226, 2);
        viewer.OnRewardedComplete = viewer.CompleteRewardedVideo;
        return viewer;
    }

    /// <summary>The building says nothing that the items do not: see <see cref="SetItems"/>.</summary>
    public void Init(BuildType buildingType) { }

    public void SetItems(Item item, Item itemFree)
    {
        (_item, _itemFree, _abilityIcon.Sprite) = (item, itemFree, item.itemInfo.icon);
        InfoUpdate();
    }

    /// <summary>
    /// Inventory events can arrive before SetItems, hence the null check.
    /// </summary>
    public void InfoUpdate()
    {
        if (_item is null || _itemFree is null)
            return;
        // With 3 ordinary and 2 free charges the number reads 5, while the marks below count only
        // the 2 free ones against the limit.
        _abilityAmount.Text = Numerals.Of(_item.amount + _itemFree.amount);
        ChargeMarks.Show(_rootCharges, _itemFree.amount, (int)_itemFree.GetParamValue(ParamType.Max));
        (_paramTimer, _timeLeft, _timer.Text) = (_itemFree.GetParam(ParamType.Timer), default, "");
    }

    /// <summary>
    /// The charge is announced first and animated afterwards, so adding it does not wait for the
    /// drop. Does nothing until SetItems has been called.
    /// </summary>
    public void CompleteRewardedVideo()
    {
        if (_item is null)
            return;
        var charge = DataManager.CreateItem(_item);
        charge.amount = 1;
        ShopEvents.AddItem.Send(charge);
        StartRoutine(StartDrop(charge));
        _soundPlayer.Play();
    }

    /// <summary>
    /// The inventory event goes out about 2.1 seconds after the start, once both waits are over,
    /// and makes InfoUpdate redraw this panel. The save request follows it.
    /// </summary>
    public IEnumerator StartDrop(Item item)
    {
        yield return Wait.Seconds(DropDelay);
        DropManager.Drop(item, DropPointType.ButtonMap, 0, 0);
        yield return Wait.Seconds(DropSeconds);
        InventoryEvents.InventoryUpdate.Send();
        AppEvents.UserDataSave.Send();
    }

    protected override void OnCreate() => InventoryEvents.InventoryUpdate.Subscribe(InfoUpdate);

    protected override void LateUpdate()
    {
        // The pattern covers both a missing timer and one at zero or below; either way the label
        // is blank.
        if (_paramTimer is not { value: > 0 })
            (_timeLeft, _timer.Text) = (default, "");
        else if (_timeLeft.Changed(_paramTimer.valueFloat))
            _timer.Text = _timeLeft.Hours;
    }

    /// <summary>
    /// The purchase popup gets the base id of the ordinary item, not of the free one.
    /// </summary>
    private void Buy()
    {
        if (_item is not null)
            PopupManager.ShowPopup<PopupBuyAbility>().Init(_item.baseID);
    }
}
