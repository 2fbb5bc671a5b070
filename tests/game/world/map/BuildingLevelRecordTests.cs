/*
 * Checks how a building level works out its power from its parameters and where imported figures
 * land in its lists. Each test fills a BuildingLevelObject in memory, changes it through its
 * setters and reads the result back.
 */
using Hexhold.Tests.Data;

namespace Hexhold.Tests.WorldMap;

public sealed class BuildingLevelRecordTests : DesignTest
{
    [Theory]
    [InlineData(30, 2, 0, 1500)]
    [InlineData(30, 0, 40, 40)]
    [InlineData(0, 2, 40, 40)]
    public void PowerIsDamageRateTimesLifeWithStandInsForNoughts(
        float attack,
        float interval,
        float health,
        float power
    )
    {
        // Health starts at 7 and is overwritten below, so the setter has to replace the entry.
        // With attack 30, interval 2 and no health the power is 30 / 2 * 100 = 1500; with a zero
        // attack or interval it equals the health, 40.
        var level = new BuildingLevelObject
        {
            listParams =
            [
                new(ParamType.Attack, attack),
                new(ParamType.AttackInterval, interval),
                new(ParamType.Health, 7),
            ],
        };
        level.SetParamValue(ParamType.Health, health);
        Assert.Equal(power, level.GetPower());
    }

    [Fact]
    public void AnImportedFigureGoesToTheFirstMatchOnly()
    {
        static Item Wood() => DataManager.CreateItem(ItemIds.Wood)!;
        var haste = new ItemBuff
        {
            baseBuff = new() { objectName = "Haste", paramType = ParamType.Attack },
        };
        var level = new BuildingLevelObject
        {
            constructionResources = [Wood(), Wood()],
            listTempBuffs = [new(), haste],
        };

        // The amount 12.9 is cut to 12, and the second wood entry keeps the amount it was created
        // with.
        level.SetConstructionValue([ItemIds.Wood, 12.9f]);
        level.SetTempBuffValue("Haste", [1.5f, 20, 8]);
        // Haste is listed only among the temporary buffs, so this call must leave its 1.5 alone.
        level.SetBuffValue("Haste", 99);

        Assert.Equal([12, Wood().amount], level.constructionResources.Select(item => item.amount));
        Assert.Equal((1.5f, 20, 8), (haste.value, haste.GetCostInFood(), haste.GetDuration()));
        Assert.Same(haste, level.FindTempBuffByType(ParamType.Attack));
        Assert.Null(level.SetUpgradeValue([ItemIds.Wood, 5]));
    }
}
