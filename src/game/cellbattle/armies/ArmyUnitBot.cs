namespace Hexhold.CellBattle;

/// <summary>An entry of an <see cref="ArmyBot"/>.</summary>
public sealed class ArmyUnitBot
{
    public WarriorType type;
    public List<ArmyUnitBotParam> param = [];
}
