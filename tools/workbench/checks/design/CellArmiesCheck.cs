/*
 * Checks the troop data of the cell battle: first that the list of kinds is complete, then each
 * level of each unit. For the latter it builds an ArmyUnit, so values are read through the same
 * type that the game uses.
 */
using Hexhold.CellBattle;

namespace Hexhold.Workbench;

/// <summary>The troops of the cell battle keep the rules that its server and its field take for granted.</summary>
internal sealed class CellArmiesCheck : DesignCheck
{
    /// <summary>
    /// The kinds are sorted and compared as a sequence, so a missing kind and a doubled one both
    /// fail. ArmyKinds.All must itself be in ascending order.
    /// </summary>
    protected override IEnumerable<string> Breaches() =>
        [
            .. Demand(
                "the cell battle",
                (
                    Data.cellBattle.units.Select(unit => unit.type).Order().SequenceEqual(ArmyKinds.All),
                    "needs every kind"
                )
            ),
            .. Data.cellBattle.units.SelectMany(unit =>
                unit.levels.SelectMany(level => Breaches(new ArmyUnit(unit.type, level.level, 0)))
            ),
        ];

    /// <summary>
    /// Kinds that do not fight need only their texts. A fighting one must move at least 1, and less
    /// than the number of positions on the field.
    /// </summary>
    private static IEnumerable<string> Breaches(ArmyUnit unit)
    {
        var fights = unit.data.unitType.IsFighting();
        return Demand(
            $"{unit.data.unitType} {unit.data.level}",
            (
                Texts.Has($"CellBattle.{unit.data.unitType}")
                    && Texts.Has(ArmyUnitBase.DescriptionKey(unit.data.unitType)),
                "needs a name and a description"
            ),
            (
                !fights
                    || (
                        unit.GetLevelParamValue(ParamType.Health) >= 1 && unit.GetLevelParamValue(ParamType.Attack) >= 1
                    ),
                "needs health and an attack"
            ),
            (
                !fights || unit.GetParamValue(ParamType.MoveSpeed) is >= 1 and < BattleServer.Positions,
                "must advance, but not off the field"
            )
        );
    }
}
