namespace Hexhold.Shopping;

/// <summary>Forge one item, which is drawn when the task starts.</summary>
public sealed class CraftItemTask : TaskObject
{
    private const int _amount = 1;

    /// <summary>Empty in the design data. It is not saved: a task that is still running after a restart draws again.</summary>
    public ItemBase? _item;

    public override Sprite? Icon => _item?.info.icon ?? Sprites.Get("icons/forge");

    public override void CheckConfig()
    {
        base.CheckConfig();
        (_item is not null).GameDesignError($"Item did not used in {this}");
    }

    protected override string _GetTitleKey() => "DailyTask.CraftOneItemInForge";

    protected override object[] _GetTitleValues() =>
        [_item?.info.name ?? Texts.Get("DailyTask.SomeItem"), _amount, Helper.LocalizePluralForm("piece", _amount)];

    protected override void _OnEnterRun()
    {
        (progressData.currentValue, progressData.targetValue) = (0, _amount);
        _item = DrawRecipe();
    }

    protected override void _OnProgressLoaded()
    {
        if (!isWaiting && !_IsReadyToAppear())
            Cancel();
        else if (isRunning)
            (progressData.targetValue, _item) = (_amount, RecipeOnAnAnvil() ?? DrawRecipe());
    }

    protected override void Subscribe() => ForgeEvents.CraftComplete.Subscribe(CraftComplete);

    protected override void Unsubscribe() => ForgeEvents.CraftComplete.Unsubscribe(CraftComplete);

    /// <summary>What is being forged may well be what the task asked for before the restart, and is paid for.</summary>
    private static ItemBase? RecipeOnAnAnvil() =>
        WorldStatic
            .GetTownForges(active: true)
            .Find(anvil => anvil.buildStatus == BuildStatus.Produce)
            ?.buildMap!.Product;

    /// <summary>Among the open recipes; where it can, one whose goods are in store, and one that a hired hero can wear.</summary>
    private static ItemBase? DrawRecipe()
    {
        var user = GameManager.User;
        var forgeLevel = Math.Max(1, BuildTools.GetCurrentTownBuildingLevel(BuildType.Forge));
        var recipes = user.GetAvailableRecipes().Where(IsOpen).ToList();
        Prefer(recipe => recipe.recipe.inputItems.TrueForAll(IsInStore));
        Prefer(recipe =>
            user.heroSquads.Exists(squad =>
                squad.data.isActive && recipe.GetTemplateSet(squad.hero.heroBase.heroType) is not null
            )
        );
        return recipes.Count == 0 ? null : recipes[Rng.Range(0, recipes.Count)];

        bool IsOpen(ItemBase item) => item.info.tier <= forgeLevel && user.HasUnlocked(item);

        static bool IsInStore(Item input) => GlobalStoreController.GetItem(input.baseID)?.amount >= input.amount;

        void Prefer(Predicate<ItemBase> isBetter)
        {
            if (recipes.Exists(isBetter))
                recipes = recipes.FindAll(isBetter);
        }
    }

    private void CraftComplete(Item item)
    {
        if (item.baseID <= 0)
            Log.Error($"Unknown item type crafted in {this}");
        else if (_item is null || item.baseID == _item.ID)
            progressData.currentValue++;
    }
}
