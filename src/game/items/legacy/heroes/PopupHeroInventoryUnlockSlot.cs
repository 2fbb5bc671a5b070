/*
 * Builds a dialog with a lock, a message and one button. The button opens the choice of a hero
 * through EquipButtonClicked, which does not close this dialog. No Init is needed before showing
 * it, since its picture and text keys are fixed.
 */
namespace Hexhold.Items;

/// <summary>Offers a new slot, and leads on to the choice of a hero.</summary>
public sealed class PopupHeroInventoryUnlockSlot : PopupBase
{
    public static readonly Template<PopupHeroInventoryUnlockSlot> Template = new(Build);

    public void EquipButtonClicked() => PopupManager.ShowPopup<PopupHeroInventoryItemSelectHero>();

    private static PopupHeroInventoryUnlockSlot Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHeroInventoryUnlockSlot>("Bag.UnlockSlot", 900, 440);
        var (plate, _, icon) = body.AddShowcase(260);
        plate.Anchor(Align.Left);
        icon.Sprite = Sprites.Get("icons/lock");
        body.AddParagraph("Message", "Bag.UnlockSlot.Message", TextStyle.Body, 480, 140).At(150, 62);
        body.AddButton("Equip", "Popup.Button.Equip", popup.EquipButtonClicked).At(150, -80);
        return popup;
    }
}
