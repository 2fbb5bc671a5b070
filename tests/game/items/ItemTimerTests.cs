/*
 * Drives the countdown of timed items with the engine's own clock. The constructor loads the
 * design data and creates the TimerManager before a test adds an entry, through its static methods
 * or through InventoryEvents. Run then steps the engine and calls TimerManager.UpdateTimers after
 * each step, so time passes only inside Run.
 */
namespace Hexhold.Tests.Items;

public sealed class ItemTimerTests : EngineTest
{
    public ItemTimerTests()
    {
        DataManager.Init(DataSettingsObject.Load());
        _ = new TimerManager();
    }

    /// <summary>
    /// Fractions are cut, not rounded (59.9 gives 59), hours run on past a day (90000 / 3600 = 25),
    /// and negative time shows as zero.
    /// </summary>
    [Theory]
    [InlineData(3725, "01:02:05")]
    [InlineData(90000, "25:00:00")]
    [InlineData(59.9f, "00:00:59")]
    [InlineData(-3, "00:00:00")]
    public void TimeLeftIsShownInWholeSeconds(float seconds, string expected) =>
        Assert.Equal(expected, SupportTimerView.ConvertToTimer(seconds));

    [Fact]
    public void AForgeJobCountsDownOnceWhileTheGameIsPausedUntilItIsRemoved()
    {
        var job = new CraftObject();
        job.SetData(
            new()
            {
                itemBaseID = 11,
                isProgress = true,
                timeTotal = 60,
                timeLeft = 10,
            }
        );
        InventoryEvents.AddItemToTimer.Send(job.item!);
        // With the scale at zero, only unscaled time moves on. Run measures the same clock, so its
        // loop still ends.
        Time.Scale = 0;

        Run(seconds: 2);
        InventoryEvents.RemoveItemFromTimer.Send(job.item!);
        // This second comes after the removal and must not count: 10 - 2 leaves 8, not 7.
        Run(seconds: 1);

        job.DataUpdate();
        Assert.Equal(8, job.data.timeLeft, 0.1f);
    }

    [Fact]
    public void CallbacksRunOnceAndMayChangeTheEntries()
    {
        List<string> ended = [];
        TimerManager.AddItem(DataManager.CreateItem(ItemIds.Wood)!, _ => ended.Add("untimed"));
        TimerManager.AddRecipe(
            new Recipe { outputItems = [DataManager.CreateItem(ItemIds.Wood)!] },
            _ => ended.Add("untimed")
        );
        TimerManager.AddItem(
            Timed(0.5f),
            item =>
            {
                ended.Add("item");
                // The callback removes its own entry and adds another while UpdateTimers is still
                // at work.
                InventoryEvents.RemoveItemFromTimer.Send(item);
                TimerManager.AddRecipe(new Recipe { outputItems = [Timed(0.5f)] }, _ => ended.Add("recipe"));
            }
        );

        Run(seconds: 2);

        Assert.Equal(["item", "recipe"], ended);
    }

    private static Item Timed(float seconds)
    {
        var item = DataManager.CreateItem(ItemIds.Wood)!;
        item.data.AddParam(ParamType.Timer, seconds);
        return item;
    }

    private void Run(float seconds)
    {
        for (var end = Time.Unscaled + seconds; Time.Unscaled < end; TimerManager.UpdateTimers())
            Step();
    }
}
