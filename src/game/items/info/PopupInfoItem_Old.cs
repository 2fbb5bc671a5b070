/*
 * Fills the shared item card with the rareness and slot of one piece of equipment. Init keeps the
 * item, which OnClickSell later hands to the confirmation popup.
 */
namespace Hexhold.Items;

/// <summary>Names a piece of equipment's slot and rareness. It offers no sale: <see cref="PopupItemInfo"/> does that.</summary>
public sealed class PopupInfoItem_Old : PopupItemCard
{
    public static readonly Template<PopupInfoItem_Old> Template = new(Build);

    private Label _rareText = null!;
    private Label _labelSlot = null!;
    private Item? _item;

    public void Init(Item? item, bool showButtonEquip)
    {
        // Null leaves the card and the stored item as they were.
        if (item is null)
            return;
        _item = item;
        // ShowItem also sets the title and picture; its coloured result goes beside the plain
        // caption below.
        _rareText.Text = ShowItem(item);
        _labelRare.Text = $"{Texts.Get("Rare")}:";
        _labelSlot.Text = $"{Texts.Get("Slot")}: {Texts.Get($"SlotType.{item.slot}")}";
    }

    /// <summary>
    /// Passes Close along, leaving it to the confirmation when this popup goes.
    /// </summary>
    public void OnClickSell() => PopupManager.ShowPopup<PopupConfirmItemSell>().Init(_item!, Close);

    public void SetItemOnHero()
    {
        InventoryEvents.InventoryItemSelect.Send(null);
        Close();
    }

    private static PopupInfoItem_Old Build()
    {
        var (popup, column) = BuildCard<PopupInfoItem_Old>();
        popup._rareText = column.AddValue("RarenessName", "", TextStyle.Button, 530);
        popup._labelSlot = column.AddValue("Slot", "", TextStyle.Body, 530);
        return popup;
    }
}
