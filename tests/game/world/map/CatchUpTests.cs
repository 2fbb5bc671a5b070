/*
 * Checks that time spent away is worth exactly as much as time spent playing. The tests start or
 * raise a building, let time pass by a restart, a pause or a long absence, and compare what was
 * produced with whole cycles worked out by hand. A sawmill gives 4 wood every 10 seconds, which is
 * the basis of most expected amounts.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class CatchUpTests : WorldTest
{
    [Fact]
    public void ABuildingFinishedWhileAwayProducesForTheRestOfTheTime()
    {
        // Construction uses 100 of the 155 seconds. The remaining 55 hold five full cycles, so 5 *
        // 4 = 20 wood are expected.
        Begin(BuildType.Sawmill, Forest).buildMap!.timer = 100;
        TheWorld.SaveAllHexesAndSquadsToStorage();

        KillAndLaunch(secondsLater: 155);

        Assert.Equal(5 * 4, HexAt(Forest).buildMap!.storeAmount);
    }

    [Fact]
    public void AnHourAwayPaysEveryCycleInFewFramesAndNeverOverfills()
    {
        var sawmill = Raise(BuildType.Sawmill, Forest).buildMap!;
        var quarry = Raise(BuildType.MineStone, Hills).buildMap!;

        Assert.InRange(Away(3605), 1, 130);
        // 3605 seconds hold 360 cycles of 10 seconds and 300 of 12. Another hour would bring the
        // sawmill to 2880 wood, but it stops at 1500 and reports Overflow.
        Assert.Equal((360 * 4, 300 * 4), (sawmill.storeAmount, quarry.storeAmount));
        Away(3600);
        Assert.Equal((BuildStatus.Overflow, 1500), (sawmill.status, sawmill.storeAmount));
    }

    [Fact]
    public void ACaravanOnTheRoadDeliversWhileAwayAndTheWorkshopWorksFromThenOn()
    {
        Raise(BuildType.WoodProcessingWorkshop, Meadow);
        GlobalStoreController.PutItem(Wood, 1000);
        TheWorld.SaveAllHexesAndSquadsToStorage();
        // This minute is worth four workshop cycles of 15 seconds. They would appear in the result
        // if the workshop were credited with time before its wood arrived.
        Seconds(60);
        SquadManager.CaravanCreate(HexAt(Home), HexAt(Meadow), Wood, 900);

        // The 5 extra seconds leave room for the rest of the journey. The 1800 after it make 120
        // cycles, each turning 4 wood into 2 products.
        KillAndLaunch(secondsLater: 120 * 15 + 5);

        Assert.Empty(Caravans);
        Assert.Equal((900 - 120 * 4, 120 * 2), (HexAt(Meadow).storeAmount, HexAt(Meadow).buildMap!.storeAmount));
    }

    [Fact]
    public void AWindowRestoredWithoutTheKeyboardCatchesUpOnce()
    {
        var sawmill = Raise(BuildType.Sawmill, Forest).buildMap!;
        Application.SetFocused(false);
        Application.SetPaused(true);
        Runtime.PassPaused(205);

        // Resuming without focus must already start the catch-up, and the focus that returns later
        // must not start a second one for the same 205 seconds.
        Application.SetPaused(false);
        Until(() => !TimeMachine.IsActive);
        Assert.Equal(20 * 4, sawmill.storeAmount);

        Application.SetFocused(true);
        Assert.False(TimeMachine.IsActive);
    }

    [Fact]
    public void APausedBuildingNeitherProducesNorSlowsTheCatchUp()
    {
        var hex = Raise(BuildType.Sawmill, Forest);
        // The cycle is stopped a hundredth of a second before it ends, so even a sliver of time
        // wrongly credited would produce goods.
        Tick(9.99);
        hex.isWait = true;

        Assert.InRange(Away(3600), 1, 3);
        Assert.Equal(0, hex.buildMap!.storeAmount);
    }

    [Fact]
    public void ARunningCycleGoesOnAfterAReload()
    {
        Raise(BuildType.Sawmill, Forest);
        Tick(8);

        Reload();
        Tick(2);

        Assert.Equal(4, HexAt(Forest).buildMap!.storeAmount);
    }

    [Fact]
    public void TheClockKeepsItsPaceAfterWeeks()
    {
        // Thirty days are 2,592,000 seconds. A single-precision float of that size moves in steps
        // of 0.25, far coarser than the 0.05 allowed below.
        Away(30 * 24 * 3600);
        KillAndLaunch();
        var building = Begin(BuildType.Sawmill, Forest).buildMap!;
        var before = building.timer;

        Seconds(2);

        Assert.Equal(before - 2, building.timer, tolerance: 0.05);
    }

    [Fact]
    public void AClockSetBackTakesNothingAway()
    {
        var timer = Begin(BuildType.Sawmill, Forest).buildMap!.timer;

        // A negative absence must count as none, so the timer neither grows nor jumps ahead.
        KillAndLaunch(secondsLater: -5000);

        Assert.Equal(timer, HexAt(Forest).buildMap!.timer, tolerance: 0.2);
    }

    [Fact]
    public void LosingTheStoredTimesStopsNoTimer()
    {
        Away(5000);
        Begin(BuildType.Sawmill, Forest);
        // The stored times are wiped after the clock has moved on by 5000 seconds. The building
        // must still finish within the 15 seconds that follow the restart.
        Prefs.DeleteAll();
        Prefs.Save();

        KillAndLaunch();
        Tick(15);

        Assert.Equal(BuildStatus.Produce, HexAt(Forest).buildStatus);
    }

    [Fact]
    public void ACatchUpCutShortIsFinishedAtTheNextStart()
    {
        Raise(BuildType.Sawmill, Forest);
        Application.SetPaused(true);
        Runtime.PassPaused(205);
        Application.SetFocused(false);
        Application.SetPaused(false);
        Step(3);
        Assert.True(TimeMachine.IsActive);
        // Saving halfway through the catch-up and restarting must still give exactly 20 cycles,
        // with the part already done neither lost nor repeated.
        TheWorld.SaveAllHexesAndSquadsToStorage();

        KillAndLaunch();

        Assert.Equal(20 * 4, HexAt(Forest).buildMap!.storeAmount);
    }
}
