/*
 * Plays the tasks over two days, through the real screens, with a crash in between. DoTheFirstTask
 * crashes while taking a reward, and Climb checks that it was paid once. Climb then does ladder
 * steps through ClimbUntil, replaces one random task on the way and opens the chest after ten
 * tasks. ComeBackTheNextDay relies on that opened chest and checks that the new day resets the
 * count and allows another replacement. TaskSteps.Pursue does the tasks themselves, while rewards
 * are taken here.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.ShopSteps;
using static Hexhold.Journeys.TaskSteps;

namespace Hexhold.Journeys;

/// <summary>The first steps of the ladder and a random task are really done, up to the day's chest.</summary>
public sealed class TasksJourney : Journey
{
    private const int Planks = 211;
    /// <summary>
    /// This and the numbers below are ids of tasks, while Planks is the id of an item.
    /// </summary>
    private const int SeizeAHex = 2;
    private const int UpgradeTheTown = 12;
    private const int CallTheHeroThrice = 105;
    private const int UpgradeTheTower = 111;
    private const int PlayARatingFight = 121;

    public override string Name => "tasks";

    protected override Action[] Launches => [DoTheFirstTask, Climb, ComeBackTheNextDay];

    /// <summary>
    /// Gives the alert up to three seconds to appear, so asserting that it is not lit takes all of
    /// that time.
    /// </summary>
    private static bool IsLit => TryWaitUntil(() => IsShown("HUD/Quests/Alert"), 3);

    private static TaskProgressData RecordOf(int id) => TaskRecord.tasks.Single(record => record.id == id);

    /// <summary>Makes a random task all but certain to be drawn next.</summary>
    private static void Favour(int id)
    {
        var family = DataManager.dailyTaskSettings.pool!.dicTaskIdToCategory[id].id;
        // The family's weight is raised along with the task's own, and neither is put back
        // afterwards.
        RecordOf(id).weight = TaskRecord.categories.Single(record => record.id == family).weight = 1e6f;
    }

    private static bool IsOfLadder(TaskObject? task) => task?.category?.isSortedPool == true;

    private static void DoTheFirstTask()
    {
        StartOnMap();
        var quests = OpenQuests();
        Assert.Equal((1, 2), (FindAll("Slots/Card").Count(), FindAll("Slots/Empty").Count()));
        Assert.Equal("0 / 1", TextOf("Slot0/Bar"));
        Assert.False(IsShown("Slots/Replace"));
        Dismiss(quests);
        Assert.False(IsLit);

        Pursue(Slots[0]!);
        GoToTown();
        Assert.True(IsLit);
        // Counts the reward in before it is taken. Climb expects exactly this sum, so a reward
        // that was lost or paid twice would show.
        Remember("wood", InStore(ItemIds.Wood) + Slots[0]!.reward!.amount);
        OpenQuests();
        // The second click must not take the reward again, and the crash follows at once to see
        // whether the first was saved.
        DoubleClick(PlaceOf("Slot0/Take"));
        Crash();
    }

    private static void Climb()
    {
        StartOnMap();
        Assert.False(IsLit);
        Assert.Equal(
            (Recall<int>("wood"), SeizeAHex, 1),
            (InStore(ItemIds.Wood), Slots[0]?.id, TaskRecord.numCompletedChestTasks)
        );

        // The goods would come with time, which this journey does not wait for.
        foreach (var goods in new[] { ItemIds.Wood, ItemIds.Stone, ItemIds.Iron, Planks })
            GlobalStoreController.PutItem(goods, 300);
        GameManager.User.money += 1000;

        // The task that is to be replaced; the one that follows it is of a kind that the first steps lack.
        Favour(CallTheHeroThrice);
        ClimbUntil(() => Slots.Any(task => task is { canReplaceTask: true, isRunning: true }));
        ReplaceAndDoARandomTask();
        ClimbUntil(() => TaskRecord.numCompletedChestTasks == 10);
        OpenTheChest();
        // The climb goes on past the chest, yet the count must stay at 10: further tasks do not
        // add to it on the same day.
        ClimbUntil(() => RecordOf(UpgradeTheTown).state == TaskState.Finalized);
        Assert.Equal((3, 10), (TaskRecord.numSlots, TaskRecord.numCompletedChestTasks));
    }

    private static void ComeBackTheNextDay()
    {
        StartOnMap();
        var quests = OpenQuests();
        Assert.True(IsShown("Chest/Tomorrow"));
        Dismiss(quests);

        Minimise(TimeSpan.FromHours(24));
        WaitSeconds(3);
        // Comes before the rating task is drawn, as Pursue will have to play such a fight.
        RatingSteps.UnlockRating();
        quests = OpenQuests();
        Assert.Equal("0 / 10", TextOf("Chest/Counter/Bar"));

        // The random task has been followed by another, and it may be replaced again.
        Favour(PlayARatingFight);
        Click("Slots/Replace");
        Dismiss(quests);
        Pursue(Slots.Single(task => task?.id == PlayARatingFight)!);
        Assert.True(IsLit);
    }

    private static void ClimbUntil(Func<bool> isFarEnough)
    {
        while (!isFarEnough())
        {
            // Each round does one step of the ladder and takes its reward, which makes room for
            // the next step. The condition is tested only between steps, and a ladder that has run
            // out ends in the exception instead of an endless loop.
            Pursue(
                Slots.FirstOrDefault(IsOfLadder) ?? throw new InvalidOperationException("No slot shows the ladder.")
            );
            Assert.True(IsLit);
            TakeRewards();
        }
    }

    private static void ReplaceAndDoARandomTask()
    {
        // The caller has climbed until such a slot exists. The index is kept because the new task,
        // its reward and the wait that follows all appear in this same slot.
        var slot = Array.FindIndex(Slots, task => task is { canReplaceTask: true });
        var quests = OpenQuests();
        Favour(UpgradeTheTower);
        Click($"Slot{slot}/Replace");
        Assert.Equal(UpgradeTheTower, Slots[slot]!.id);
        Assert.False(IsShown("Slots/Replace"));
        Dismiss(quests);

        Pursue(Slots[slot]!);
        quests = OpenQuests();
        Click($"Slot{slot}/Take");
        // Once the reward is taken the slot rests for half an hour, and 2.2 seconds later the bar
        // must have begun to count down.
        Assert.Equal("00:30:00", TextOf($"Slot{slot}/Bar"));
        WaitSeconds(2.2f);
        Assert.StartsWith("00:29:5", TextOf($"Slot{slot}/Bar"));
        Dismiss(quests);
    }

    private static void OpenTheChest()
    {
        Assert.True(IsLit);
        var crystals = GameManager.User.crystals;
        var quests = OpenQuests();
        Click("Chest/Open");
        Click("Acquired/Continue");
        // A second click on the emptied chest must open nothing, and the crystals must have grown
        // by a single reward.
        Click("Chest/Open");
        Assert.False(IsShown("Acquired"));
        Assert.Equal(crystals + DataManager.dailyTaskSettings.chestReward.amount, GameManager.User.crystals);
        Dismiss(quests);
    }
}
