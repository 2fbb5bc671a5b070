/*
 * Makes one item cell, built from Template and then reused for different items. SetUpItem and
 * ClearItem both go through Hold, which keeps the stored item, the object's name and the visible
 * parts in step. A click on a filled cell opens PopupItemInfo with the item and the equip flag of
 * the last SetUpItem.
 */
namespace Hexhold.Items;

/// <summary>A piece of equipment in the hero screen's grid or in the arsenal. A click opens it.</summary>
public sealed class UIHeroInventoryBagItem : Component
{
    public const float Size = 114;

    public static readonly Template<UIHeroInventoryBagItem> Template = new(Build);

    private Image _qualityShineBG = null!;
    private Image _itemIcon = null!;
    private UITier _tier = null!;
    private Label _quantity = null!;
    private Button _button = null!;
    private Item? _item;
    private bool _isShowEquipButton;

    public void SetUpItem(Item item, Hero? hero, bool isShowEquipButton)
    {
        _isShowEquipButton = isShowEquipButton;
        _itemIcon.Sprite = item.itemInfo.icon;
        _qualityShineBG.Sprite = ItemKit.FrameOf(item.rarenessType);
        // A single piece shows no number; 2 is the first amount written out.
        _quantity.Text = item.amount < 2 ? "" : Numerals.Of(item.amount);
        _tier.value = item.itemInfo.tier;
        Hold(item);
        // Runs after Hold, because the marker's name is made from _item.
        SetupTutorialMarker();
    }

    public void SetUpItemEmpty() => ClearItem();

    public void ClearItem()
    {
        Hold(null);
        Get<TutorMarkedUIObject>()?.Enabled = false;
    }

    public void OpenItemInfo()
    {
        if (_item is not null)
            PopupManager.ShowPopup<PopupItemInfo>().Init(_item, _isShowEquipButton, putInArsenal: false);
    }

    public void SetupTutorialMarker()
    {
        // With no crafted item (0 or less) a cell is named by its own base ID, so item 12 gets
        // "Tutorial.Inventory.BagItem.12". While item 12 is the crafted one, cells holding it get
        // the CraftedItem name and the others pass null.
        var crafted = TutorGameAgent.GetCraftItemBaseID();
        var name =
            crafted <= 0 ? $"Tutorial.Inventory.BagItem.{_item?.baseID}"
            : crafted == _item?.baseID ? "Tutorial.Inventory.Bag.CraftedItem"
            : null;
        TutorMarkedUIObject.Mark(this, name, "UIHeroInventoryBagItem: TutorMarkedObject not found in children");
    }

    private static UIHeroInventoryBagItem Build()
    {
        var root = new RectObject("Empty").Sized(Size, Size);
        root.AddImage("Back", "ui/cell_empty").Stretch();
        var cell = root.Add(
            new UIHeroInventoryBagItem
            {
                _qualityShineBG = root.AddImage("Rareness", "ui/cell_0").Stretch(),
                _itemIcon = root.AddIcon("Icon", null, 88).At(0, 2),
                _tier = root.AddTier(28).Anchor(Align.Bottom).At(0, 4),
                _quantity = root.AddValue("Quantity", "", TextStyle.Light, 90, Align.Right)
                    .Anchor(Align.TopRight)
                    .At(-10, -4),
            }
        );
        // Wired once the component exists, since the handler is its own method. Hold needs
        // _button, so this has to precede any filling or clearing.
        cell._button = root.Clickable(cell.OpenItemInfo);
        TutorMarkedUIObject.AddTo(root);
        return cell;
    }

    private void Hold(Item? item)
    {
        _item = item;
        Object.Name = item is null ? "Empty" : $"Item{item.baseID}";
        // Only the back picture is left untouched, which is what makes a cleared cell look empty.
        _button.Enabled = _itemIcon.Enabled = _qualityShineBG.Enabled = _quantity.Enabled = item is not null;
        _tier.Object.SetActive(item is not null);
    }
}
