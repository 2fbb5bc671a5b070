/*
 * Follows a sawmill through building, production, upgrade and production again, and checks after
 * each stage which reminder a pause sends.
 */
using Hexhold.Tests.WorldMap;

namespace Hexhold.Tests.Backend;

public sealed class BuildingReminderTests : WorldTest
{
    [Fact]
    public void ProductionAndUpgradesAreRemindedOfOnlyWhileTheyRun()
    {
        var first = Begin(BuildType.Sawmill, Forest);
        Assert.Empty(RemindersOnPause());

        Finish(first);
        Assert.Equal(["HexBuildProduceOverflow"], RemindersOnPause());

        Begin(BuildType.Sawmill, Forest, level: 2);
        Assert.Equal(["HexBuildUpgradeComplete"], RemindersOnPause());

        Finish(first);
        Assert.Equal(["HexBuildProduceOverflow"], RemindersOnPause());
    }

    private string[] RemindersOnPause()
    {
        // Old lines would otherwise count as reminders of this pause.
        Logged.Clear();
        Away(0);
        // The name of the reminder is the last word of its log line.
        return [.. Logged.Where(line => line.Contains("to device: Hex")).Select(line => line.Split(' ')[^1])];
    }
}
