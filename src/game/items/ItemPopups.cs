namespace Hexhold.Items;

/// <summary>The popups of heroes, items, the forge, purchases and the profile.</summary>
public static class ItemPopups
{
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
}
