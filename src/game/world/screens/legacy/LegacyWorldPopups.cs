namespace Hexhold.WorldScreens;

/// <summary>The popups and overlays of the map and the town that nothing in the game opens.</summary>
public static class LegacyWorldPopups
{
    public static IReadOnlyList<Template> Templates =>
        [
            HUDHexInfoFort.Template,
            HUDHexInfoSawmill.Template,
            HUDHexProduce.Template,
            HUDHexVillage.Template,
            HUDHexFortProtection.Template,
            HUDSquadInfo.Template,
            HUDTownBuild.Template,
            PopupUnlockInfo.Template,
            UIEconomyScreen.Template,
            HUDHexInfoEconomy.Template,
            PopupHexMenu.Template,
            PopupHexBuyResourcesConfirmation.Template,
            PopupCaravanPath.Template,
        ];
}
