/*
 * Builds the forge window and connects its two layers: the grid of anvils and the recipe sheet
 * that covers it. Init fills the grid from the town's forge hexes, unbuilt ones included, and runs
 * again after an anvil is bought. Taking a finished item reaches this popup as an event, which it
 * answers by presenting the item in a popup of its own.
 */
namespace Hexhold.Items;

/// <summary>The forge: its anvils, and the recipes that slide in over them.</summary>
public sealed class PopupCraft : PopupBase
{
    public static readonly Template<PopupCraft> Template = new(Build);

    private UIPanelCraft _panelCraft = null!;

    public void Init() => _panelCraft.Init(WorldStatic.GetTownForges(active: false));

    public void ShowArsenal() => PopupManager.ShowPopup<PopupArsenal>().Init(1, EquipmentFilterPanel.EveryKind);

    public void ShowHeroInventory() => PopupManager.ShowPopup<PopupHeroInventory>().Init();

    public void ShowEconomy() => PopupManager.ShowPopup<PopupEconomy>().Init();

    protected override void OnCreate()
    {
        // A bought anvil changes which cell carries the plus, so the whole grid is filled again.
        ForgeEvents.ForgeAnvilBought.Subscribe(Init);
        ForgeEvents.CraftItemTake.Subscribe(Present);
    }

    private void Present(Item item) => PopupManager.ShowPopup<PopupCraftComplete>().Init(item);

    private static PopupCraft Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupCraft>("Popup.Craft.Title", 1500, 940);
        var smithy = body.AddPanel("Smithy", "pictures/smithy", 1384, 672).Anchor(Align.Top).At(0, -4);
        smithy.AddImage("Rim", "ui/frame").Stretch(-8);
        popup._panelCraft = UIPanelCraft.AddTo(smithy).Anchor(Align.Right).At(-22, -8);
        var buttons = body.AddRow("Buttons", 20, Kit.ButtonHeight).Anchor(Align.Bottom).At(0, 4);
        // The button gets no action here because UIPanelRecipes.AddTo below subscribes to its
        // click and hides it while the recipes are shown.
        var showRecipes = buttons.AddButton("ShowRecipes", "Popup.Craft.Recipes", null, UIColor.Green, 320);
        buttons.AddButton("Arsenal", "Popup.Arsenal.Title", popup.ShowArsenal, UIColor.Blue, 320);
        var hero = buttons.AddButton("Hero", "Popup.Craft.Hero", popup.ShowHeroInventory, UIColor.Blue, 320);
        AlertMark.AddTo(hero.Face, HasGearToPutOn);
        buttons.AddButton("Economy", "Popup.Craft.Goods", popup.ShowEconomy, UIColor.Blue, 320);
        UIPanelRecipes.AddTo(body, showRecipes);
        return popup;
    }

    /// <summary>
    /// With no current hero the pattern fails and the mark stays off; otherwise one slot that can
    /// be filled is enough.
    /// </summary>
    private static bool HasGearToPutOn() =>
        User.CurrentHero.OrNull()?.hero is { } hero
        && hero.heroBase.slots.Exists(slot => WorldStatic.CanFillSlot(hero, slot));
}
