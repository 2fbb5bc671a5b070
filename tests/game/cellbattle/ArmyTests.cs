using Hexhold.CellBattle;
using static Hexhold.CellBattle.ArmyUnitType;

namespace Hexhold.Tests.CellBattles;

public sealed class ArmyTests : CellBattleTest
{
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 33, 33, 34)]
    [InlineData(0f, 0f, 0f, 33, 33, 34)]
    [InlineData(0.25f, 0.75f, 0f, 25, 75, 0)]
    public void SharesBecomeSoldiersAndPieces(float first, float second, float third, params int[] amounts)
    {
        var army = new Army { maxUnits = 100 };
        army.Create();
        (army.listUnits[0].value, army.listUnits[1].value, army.listUnits[2].value) = (first, second, third);
        army.GetUnit(Wall)!.value = 0.25f;
        army.SetInfluence(1);
        army.UpdateUnitAmounts();
        Assert.Equal(amounts, army.listBattleUnits.Select(unit => unit.amount));
        Assert.Equal("3/10", army.GetUnit(Wall)!.AmountText);
    }

    [Fact]
    public void ACopyIsIndependentAndItsTwoListsShareTheirTroops()
    {
        var army = ArmyOf(2, (Archer, 5), (Tower, 2));
        army.listUnits[0].healthLastUnit = 4;
        var copy = army.Copy();
        Assert.Equal(44, copy.GetUnit(Archer)!.healthAll);
        copy.AddUnit(Archer, 3);
        Assert.Equal((5, 8, 5), (army.amountBattleUnits, copy.amountBattleUnits, copy.maxUnits));
        Assert.Same(army.listUnits[1].unitLevel, copy.listUnits[1].unitLevel);
        Assert.DoesNotContain("listParams", Lib.ObjectToJson(army));
    }

    [Fact]
    public void TheOutlayHasOneItemForEachKindOfGoods() =>
        Assert.Equal(
            [(ItemIds.Food, 35), (Wood, 5)],
            ArmyOf(1, (Pikeman, 10), (Archer, 5)).GetOutlay().Select(item => (item.baseID, item.amount))
        );

    [Fact]
    public void TheBotAndTheExperienceAreLookedUpByKind()
    {
        var settings = DataManager.DataSettings.cellBattle;
        settings.bot.units.Insert(0, new() { type = WarriorType.Archer });
        Assert.Equal(
            (20, 0),
            (
                settings.bot.GetUnitParam(WarriorType.Archer, ParamType.Max),
                settings.bot.GetUnitParam(WarriorType.Bear, ParamType.Max)
            )
        );

        settings.experience.AddExp(WarriorType.Archer, 4);
        settings.experience.AddExp(WarriorType.Bear, 4);
        Assert.Equal(
            (4, 0),
            (settings.experience.GetExp(WarriorType.Archer), settings.experience.GetExp(WarriorType.Bear))
        );
        settings.experience.Clear();
        Assert.Equal(0, settings.experience.GetExp(WarriorType.Archer));
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(0, 0)]
    public void AMarkerRunsItsPathAndHides(float length, float seconds)
    {
        var marker = SceneObject.Create("Marker").Add<UIBattleUnit>();
        marker.SetSpeed(1);
        marker.SetPath(Vector3.Zero, new(length, 0, 0), hideEnd: true);
        Seconds(seconds - 0.1f);
        Assert.True(marker.Object.IsActive);
        Seconds(0.15f);
        Assert.Equal((length, false), (marker.Position.X, marker.Object.IsActive));
    }
}
