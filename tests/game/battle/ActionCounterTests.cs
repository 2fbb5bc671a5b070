/*
 * Checks how HumanActionsCounter turns a player's actions into rates per minute.
 */
namespace Hexhold.Tests.Battle;

public sealed class ActionCounterTests : EngineTest
{
    [Fact]
    public void ActionsAreCountedByTheMinuteInWindowsOfTwoSeconds()
    {
        using var counter = new HumanActionsCounter();
        Assert.Equal((1, 1, 1), (counter.ApmCurrent, counter.ApmMedian, counter.ApmMax));

        // Two-second windows scale by 30 to 90, 300, 0 and 30, so the median is (30 + 90) / 2 =
        // 60.
        foreach (var actions in new[] { 3, 10, 0, 1 })
        {
            for (var i = 0; i < actions; i++)
                counter.OnPlayerAction(Player.Player1);
            Seconds(2.1f);
        }

        Assert.Equal((30, 60, 300), (counter.ApmCurrent, counter.ApmMedian, counter.ApmMax));
    }
}
