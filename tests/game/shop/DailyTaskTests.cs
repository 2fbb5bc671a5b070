/*
 * Plays the daily tasks through their whole life: dealing, counting, replacing, saving and
 * rewarding. A test usually prepares the world or the saved Record, calls Use to install a pool
 * with one task under test, and then plays events or changes hexes. It reads the outcome from
 * Shown and Count, which look at the first slot, or from Record. What is prepared before Use is
 * part of the state that the manager takes over; Reload afterwards checks that progress survives a
 * new world.
 */
using Hexhold.Tests.WorldMap;

namespace Hexhold.Tests.Shopping;

/// <summary>The rules of the tasks, on the real world and with a small pool in place of the game's.</summary>
public sealed class DailyTaskTests : WorldTest
{
    /// <summary>
    /// Set by Use, which a test must call before it reads Shown or Count.
    /// </summary>
    private DailyTasksManager _manager = null!;

    private static DailyTasksProgress Record => CoreManager.Instance.UserData.DailyTasks.progress;

    private TaskObject? Shown
    {
        get
        {
            // Reading this property moves the manager on: tasks can start or finish because a test
            // looks at them.
            _manager.UpdateState();
            var slots = new TaskObject?[3];
            _manager.GetCurrentTasks(slots);
            return slots[0];
        }
    }

    private (int, int) Count => (Shown!.progressData.currentValue, Shown.progressData.targetValue);

    /// <summary>
    /// Both weights start at 1, so each covers half of the roll. A roll of exactly 0.5 still
    /// belongs to the first and a roll of 1 to the second.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(0.51f, 1)]
    [InlineData(1, 1)]
    public void ADrawResetsThePickedWeightAndRaisesTheOthers(float roll, int expected)
    {
        List<CategoryObject> pair =
        [
            .. Enumerable.Range(1, 2).Select(id => new CategoryObject { id = id }.CloneUsingProgress(null, false)!),
        ];
        Assert.Same(pair[expected], WeightedObject.Draw(pair, roll));
        // The picked one goes back to 1 and the other rises by a tenth, which makes it likelier
        // next time.
        Assert.Equal((1, 1.1f), (pair[expected].weight, pair[1 - expected].weight));
    }

    [Fact]
    public void ARepeatedIdLeavesTheManagerIdle()
    {
        ExpectError("Duplicate task id=1");
        ExpectError("Non-unique identifier(s) found");
        ExpectError("[DailyTasksManager] Init failed");
        Use(Hero(1));
        // The random task now shares ID 1 with the sorted task. The manager built by Use came
        // before this change, so only the new one fails.
        DataManager.dailyTaskSettings.pool!.randomPool[0].tasks[0].id = 1;
        Assert.Null(new DailyTasksManager(CoreManager.Instance.UserData).chestController);
    }

    [Fact]
    public void AnOldOrSenselessRecordIsCleaned()
    {
        // The record holds no slots, a replacement date far in the future, a running task in slot
        // 2, a second task 1 and the unknown ID 77.
        CoreManager.Instance.UserData.DailyTasks.progress = FieldJson.Read<DailyTasksProgress>(
            """
            {"numSlots":0,"taskReplacementDT":{"ticks":3000000000000000000},
            "tasks":[{"_id":1,"_state":1,"_slot":2,"_currentValue":2},{"_id":1},{"_id":77},{"_id":50,"_isGeneratedTask":true},{"_id":50}]}
            """
        );
        Use(Hero(3));
        // The running task keeps its count of 2 and moves to the first slot, the only one there
        // is.
        Assert.Equal((2, 3), Count);
        // The repeated 1 and the unknown 77 are gone and the missing 51 is added. Task 50 may
        // appear twice, since one of its entries is marked as generated.
        Assert.Equal([1, 50, 51, 50], Record.tasks.Select(task => task.id));
        Assert.True(Record.numSlots == 1 && Record.taskReplacementDT.ticks <= ServerTime.now.Ticks);
    }

    [Fact]
    public void AReplacementStartsExactlyOneOtherTask()
    {
        Use(Build(BuildType.Town));
        var first = Shown!;
        var second = _manager.ReplaceTask(first, 0)!;
        Assert.NotSame(first, second);
        // The replaced task must have stopped, so the new one is alone in running.
        Assert.Equal([second.id], Record.tasks.Where(task => task.state == TaskState.Running).Select(task => task.id));
        // A second replacement straight after the first is refused with an exception.
        Assert.Throws<InvalidOperationException>(() => _manager.ReplaceTask(second, 0));
    }

    [Fact]
    public void TheChestHearsOfATaskThatEndsWhileAnotherIsReplaced()
    {
        // Two slots are needed here, one for the task that ends and one for the task that is
        // replaced.
        Record.numSlots = 2;
        Use(Hero(1));
        var slots = new TaskObject?[3];
        _manager.GetCurrentTasks(slots);

        BattleEvents.BattleAbilityUsed.Send(AbilityType.Hero);
        // The task in slot 0 reached its goal one line above, but the manager has not been updated
        // since. The replacement must not swallow that ending before the chest has counted it.
        _manager.ReplaceTask(slots[1], 1);
        _manager.UpdateState();

        Assert.True(slots[0]!.isRewarding);
        Assert.Equal(1, Record.numCompletedChestTasks);
    }

    [Fact]
    public void NoTaskStartsWhileThereIsNoWorld()
    {
        Use(Build(BuildType.Town));
        Scenes.Register("Elsewhere", _ => { });
        Scenes.Load("Elsewhere");
        // Time enough for the manager to update without a world; the first task in the record must
        // still be waiting.
        Seconds(5);
        Assert.Equal(TaskState.Waiting, Record.tasks[0].state);
    }

    [Fact]
    public void OnlyAFinishedBuildingCounts()
    {
        HexAt(Forest).SetProject(BuildType.Sawmill, 1);
        Use(Build(BuildType.Sawmill));
        // The sawmill stands on the map, but with this status it must not count as built.
        Begin(BuildType.Sawmill, Forest).buildMap!.status = BuildStatus.Destroy;
        Tick();
        Assert.Equal((0, 1), Count);
        Raise(BuildType.Sawmill, Forest);
        Assert.True(Shown!.isRewarding);
    }

    [Fact]
    public void AnUpgradeKeepsItsCountAndItsTarget()
    {
        Raise(BuildType.WindMill, Meadow, 3);
        Use(
            new UpgradeBuildingHexMapTask
            {
                _building = DataManager.GetBuildBase(BuildType.WindMill),
                condition = new UpgradeBuildingCondition(),
            }
        );
        // A second mill of lower level must not pull the count below the 3 reached on the other
        // hex.
        Raise(BuildType.WindMill, WestMeadow);
        // The fourth level is only begun, so after the reload the count is still 3 of 4 and the
        // target has not moved on.
        Begin(BuildType.WindMill, Meadow, 4);
        Reload();
        Assert.Equal((3, 4), Count);
        Finish(HexAt(Meadow));
        Assert.True(Shown!.isRewarding);
        Reload();
        // Loading again must not put the finished task into the chest a second time.
        Assert.Equal(1, Record.numCompletedChestTasks);
    }

    [Fact]
    public void AHexThatWasCountedAtTheLoadIsNotAddedAgain()
    {
        Use(new SeizeMoreHexesTask { AdditionalHexCount = 2 });
        // The hex changes hands without an event, so the reload is the first to count it.
        HexAt(EnemyForest).data.playerID = Owners.Human;
        Reload();
        HexEvents.HexSeized.Send(HexAt(EnemyForest));
        // The player starts with 7 hexes, which sets the target at 7 + 2 = 9. The load finds 8,
        // and the event for the same hex must not make it 9.
        Assert.Equal((8, 9), Count);
    }

    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(2, 2, true)]
    public void ATaskNeverAsksForMoreHexesThanAreLeft(int left, int asked, bool isDealt)
    {
        // The world is divided before the pool is installed, because the number of hexes left
        // decides whether the task is dealt.
        LeaveToTheEnemy(left);
        Use(new SeizeMoreHexesTask { AdditionalHexCount = asked });
        Assert.Equal(isDealt, Shown is SeizeMoreHexesTask);
    }

    [Theory]
    [InlineData(0, TaskState.Rewarding)]
    [InlineData(1, TaskState.Running)]
    public void ASavedTaskThatAsksForMoreHexesThanAreLeftCanBeFinished(int left, TaskState expected)
    {
        // The saved target of 554 can lie beyond what the world holds.
        CoreManager.Instance.UserData.DailyTasks.progress = FieldJson.Read<DailyTasksProgress>(
            """{"numSlots":1,"tasks":[{"_id":1,"_state":1,"_currentValue":552,"_targetValue":554}]}"""
        );
        var all = LeaveToTheEnemy(left);
        Use(new SeizeMoreHexesTask { AdditionalHexCount = 2 });
        // The target comes down to the number of hexes there are. With none left the task is
        // finished at once; with one left it runs on until that one is taken.
        Assert.Equal((expected, all - left, all), (Shown!.state, Count.Item1, Count.Item2));
    }

    [Fact]
    public void UsesInOneCombatDoNotAddUpAcrossBattles()
    {
        var task = Hero(2);
        task._taskType = UseCombatAbilityTask.TaskType.UseAbilitiesInOneCombat;
        Use(task);
        void Fight(params AbilityType[] used)
        {
            Array.ForEach(used, ability => BattleEvents.BattleAbilityUsed.Send(ability));
            BattleEvents.BattleEnd.Send(null);
        }

        // One hero ability is too few and the dragon's does not count, so the end of the battle
        // drops the count back to 0.
        Fight(AbilityType.Hero, AbilityType.Dragon);
        Assert.Equal((0, 2), Count);
        Fight(AbilityType.Hero, AbilityType.Hero);
        Assert.Equal((2, 2), Count);
    }

    /// <summary>
    /// An exit does not count as a fight played or won, even with a score of 5, but it breaks a row
    /// of wins just as the draw does.
    /// </summary>
    [Theory]
    [InlineData(RatingFightsTask.TaskType.PlayNFights, "1234 4")]
    [InlineData(RatingFightsTask.TaskType.WinNFights, "1223 3")]
    [InlineData(RatingFightsTask.TaskType.WinNFightsInARow, "1201 0")]
    public void TwoWinsADrawAWinAndAnExitAreCounted(RatingFightsTask.TaskType type, string expected)
    {
        DataManager.ratingFightSettings._totalHexesToUnlock = 0;
        Use(new RatingFightsTask { _taskType = type, _fightsNumber = 9 });
        int Fight(int score, BattleStateIds end = BattleStateIds.End)
        {
            var stats = new RatingFightStats { battleStateId = end, player = { earnedScore = score } };
            AppEventCenter.Invoke<IRatingFightEventHandler>(handler => handler.RatingFightEvent(stats));
            return Count.Item1;
        }

        // The parts of the string are evaluated from left to right, so the fights take place in
        // the order written.
        Assert.Equal(expected, $"{Fight(5)}{Fight(5)}{Fight(0)}{Fight(5)} {Fight(5, BattleStateIds.Exit)}");
    }

    [Fact]
    public void ACraftTaskAsksOnlyForWhatCanBeForgedNow()
    {
        Use(new CraftItemTask());
        // Connecting again after each round restarts the manager. Whatever item the task then asks
        // for must be of the first tier and have its ingredients in stock.
        for (var restarts = 0; restarts < 12; restarts++, _manager.OnPlayFabConnected(ServerProgress))
        {
            var item = ((CraftItemTask)Shown!)._item!;
            Assert.Equal(1, item.info.tier);
            Assert.All(item.recipe.inputItems, input => Assert.True(InStock(input.baseID) >= input.amount));
        }
    }

    [Fact]
    public void ACraftThatIsUnderWayAtALoadStillCounts()
    {
        Use(new CraftItemTask());
        var asked = ((CraftItemTask)Shown!)._item!;
        ForgeEvents.CraftCreate.Send(WorldStatic.GetTownHex(BuildType.Forge), asked);
        for (var loads = 0; loads < 5; loads++)
        {
            Reload();
            // The task has to come back with the very item that is being forged, not with a newly
            // drawn one.
            Assert.Same(asked, ((CraftItemTask)Shown!)._item);
        }

        // The absence outlasts the forging by five seconds, so the job ends while the player is
        // away.
        Away(asked.recipe.time + 5);

        Assert.True(Shown!.isRewarding);
    }

    [Fact]
    public void ARecordFromALargerRealmOrALaterTimeBlocksNoSlot()
    {
        CoreManager.Instance.UserData.DailyTasks.progress = FieldJson.Read<DailyTasksProgress>(
            """
            {"numSlots":2,"tasks":[{"_id":1,"_state":1,"_currentValue":41,"_targetValue":43},
            {"_id":50,"_slot":1,"_usageCount":1,"_stateDT":{"ticks":3000000000000000000}}]}
            """
        );
        Use(new SeizeMoreHexesTask { AdditionalHexCount = 2 });
        Seconds(3);

        // The saved 41 of 43 does not fit this world. The count is taken from the 7 hexes really
        // held, and the target becomes 7 + 2.
        Assert.Equal((7, 9), Count);
        // A date left in the future would give a negative age. More than 2 after three seconds
        // shows that the clock was set back to the time of loading.
        Assert.True(Record.tasks[1].GetStateAge() > 2);
    }

    /// <summary>Gives the player the whole world but for some hexes, and returns how many there are in all.</summary>
    private static int LeaveToTheEnemy(int left)
    {
        var map = WorldStatic.GetHexMap(MapLayers.World)!;
        var lands = DataManager
            .worldTilemap.tilemap.Where(tile => !HexData.IsImpassable(tile.Value.hexType))
            .Select(tile => tile.Key)
            .ToList();
        // Hexes that are not on the map yet are created first. All of them go to the player, and
        // only then are some handed back.
        foreach (var cell in lands)
            (map.GetHex(cell) ?? map.CreateHex(cell, Owners.Enemy)).data.playerID = Owners.Human;
        // Home is skipped, so it stays with the player however many hexes are left to the enemy.
        foreach (var cell in lands.Where(cell => cell != Home).Take(left))
            HexAt(cell).data.playerID = Owners.Enemy;
        return lands.Count;
    }

    private static UseCombatAbilityTask Hero(int times) => new() { _abilityType = AbilityType.Hero, _useCount = times };

    private static CreateBuildingHexMapTask Build(BuildType type) =>
        new() { _building = DataManager.GetBuildBase(type), condition = new CreateBuildingHexMapCondition() };

    /// <summary>Runs a pool of one sorted task and two random ones, whose record is applied anew at every world load.</summary>
    private void Use(TaskObject sorted)
    {
        TaskObject Authored(TaskObject task, int id)
        {
            (task.id, task._reward) = (id, DataManager.CreateItem(ItemIds.Money, 10));
            task.canReuseTask = task.canReplaceTask = true;
            // Only a task without a condition of its own gets one that holds, so the conditions
            // under test stay in force.
            task.condition ??= new TrueCondition();
            return task;
        }

        // The pool must be in place before the manager is created. The random tasks need 5 and 6
        // uses, more than the tests send, so they do not finish by accident.
        DataManager.dailyTaskSettings.pool = new PoolObject
        {
            sortedPool = [new() { id = 1, tasks = [Authored(sorted, 1)] }],
            randomPool = [new() { id = 2, tasks = [Authored(Hero(5), 50), Authored(Hero(6), 51)] }],
        };
        _manager = new DailyTasksManager(CoreManager.Instance.UserData);
        _manager.OnPlayFabConnected(ServerProgress);
        // The reload applies the record to the new world, and the update after it deals the first
        // tasks.
        Reload();
        _manager.UpdateState();
    }

    private static ProgressLoadResult ServerProgress => new() { isServerProgressUsed = true };
}
