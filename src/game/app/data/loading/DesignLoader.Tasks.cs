/*
 * Builds the daily task settings: an ordered ladder of task categories, a pool of random ones, and
 * the reward of the chest. ReadCategory turns a group of nodes into tasks through ReadTask, which
 * gets the goal from ReadGoal and then adds what all tasks share. Which key a node holds decides
 * the class of its task. Buildings and items must be loaded first, as goals and rewards look them
 * up.
 */
namespace Hexhold.App;

// The daily tasks: the ladder, the random pool and the chest.
internal sealed partial class DesignLoader
{
    private void ReadTasks(DataNode root)
    {
        // Each ladder step gets its own PreviousStepCondition, while random families have no
        // condition.
        var pool = new PoolObject
        {
            name = "tasks",
            sortedPool = root["ladder"].Members.ConvertAll(step => ReadCategory(step, new PreviousStepCondition())),
            randomPool = root["random"].Members.ConvertAll(family => ReadCategory(family, null)),
        };
        // Only tasks of the random pool may be reused and replaced; those of the ladder keep their
        // defaults.
        foreach (var task in pool.randomPool.SelectMany(family => family.tasks))
            task.canReuseTask = task.canReplaceTask = true;
        _data.dailyTaskSettings = new DailyTaskSettings { pool = pool, chestReward = ReadReward(root["chest"]) };
    }

    private CategoryObject ReadCategory(DataNode node, ConditionObject? condition) =>
        new()
        {
            name = node.Key,
            id = node["id"].Int,
            weightDefault = node.Optional("weight")?.Float ?? 1,
            condition = condition,
            tasks = node["tasks"].Items.ConvertAll(ReadTask),
        };

    /// <summary>
    /// Exactly one stack is accepted, so an empty table and one with two items both fail with an
    /// error at that node.
    /// </summary>
    private Item ReadReward(DataNode node) =>
        ReadStacks(node) is [var only] ? only : throw node.Error("expected one item");

    private TaskObject ReadTask(DataNode node)
    {
        // The goal comes first because it creates the object, and it may set a condition of its
        // own.
        var task = ReadGoal(node);
        task.id = node["id"].Int;
        task.weightDefault = node.Optional("weight")?.Float ?? 1;
        task.addSlot = node.Optional("addSlot")?.Bool ?? false;
        task._reward = ReadReward(node["reward"]);
        // Fills the gap for goals that set no condition: seizing hexes, crafting and combat
        // abilities.
        task.condition ??= new TrueCondition();
        // The same object is listed in _data.tasks as well as in its category, not a copy.
        if (node.Optional("ownText")?.Bool == true)
            _data.tasks.Add(task);
        return task;
    }

    /// <summary>
    /// The first matching key wins, in the order tested here. A node with none of them is taken for
    /// an ability task and must then have "ability" and "times".
    /// </summary>
    private TaskObject ReadGoal(DataNode node)
    {
        if (node.Optional("build") is { } built)
            return BuildGoal(_buildings[built]);
        if (node.Optional("upgrade") is { } upgraded)
            return UpgradeGoal(_buildings[upgraded], node.Optional("from")?.Int);
        if (node.Optional("seize") is { } hexes)
            return new SeizeMoreHexesTask { AdditionalHexCount = hexes.Int };
        // The value matters here, not just the key: "craft" set to false falls through to the next
        // goals.
        if (node.Optional("craft")?.Bool == true)
            return new CraftItemTask();
        if (node.Optional("rating") is { } fights)
            return new RatingFightsTask
            {
                _taskType = fights.Enum<RatingFightsTask.TaskType>(),
                _fightsNumber = node["times"].Int,
                condition = new RatingFightsCondition(),
            };
        return new UseCombatAbilityTask
        {
            _abilityType = node["ability"].Enum<AbilityType>(),
            _useCount = node["times"].Int,
            _taskType =
                node.Optional("inOneBattle")?.Bool == true
                    ? UseCombatAbilityTask.TaskType.UseAbilitiesInOneCombat
                    : UseCombatAbilityTask.TaskType.JustUseAbilities,
        };
    }

    /// <summary>
    /// Relies on the order of BuildType: members before Town count as town buildings, while Town
    /// and those after it belong to the hex map. Moving a member across Town changes the class of
    /// its tasks, here and in UpgradeGoal.
    /// </summary>
    private static UpdateBuildingTask BuildGoal(BuildBase building) =>
        building.type < BuildType.Town
            ? new CreateBuildingTownTask { _building = building, condition = new CreateBuildingTownCondition() }
            : new CreateBuildingHexMapTask
            {
                _building = building,
                NeededHexCountToUnlock = (int)building.GetParamValue(ParamType.Unlock),
                condition = new CreateBuildingHexMapCondition(),
            };

    private static UpdateBuildingTask UpgradeGoal(BuildBase building, int? fromLevel)
    {
        UpdateBuildingTask task =
            building.type < BuildType.Town ? new UpgradeBuildingTownTask() : new UpgradeBuildingHexMapTask();
        task._building = building;
        // Without "from" the general upgrade condition applies. With it, the task is bound to that
        // one level of the building; 0 is a level like any other and does not mean absent.
        task.condition = fromLevel is not { } level
            ? new UpgradeBuildingCondition()
            : new HasTownBuildingCondition
            {
                // The Town stands on the map, but its Castle shares its level.
                _buildType = building.type == BuildType.Town ? BuildType.Castle : building.type,
                _condition = HasTownBuildingCondition.LevelCondition.SpecifiedLevel,
                _level = level,
            };
        return task;
    }
}
