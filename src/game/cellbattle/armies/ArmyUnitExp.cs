namespace Hexhold.CellBattle;

/// <summary>An entry of an <see cref="ArmyExp"/>.</summary>
public sealed class ArmyUnitExp
{
    public WarriorType warriorType;
    public int exp;
}
