namespace Hexhold.Items;

/// <summary>An item's picture, tier, slot and rareness.</summary>
public sealed class UIItemView : Component
{
    private Image _iconItem = null!;
    private Image _frame = null!;
    private UITier _tier = null!;
    private Label _textItemType = null!;
    private Label _textRarity = null!;
    private Image[] _listColorImages = [];

    public static UIItemView AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Item", "ui/navy", 300, 400);
        var rays = root.AddRays("Rays", 290).At(0, 22);
        return root.Add(
            new UIItemView
            {
                _listColorImages = [rays],
                _frame = root.AddImage("Frame", "ui/cell_0").Sized(196, 196).At(0, 26),
                _iconItem = root.AddIcon("Icon", null, 156).At(0, 30),
                _tier = root.AddTier(40).At(0, -68),
                _textItemType = root.AddValue("Slot", "", TextStyle.Light, 250).At(0, 162),
                _textRarity = root.AddParagraph("Rareness", "", TextStyle.Light, 250, 80).At(0, -138),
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
        _textRarity.Color = ItemKit.LightOf(item.rarenessType);
        _frame.Sprite = ItemKit.FrameOf(item.rarenessType);
        _listColorImages.Tint(item.rarenessType);
    }
}
