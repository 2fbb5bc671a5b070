namespace Hexhold.Workbench;

/// <summary>The daily tasks would start, and their ladder can be climbed from a new realm.</summary>
internal sealed class TaskRulesCheck : DesignCheck
{
    protected override IEnumerable<string> Breaches()
    {
        // The game only logs what this throws, and then goes on without any tasks.
        Data.dailyTaskSettings.CheckConfig();
        var pool = Data.dailyTaskSettings.pool!;
        var openers = pool.Tasks.Where(task => task.addSlot).ToList();
        return
        [
            .. LadderBreaches(pool.sortedPool),
            .. Demand(
                "the tasks",
                (
                    openers.Count == Shopping.Const.MaxSlots - Shopping.Const.MinSlots
                        && openers.TrueForAll(task => task.condition is TrueCondition),
                    "must open each further slot with a task that no realm skips"
                ),
                (
                    pool.randomPool.TrueForAll(family => family.tasks.Count > Shopping.Const.MaxSlots),
                    "of each random family must outnumber the slots, or a replacement could find none"
                )
            ),
        ];
    }

    private static IEnumerable<string> LadderBreaches(List<CategoryObject> steps)
    {
        var land = StartHexes(MapLayers.World).Count(hex => hex.playerID == Owners.Human);
        foreach (var step in steps)
        {
            foreach (var task in step.tasks.OfType<UpdateBuildingTask>())
                if (task.Building.GetParamValue(ParamType.Unlock) > land)
                    yield return $"{task}: the ladder has led to only {land} hexes, too few for the {task.Building.type}";

            // The conquests of one step count side by side.
            land += step.tasks.OfType<SeizeMoreHexesTask>().Max(task => (int?)task.AdditionalHexCount) ?? 0;
        }
    }
}
