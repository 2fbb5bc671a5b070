/*
 * Other code takes its lists of kinds and the rock-paper-scissors rule from here, and the order of
 * each list sets the order of rows and cards on screen.
 */
namespace Hexhold.CellBattle;

/// <summary>How the kinds of an army are grouped, and which beats which.</summary>
public static class ArmyKinds
{
    /// <summary>
    /// The range drops None, which comes first because the values are sorted by number.
    /// </summary>
    public static readonly ArmyUnitType[] All = Enum.GetValues<ArmyUnitType>()[1..];
    public static readonly ArmyUnitType[] Fighting = [ArmyUnitType.Pikeman, ArmyUnitType.Archer, ArmyUnitType.Cavalry];
    public static readonly ArmyUnitType[] Fixtures =
    [
        ArmyUnitType.Tower,
        ArmyUnitType.Wall,
        ArmyUnitType.Trap,
        ArmyUnitType.Trebuchet,
    ];

    /// <summary>
    /// Rests on the enum's numbers: fixtures start at 11, above Cavalry at 3.
    /// </summary>
    public static bool IsFighting(this ArmyUnitType kind) => kind <= ArmyUnitType.Cavalry;

    public static bool Beats(this ArmyUnitType kind, ArmyUnitType other) =>
        (kind, other)
            is
                (ArmyUnitType.Pikeman, ArmyUnitType.Cavalry)
                or
                (ArmyUnitType.Archer, ArmyUnitType.Pikeman)
                or
                (ArmyUnitType.Cavalry, ArmyUnitType.Archer);
}
