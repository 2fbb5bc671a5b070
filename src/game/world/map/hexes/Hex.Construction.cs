namespace Hexhold.WorldMap;

// The tick, and a building's way from project to finished level or to removal.
public sealed partial class Hex
{
    /// <summary>Brings the hex up to a world time. It measures its own step, so it may be ticked irregularly.</summary>
    public void UpdateTime(double mapTime)
    {
        if (!isActive)
            return;

        // A hex saved after the clock was last saved is ahead of a restored clock, and waits for it.
        var delta = (float)Math.Max(0, mapTime - data.time);
        data.time = Math.Max(data.time, mapTime);

        switch (buildMap)
        {
            case null:
                ReturnUnnecessaryItems();
                break;
            case { status: BuildStatus.Project }:
                StepProject(buildMap);
                break;
            case { status: BuildStatus.Building }:
                StepConstruction(buildMap, delta);
                break;
            case { status: BuildStatus.Produce }:
                StepProduction(buildMap, delta);
                break;
            case { status: BuildStatus.Overflow }:
                StepOverflow(buildMap);
                break;
            case { status: BuildStatus.Destroy }:
                Remove(buildMap);
                break;
        }
    }

    /// <summary>Plans a new building or an upgrade, which keeps what the old level had in store.</summary>
    public void SetProject(BuildType type, int level)
    {
        data.buildData = new BuildData(type, level) { status = BuildStatus.Project };
        if (buildMap is not null)
        {
            data.buildData.store = buildMap.buildData.store;
            if (buildMap.buildData.type == type)
                data.buildData.itemProduceBaseID = buildMap.buildData.itemProduceBaseID;
            buildMap.Destroy();
            buildMap = null;
        }
        var building = BindBuilding(data.buildData);
        hexViewGroupRemove?.SetActive(false);
        if (IsOnWorldMap)
        {
            Draw();
            HUDHexProject.ShowOver(this);
        }
        ReturnUnnecessaryItems();
        BuildingEvents.BuildStatusChanged.Send(building, BuildStatus.None);
    }

    /// <summary>Whether the hex holds all these goods. A Town or Store under upgrade first helps itself to them.</summary>
    public bool CheckResourcesForStart(List<Item> requiredItems)
    {
        if (IsDepot && buildMap is { level: > 1 })
            foreach (var required in requiredItems)
                PullShortfall(required);
        foreach (var required in requiredItems)
            if (storeContainer.GetAmount(required.baseID) < required.amount)
                return false;
        return true;
    }

    private void PullShortfall(Item required)
    {
        var shortfall = required.amount - storeContainer.GetAmount(required.baseID);
        if (shortfall <= 0 || GlobalStoreController.Withdraw(required.baseID, shortfall) is not { amount: > 0 } taken)
            return;
        PutItem(taken.baseID, taken.amount);

        // Money is saved as it leaves the purse, so what the hex took must be saved too.
        GlobalStoreController.Save();
        Save();
        AnnounceStore();
    }

    private void StepProject(BuildMap building)
    {
        if (!IsOnWorldMap)
        {
            // An order is paid in the frame that gives it, so only an earlier version's save can have left one unpaid.
            if (!GameManager.User.TryPay(building.GetProjectResources()))
            {
                BuildingEvents.BuildDestroy.Send(this);
                return;
            }
            StartTimer(building);
            building.status = BuildStatus.Building;
            ReturnUnnecessaryItems();
            GlobalStoreController.Announce();
        }
        else if (CheckResourcesForStart(building.GetProjectResources()))
        {
            StartBuilding(building);
            building.status = BuildStatus.Building;
            building.Draw(combine: true);
        }
    }

    private void StartBuilding(BuildMap building)
    {
        foreach (var cost in building.GetProjectResources())
            TakeItem(cost.baseID, cost.amount);
        StartTimer(building);

        // Also while the player is in the town, which hides it: nothing else would open it on the way back.
        Log.Info("ACTIVATING HUD BUILDING AND SMOKE");
        HUDHexBuilding.ShowOver(this);
        ReturnUnnecessaryItems();
    }

    private void StartTimer(BuildMap building)
    {
        counterSpeedUpBuilding = 0;
        building.timer = building.buildData.buildLevel.constructionTime;
    }

    private void StepConstruction(BuildMap building, float delta)
    {
        building.timer -= delta;
        if (!building.IsBuildingSmokeActive())
            building.ShowBuildingSmoke();
        if (building.timer > 0)
            return;

        building.status = building.buildData.buildBase.WorkingStatus;
        if (building.status == BuildStatus.Produce)
            building.SetItemProduce();
        if (IsOnWorldMap)
            OpenOnWorldMap(building);
        else if (buildType is BuildType.Barracks or BuildType.Archery or BuildType.Stable)
            BuildingEvents.TownBuildUpgrade.Send();
        ReturnUnnecessaryItems();
        BuildingEvents.BuildStatusChanged.Send(building, BuildStatus.Building);
    }

    private void OpenOnWorldMap(BuildMap building)
    {
        building.Draw(combine: true);
        if (building.status is BuildStatus.Produce or BuildStatus.Overflow || IsDepot)
            HUDHexItems.ShowOver(this);
        if (buildType != BuildType.Town)
            return;

        // These three have no upgrades of their own: they grow with the Town.
        foreach (var type in (ReadOnlySpan<BuildType>)[BuildType.Store, BuildType.Fort, BuildType.Castle])
            if (
                WorldStatic.GetTownBuild(type) is { } follower
                && follower.buildData.buildBase.GetBuildByLevel(building.level) is { } level
            )
                follower.SetLevel(level);
        DataManager.HexMapStorage.SaveTown();
    }

    private void Remove(BuildMap building)
    {
        data.buildData = null;
        isWait = false;
        buildMap = null;
        building.Destroy();
        Draw();
        UpdateStore();
        ReturnUnnecessaryItems();
    }
}
