namespace Hexhold.Items;

/// <summary>A hero's bag that has only the ways to its two dialogs.</summary>
public sealed class PopupHeroInventoryBag : PopupBase
{
    public static readonly Template<PopupHeroInventoryBag> Template = new(Build);

    /// <summary>The bag has no cells to show a store in.</summary>
    public void Init(ContainerItems_Old store) { }

    private static PopupHeroInventoryBag Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHeroInventoryBag>("Bag.Title", 900, 440);
        var (plate, _, icon) = body.AddShowcase(260);
        plate.Anchor(Align.Left);
        icon.Sprite = Sprites.Get("icons/crate");
        body.AddButton(
                "Unlock",
                "Bag.UnlockSlot",
                () => PopupManager.ShowPopup<PopupHeroInventoryUnlockSlot>(),
                width: 460
            )
            .At(150, 62);
        body.AddButton("Info", "Map.Info", () => PopupManager.ShowPopup<PopupItemInfo>(), UIColor.Blue, 460)
            .At(150, -62);
        return popup;
    }
}
