using Hexhold.CellBattle;
using Hexhold.Tests.Data;

namespace Hexhold.Tests.CellBattles;

/// <summary>The game's troops with round figures: 10 health, 3 attack, reach and speed 1.</summary>
public abstract class CellBattleTest : DesignTest
{
    protected CellBattleTest()
    {
        foreach (var kind in ArmyKinds.Fighting)
            Level(kind).listParams =
            [
                new(ParamType.Health, 10),
                new(ParamType.Attack, 3),
                new(ParamType.AttackDistance, 1),
                new(ParamType.MoveSpeed, 1),
            ];
    }

    protected static ArmyUnitLevel Level(ArmyUnitType kind) =>
        DataManager.DataSettings.cellBattle.GetUnitBase(kind).levels[0];

    protected static Army ArmyOf(int side, params (ArmyUnitType Kind, int Amount)[] troops) =>
        new(
            side,
            [
                .. troops.Select(troop => new ArmyUnitData
                {
                    armySide = side,
                    unitType = troop.Kind,
                    level = 1,
                    amount = troop.Amount,
                }),
            ]
        );
}
