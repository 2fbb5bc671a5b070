/*
 * A single launch fills the arsenal, dresses the hero and then walks through the same screens once
 * per language, taking a picture of each. Open reaches a popup through its button, while Show has
 * ShootPopup bring it up and fills it by a callback; both dismiss it, so that the next step finds
 * the screen beneath. The round has to end where it began, on the map and with the first anvil
 * empty, or the next language could not repeat it.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The screens of heroes, the forge, purchases and the profile, in both languages.</summary>
public sealed class HeroGallery : Gallery
{
    public override string Name => "heroes";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        StartOnMap();
        // The rareness runs through five grades: the first item gets Normal + 4, the second Normal
        // + 0, the third Normal + 1, and so on.
        foreach (var (i, id) in ((int[])[13, 22, 32, 42, 51, 63, 31, 33, 32, 31, 12, 11, 72, 92, 153]).Index())
            Bestow(id, RarenessType.Normal + (i + 4) % 5);
        // The five are copied to a list first, since putting an item on takes it out of the
        // arsenal, which must not change while it is being enumerated.
        foreach (var item in Arsenal.Take(5).ToList())
            HeroEvents.EquipItem.Send(CurrentHero, item);
        CurrentHero.AddExp(12);
        GlobalStoreController.PutItem(ItemIds.Iron, 200);

        InEveryLanguage(() =>
        {
            ShowHeroes();
            ShowPurchases();
            GoToTown();
            ShowForge();
            GoToMap();
        });
    }

    private static void ShowHeroes()
    {
        var screen = OpenHeroScreen();
        Shoot("PopupHeroInventory");
        Open<PopupItemInfo>("Cells/Item33");
        Open<PopupHeroInventoryPurchaseHeroExp>("BuyExperience");
        Open<PopupArsenal>("Side/Arsenal");
        Click("Portraits/Right");
        Shoot("PopupHeroInventory-for-sale");
        Open<PopupHeroInventoryPurchaseHero>("Side/Hire");
        Dismiss(screen);
        ShootAndDismiss(OpenArmy());
        Open<PopupAvatarChange>("HUD/Avatar");
    }

    private static void ShowPurchases()
    {
        Open<PopupBuyBuilders>("Counters/Hire");
        Show<PopupBuySellItem>(popup =>
            popup.Init(new ItemDataView(ItemIds.Wood, InStore(ItemIds.Wood), 0), isBuy: false)
        );
        Show<PopupBuySellItem>(popup => popup.Init(new ItemDataView(ItemIds.Iron, 0, 0), isBuy: true), "-buy");
        Show<PopupBuyAbility>(popup => popup.Init(ItemIds.Dragon));
        Show<PopupBuyOneAbility>(popup => popup.Init(GameManager.User.GetBagItem(ItemIds.Arrows)!, showButtons: true));
        Show<PopupInfoMaterial>(popup => popup.Init(GlobalStoreController.GetItem(ItemIds.Iron)!));
        Show<PopupInfoItem_Old>(popup =>
        {
            popup.Init(Arsenal[0], showButtonEquip: false);
            // Without the equip button, the one for closing must be the only button in the whole
            // popup.
            Assert.Equal("Close", Assert.Single(popup.GetAllInChildren<Button>()).Name);
        });
    }

    private static void ShowForge()
    {
        var forge = OpenForge();
        // Opened and dismissed without buying, so the second anvil is still for sale in the next
        // language.
        Open<PopupBuyForgeAnvil>("Anvil2/Plus");
        Click("Anvil1/Owned");
        Click("Recipes/Kind0");
        Shoot("PopupCraft-all");
        Click("Recipes/Kind1");
        Shoot("PopupCraft-recipes");
        Open<PopupRecipeInfo>("Recipe31/Info");
        Click("Recipe31/Craft");
        WaitSeconds(5);
        Shoot("PopupCraft-forging");
        WaitUntil(() => IsShown("Anvil1/Take"), "the helmet", 600);
        Shoot("PopupCraft-finished");
        // Empties the anvil as well, which the next round needs for its own order.
        Click("Anvil1/Take");
        Shoot(nameof(PopupCraftComplete));
        Dismiss(forge);
    }

    private static void Open<T>(string button)
        where T : PopupBase
    {
        Click(button);
        ShootAndDismiss(WaitFor<T>());
    }

    /// <summary>
    /// The variant keeps pictures of one popup type apart, as for PopupBuySellItem, which is shown
    /// once for selling and once for buying.
    /// </summary>
    private static void Show<T>(Action<T> fill, string variant = "")
        where T : PopupBase => Dismiss(ShootPopup(fill, variant));

    private static void ShootAndDismiss(PopupBase popup)
    {
        Shoot(popup.Name);
        Dismiss(popup);
    }
}
