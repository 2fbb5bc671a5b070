/*
 * Shows an item's icon, name and amount. The overload that takes a list finds the store entry and
 * hands on to the Item? one, which hands on to the bool one, and that draws the card; Update then
 * redraws it when the stored or needed amount changes. The overloads for an ItemBase or a text
 * draw once and leave item as it was.
 */
namespace Hexhold.WorldScreens;

/// <summary>The card of one item; given a store, it follows how much of the item that store holds.</summary>
public sealed partial class UIResourceView : Component
{
    private Image _resIcon = null!;
    private Label _resName = null!;
    private Label _resValue = null!;
    private Label _resValueRed = null!;
    private SceneObject _panelNotReady = null!;
    private Item? _itemInStore;
    private bool _isCompared;
    private bool _isDisabled;
    private (int Stored, int Needed)? _shown;

    public Item? item { get; private set; }

    /// <summary>Answers whether the stored item, when there is one, covers the amount.</summary>
    public bool Init(Item itemRes, Item? itemInStore)
    {
        Init(itemRes, false);
        return itemInStore == null || itemInStore.amount >= itemRes.amount;
    }

    public bool Init(Item itemRes, List<Item> listSource)
    {
        // An entry of zero amount takes the place of a missing one, so the check at the end
        // compares 0 with the need instead of passing a null, which would count as covered.
        _itemInStore = listSource.WithBaseID(itemRes.baseID) ?? new Item(itemRes.baseObj, 0);
        _isCompared = true;
        return Init(itemRes, _itemInStore);
    }

    public bool Init(Item itemRes, bool isDisabled)
    {
        item = itemRes;
        // Show empties the text below, so the remembered pair must go, or ShowAmounts would skip
        // equal amounts and leave the card blank.
        _shown = null;
        _isDisabled = isDisabled;
        Object.GetOrAdd<AlphaGroup>().Grey = isDisabled;
        Show(itemRes.itemInfo, "");
        ShowAmounts();
        if (Tutor.isTutorActive && GetInParent<PopupCaravanCreate>(includeInactive: true) != null)
            NameTutorialMarker(itemRes);
        return !isDisabled;
    }

    public void Init(ItemBase itemBase) => Show(itemBase.info, "");

    public void Init(Item itemRes, string info) => Show(itemRes.itemInfo, info);

    public void ClickOnResource()
    {
        if (!_isDisabled)
            WorldEvents.UIResSelect.Send(this);
    }

    protected override void Update() => ShowAmounts();

    private void Show(ItemInfo info, string value)
    {
        _resIcon.Sprite = info.icon;
        _resName.Text = info.name;
        _resValue.Text = value;
        _panelNotReady.SetActive(false);
    }

    private void ShowAmounts()
    {
        // Cards filled by the ItemBase or text overloads alone stop here, which keeps their text.
        if (item == null)
            return;
        var (stored, needed) = (_itemInStore?.amount ?? 0, item.amount);
        if (_shown == (stored, needed))
            return;
        _shown = (stored, needed);
        _resValue.Text = _resValueRed.Text = _isCompared
            ? $"{Numerals.Short(stored)}/{Numerals.Short(needed)}"
            : Numerals.Of(needed);
        // With 30 stored and 50 needed the panel shows; at 50 it hides.
        _panelNotReady.SetActive(_isCompared && stored < needed);
    }

    private void NameTutorialMarker(Item itemRes)
    {
        if (GetInChildren<TutorMarkedObject>(includeInactive: true) is not { } marker)
        {
            Log.Error("UIResourceView: TutorMarkedObject not found in children");
            return;
        }
        if (!_isDisabled)
            marker.SetName($"PopupCaravanCreate.ResourceCard.{itemRes.baseID}");
        marker.Enabled = !_isDisabled;
    }
}
