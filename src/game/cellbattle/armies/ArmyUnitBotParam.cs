namespace Hexhold.CellBattle;

/// <summary>One number of an <see cref="ArmyUnitBot"/>.</summary>
public sealed class ArmyUnitBotParam
{
    public ParamType paramType;
    public int value;
}
