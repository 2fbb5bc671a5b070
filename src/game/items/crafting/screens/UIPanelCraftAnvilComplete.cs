/*
 * Shows the first item in a forge's store and lets the player take it. Init remembers that item
 * and reveals the panel; the take button sends the same item out as an event, and whoever handles
 * it empties the anvil.
 */
namespace Hexhold.Items;

/// <summary>A finished item on its anvil, shining in the colour of its rareness.</summary>
public sealed class UIPanelCraftAnvilComplete : Component
{
    private Image _icon = null!;
    private Image[] _colorShine = [];
    private Sounds.SoundPlayer _takeSound = null!;
    private Item? _item;

    public static UIPanelCraftAnvilComplete AddTo(RectObject parent, Action onItemClick)
    {
        var root = parent.AddRect("Complete").Stretch();
        var view = root.Add<UIPanelCraftAnvilComplete>();
        view._colorShine =
        [
            root.AddImage("Glow", "ui/glow").Sized(220, 200).At(0, 56),
            root.AddRays("Rays", 210).At(0, 56),
        ];
        view._icon = root.AddIcon("Item", null, 124).At(0, 76);
        view._icon.Rect.Clickable(onItemClick);
        // The sound hangs on the parent because this panel is switched off once the item is gone,
        // which could cut the sound short.
        view._takeSound = parent.AddSound("equip");
        var take = root.AddButton("Take", "Popup.Button.Take", view.ClickGetItem, UIColor.Green, 196, 76).At(0, -102);
        TutorMarkedUIObject.AddTo(take.Object);
        return view;
    }

    public void Init(Hex? hex)
    {
        // Without a hex, a building or a stored item the panel stays as it was, which is hidden
        // when UIPanelCraftAnvil.Show calls.
        if (hex?.buildMap?.store is not [var item, ..])
            return;
        _item = item;
        Object.SetActive(true);
        _icon.Sprite = item.itemInfo.icon;
        _colorShine.Tint(item.rarenessType);
        TutorMarkedUIObject.Mark(
            this,
            item.baseID == TutorGameAgent.GetCraftItemBaseID() ? "PopupCraft.ButtonTake" : null,
            "UIPanelCraftAnvilComplete: TutorMarkedUIObject not found in children"
        );
    }

    public void ClickGetItem()
    {
        _takeSound.Play();
        ForgeEvents.CraftItemTake.Send(_item!);
    }
}
