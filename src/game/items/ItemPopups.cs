/*
 * Gathers the templates of this area's popups in one list, and chooses which of three popups
 * describes a given item. Describe looks at the item's group and base type, opens the popup
 * through PopupManager, and then hands it the item with Init.
 */
namespace Hexhold.Items;

/// <summary>The popups of heroes, items, the forge, purchases and the profile.</summary>
public static class ItemPopups
{
    /// <summary>
    /// An expression body, so each read builds a new list.
    /// </summary>
    public static IReadOnlyList<Template> Templates =>
        [
            PopupHeroInventory.Template,
            PopupHeroInventoryPurchaseHero.Template,
            PopupHeroInventoryPurchaseHeroExp.Template,
            PopupHeroArmy.Template,
            PopupArsenal.Template,
            PopupCraft.Template,
            PopupCraftComplete.Template,
            PopupRecipeInfo.Template,
            PopupItemInfo.Template,
            PopupInfoItem_Old.Template,
            PopupInfoMaterial.Template,
            PopupBuyBuilders.Template,
            PopupBuyAbility.Template,
            PopupBuyOneAbility.Template,
            PopupBuyForgeAnvil.Template,
            PopupBuySellItem.Template,
            PopupAvatarChange.Template,
        ];

    /// <summary>Opens the popup that tells about a reward, without any button to buy or use it.</summary>
    public static void Describe(Item item)
    {
        // The first match decides: a chest of any group gets the material popup, and an ability
        // gets its own only if its group is none of these three.
        if (
            item.itemInfo.group is ItemGroup.Materials or ItemGroup.Progress or ItemGroup.Units
            || item.CheckBaseType(BaseItem.Chest)
        )
            PopupManager.ShowPopup<PopupInfoMaterial>().Init(item);
        else if (item.CheckBaseType(BaseItem.AnyAbility))
            PopupManager.ShowPopup<PopupBuyOneAbility>().Init(item, false);
        else
            PopupManager.ShowPopup<PopupInfoItem_Old>().Init(item, false);
    }
}
