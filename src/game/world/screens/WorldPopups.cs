/*
 * Gathers the templates of the map's and the town's popups into one list, so that they can be
 * handled together.
 */
namespace Hexhold.WorldScreens;

/// <summary>Every popup and overlay that the map and the town open.</summary>
public static class WorldPopups
{
    /// <summary>
    /// Each read builds a new list, but entries such as PopupBuildUpgrade.Template are static and
    /// stay the same objects. HUDHex and PopupHex enter as dispatchers, beside the templates of
    /// their particular kinds. A new popup for the map or the town needs its own entry here, since
    /// nothing collects them by itself.
    /// </summary>
    public static IReadOnlyList<Template> Templates =>
        [
            HUDHex.Dispatcher,
            HUDHexInfo.Template,
            HUDHexConstruction.Template,
            HUDHexProject.Template,
            HUDHexBuilding.Template,
            HUDHexItems.Template,
            HUDHexMoveItems.Template,
            PopupHex.Dispatcher,
            PopupHexFree.Template,
            PopupHexProject.Template,
            PopupHexBuilding.Template,
            PopupHexTown.Template,
            PopupHexStore.Template,
            PopupHexFort.Template,
            PopupHexVillage.Template,
            PopupHexProduce.Template,
            PopupHexConversion.Template,
            PopupHexEnemy.Template,
            PopupHexImpassable.Template,
            PopupBuildingList.Template,
            PopupBuildUpgrade.Template,
            PopupBuildDestroyConfirmation.Template,
            PopupCaravanCreate.Template,
            PopupTownBuild.Template,
            PopupTownBuilding.Template,
            PopupTownBuildLock.Template,
            PopupEconomy.Template,
            PopupDailyTasks.Template,
            PopupShopNew.Template,
            PopupShop.Template,
            PopupNotEnoughMoney.Template,
        ];
}
