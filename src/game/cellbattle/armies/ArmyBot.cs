namespace Hexhold.CellBattle;

/// <summary>Parameters for armies that the computer leads, by kind of warrior.</summary>
public sealed class ArmyBot
{
    public List<ArmyUnitBot> units = [];

    public int GetUnitParam(WarriorType type, ParamType paramType) =>
        units
            .Where(unit => unit.type == type)
            .SelectMany(unit => unit.param)
            .FirstOrDefault(param => param.paramType == paramType)
            ?.value
        ?? 0;
}
