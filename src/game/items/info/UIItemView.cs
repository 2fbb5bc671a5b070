namespace Hexhold.Items;

/// <summary>An item's picture, tier, slot and rareness.</summary>
public sealed class UIItemView : Component
{
    private Image _iconItem = null!;
    private UITier _tier = null!;
    private Label _textItemType = null!;
    private Label _textRarity = null!;
    private Image[] _listColorImages = [];

    public static UIItemView AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Item", "ui/navy", 290, 390);
        var rays = root.AddRays("Rays", 270).At(0, 36);
        return root.Add(
            new UIItemView
            {
                _listColorImages = [rays],
                _iconItem = root.AddIcon("Icon", null, 170).At(0, 40),
                _tier = root.AddTier(40).At(0, -62),
                _textItemType = root.AddValue("Slot", "", TextStyle.Light, 250).At(0, 156),
                _textRarity = root.AddParagraph("Rareness", "", TextStyle.Light, 250, 80).At(0, -130),
            }
        );
    }

    public static string SelectLocalisedStringForSlotType(SlotType slotType) => ItemKit.SlotName(slotType);

    public static string SelectTranslation(RarenessType rareness) =>
        rareness switch
        {
            RarenessType.Enchanted => Texts.Get("RarenessType.Magical"),
            >= RarenessType.Normal and <= RarenessType.Legendary => Texts.Get($"RarenessType.{rareness}"),
            _ => "",
        };

    public void Init(Item item)
    {
        (_iconItem.Sprite, _tier.value) = (item.itemInfo.icon, item.itemInfo.tier);
        _textItemType.Text = SelectLocalisedStringForSlotType(item.slot);
        _textRarity.Text = $"{Texts.Get("Popup.191")}\n{SelectTranslation(item.rarenessType)}";
        _textRarity.Color = GameSettings.GetCellColorRare(item.rarenessType);
        _listColorImages.Tint(item.rarenessType);
    }
}
