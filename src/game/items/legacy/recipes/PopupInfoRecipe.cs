/*
 * Fills a framed window from the info of one ItemBase: its icon, its name and the slot where it is
 * worn. The template builds the window with empty texts, so whoever shows the popup must call Init
 * straight after.
 */
namespace Hexhold.Items;

/// <summary>What a recipe makes, and where that is worn.</summary>
public sealed class PopupInfoRecipe : PopupBase
{
    public static readonly Template<PopupInfoRecipe> Template = new(Build);

    private Image _imageItem = null!;
    private Label _labelName = null!;
    private Label _labelSlot = null!;

    public void Init(ItemBase itemBase)
    {
        (_imageItem.Sprite, _labelName.Text) = (itemBase.info.icon, itemBase.info.name);
        // The slot's enum name becomes part of the text key, so Head looks up "SlotType.Head".
        _labelSlot.Text = $"{Texts.Get("Slot")}: {Texts.Get($"SlotType.{itemBase.info.slot}")}";
    }

    private static PopupInfoRecipe Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupInfoRecipe>("Popup.InfoRecipe.Title", 960, 440);
        (var plate, _, popup._imageItem) = body.AddShowcase(270);
        plate.Anchor(Align.Left).At(10, 0);
        popup._labelName = body.AddParagraph("Name", "", TextStyle.Heading, 520, 100).At(156, 44);
        popup._labelSlot = body.AddValue("Slot", "", TextStyle.Body, 520).At(156, -44);
        return popup;
    }
}
