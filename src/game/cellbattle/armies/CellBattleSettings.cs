/*
 * Troops look up their definition here when created or loaded, and a kind without one throws
 * instead of giving null.
 */
namespace Hexhold.CellBattle;

/// <summary>The design data of the cell battle.</summary>
public sealed class CellBattleSettings
{
    public List<ArmyUnitBase> units = [];
    public ArmyBot bot = new();
    public ArmyExp experience = new();

    public ArmyUnitBase GetUnitBase(ArmyUnitType type) =>
        units.Find(unit => unit.type == type) ?? throw new GameDesignException($"No army unit has the type {type}");
}
