namespace Hexhold.Items;

/// <summary>The popups of heroes, items, the forge and purchases.</summary>
public static class ItemPopups
{
    public static IReadOnlyList<Template> Templates =>
        [
            PopupHeroInventory.Template,
            PopupHeroArmy.Template,
            PopupCraft.Template,
            PopupInfoItem_Old.Template,
            PopupInfoMaterial.Template,
            PopupBuyBuilders.Template,
            PopupBuyAbility.Template,
            PopupBuyOneAbility.Template,
            PopupBuyForgeAnvil.Template,
            PopupBuySellItem.Template,
        ];
}
