namespace Hexhold.CellBattle;

/// <summary>A troop as the battle log records it.</summary>
public sealed class ArmyUnitData
{
    /// <summary>Unique within one log.</summary>
    public int ID;
    public int armySide;
    public ArmyUnitType unitType;
    public int level;
    public int amount;

    public ArmyUnitData Copy() => Lib.JsonToObject<ArmyUnitData>(Lib.ObjectToJson(this))!;
}
