namespace Hexhold.WorldMap;

// Production cycles and forge jobs.
public sealed partial class Hex
{
    private Action<int, int>? _produceComplete;

    /// <summary>Seconds from the last tick until construction or a cycle ends; null while no timer runs.</summary>
    public float? SecondsToNextEvent =>
        buildMap switch
        {
            { status: BuildStatus.Building } => buildMap.timer,
            { status: BuildStatus.Produce, recipe: { isActive: true } recipe } when !isWait => recipe.timer,
            _ => null,
        };

    private Action<int, int> CycleCallback => _produceComplete ??= ProduceComplete;

    /// <summary>Takes production up again after loading, from where the saved cycle stood.</summary>
    public void StartProduce()
    {
        if (buildMap is not { status: BuildStatus.Produce or BuildStatus.Overflow } building)
            return;
        var secondsLeft = building.buildData.cycleTimer;
        building.SetItemProduce();
        if (secondsLeft > 0)
        {
            building.recipe?.ResumeProduce(CycleCallback, secondsLeft);
            building.buildData.cycleTimer = secondsLeft;
        }
        StepProduction(building, 0);
    }

    /// <summary>Ends a cycle that offers an amount of the product, several batches of it after a long step.</summary>
    public void ProduceComplete(int itemBaseID, int amount)
    {
        if (buildMap is not { recipe: { } recipe } building)
            return;
        building.buildData.cycleTimer = 0;
        if (!IsOnWorldMap && buildType == BuildType.Forge)
        {
            CompleteCraft(building, recipe);
            return;
        }

        var batch = Math.Max(1, recipe.itemProduceAmount);
        var cycles = amount / batch;
        foreach (var input in recipe.inputItems)
            if (input.amount > 0)
                cycles = Math.Min(cycles, storeContainer.GetAmount(input.baseID) / input.amount);
        if (cycles == 0)
            return;

        ConsumeInputs(recipe, cycles);
        building.storeContainer.PutItem(itemBaseID, batch * cycles);

        // Behind the loading screen nobody looks; a catch-up shows what it made when it ends.
        if (!TimeMachine.IsActive)
            ShowProducts();
        StepProduction(building, 0);
    }

    /// <summary>Brings the pile and the screens up to date with the building's store.</summary>
    public void ShowProducts()
    {
        UpdateStore();
        AnnounceStore();
    }

    private void StepProduction(BuildMap building, float delta)
    {
        if (building.recipe is not { } recipe || isWait)
            return;
        if (recipe.isActive)
            recipe.UpdateTimer(delta);
        else if (building.storeMax <= building.storeAmount)
            building.status = BuildStatus.Overflow;
        else if (HoldsInputs(recipe))
            recipe.StartProduce(CycleCallback);
        building.buildData.cycleTimer = recipe.isActive ? recipe.timer : 0;
    }

    private void StepOverflow(BuildMap building)
    {
        if (building.recipe is null || building.storeAmount >= building.storeMax)
            return;
        building.status = BuildStatus.Produce;
        ReturnUnnecessaryItems();
    }

    private void CompleteCraft(BuildMap forge, Recipe recipe)
    {
        ConsumeInputs(recipe, cycles: 1);
        var made = DataManager.CreateItem(recipe.itemProduce.baseObj);
        made.amount = recipe.itemProduceAmount;
        made.CreateRandomParams();

        // The item is on the anvil before the status changes, because that change saves the town.
        var stored = forge.storeContainer.PutSingleItem(made);
        forge.status = BuildStatus.Idle;
        DataManager.HexMapStorage.SaveTown();
        ForgeEvents.CraftComplete.Send(stored);
    }

    private bool HoldsInputs(Recipe recipe)
    {
        foreach (var input in recipe.inputItems)
            if (input.baseID != ItemIds.Money && storeContainer.GetAmount(input.baseID) < input.amount)
                return false;
        return true;
    }

    private void ConsumeInputs(Recipe recipe, int cycles)
    {
        foreach (var input in recipe.inputItems)
            TakeItem(input.baseID, input.amount * cycles);
    }
}
