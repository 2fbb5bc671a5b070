namespace Hexhold.Items;

/// <summary>The popups of items and heroes that nothing in the game opens.</summary>
public static class LegacyItemPopups
{
    public static IReadOnlyList<Template> Templates =>
        [
            PopupHeroInfo1.Template,
            PopupHeroInventoryBag.Template,
            PopupHeroInventoryUnlockSlot.Template,
            PopupHeroInventoryItemSelectHero.Template,
            PopupMinLevelHero.Template,
            PopupKitAbilities.Template,
            PopupKitItems.Template,
            PopupCraftNew.Template,
            PopupInfoRecipe.Template,
            PopupInfoRecipeMaterial.Template,
            PopupSplitter.Template,
            PopupConfirmItemSell.Template,
        ];
}
