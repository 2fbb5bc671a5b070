namespace Hexhold.WorldScreens;

/// <summary>Questions that several map screens ask about a hex.</summary>
public static class HexRules
{
    extension(Hex hex)
    {
        /// <summary>The level record after the building's present one, when there is one.</summary>
        public BuildLevel? NextLevel => hex.buildMap?.buildData.buildBase.GetBuildByLevel(hex.buildMap.level + 1);

        public bool IsUnfinished => hex.buildStatus is BuildStatus.Project or BuildStatus.Building;

        /// <summary>Whether its building doesn't stand yet; one under upgrade does.</summary>
        public bool IsNewSite => hex.IsUnfinished && hex.buildMap is { level: <= 1 };

        /// <summary>Whether it is an upgrade of the Town or a Store, which draws on the goods that lie there.</summary>
        public bool SuppliesItself => hex is { buildStatus: BuildStatus.Project, IsDepot: true, buildMap.level: > 1 };

        /// <summary>Whether it is a project with no caravan on its way.</summary>
        public bool WaitsForDelivery =>
            hex.buildStatus == BuildStatus.Project && !hex.SuppliesItself && hex.GetItemAmountInCaravans() == 0;

        public bool CanBeUpgraded => hex.IsBelongToHuman() && !hex.IsUnfinished && hex.NextLevel != null;

        public bool IsStorage => hex.IsDepot || hex.buildType == BuildType.Fort;

        /// <summary>The Town's upgrade may be called off, but the Town itself could never be built again.</summary>
        public bool CanBeDestroyed => hex.buildType != BuildType.Town || hex.buildStatus == BuildStatus.Project;
    }

    /// <summary>Tells the player to clear a hex on which goods lie, and answers whether it was clear.</summary>
    public static bool RequireCleared(Hex hex)
    {
        if (hex.storeAmount < 1)
            return true;
        PopupManager
            .ShowPopup<PopupMessage>()
            .Init(Texts.Get("Map.NotCleared"), Texts.Get("Map.NotCleared.Warning"), null);
        return false;
    }

    /// <summary>Offers another builder when all are busy, and answers whether one was free.</summary>
    public static bool RequireBuilder()
    {
        if (GameManager.User.buildersReady)
            return true;
        PopupManager.ShowPopup<PopupBuyBuilders>().Init(true);
        return false;
    }
}
