/*
 * Stores an event as a kind plus a list of typed numbers, so that one class serves every kind of
 * action. The constructor that takes a troop writes five parameters, and GetUnit reads the same
 * five back into a new troop; the two must change together.
 */
namespace Hexhold.CellBattle;

/// <summary>One event of a turn.</summary>
public sealed class TurnStepAction(TurnStepActionType actionType)
{
    public TurnStepActionType actionType = actionType;
    public List<TurnStepActionParam> listParams = [];

    public TurnStepAction(TurnStepActionType actionType, ArmyUnitData unitData)
        : this(actionType)
    {
        AddParam(TurnStepParamType.ID, unitData.ID);
        AddParam(TurnStepParamType.ArmySide, unitData.armySide);
        AddParam(TurnStepParamType.UnitType, (int)unitData.unitType);
        AddParam(TurnStepParamType.Level, unitData.level);
        AddParam(TurnStepParamType.Amount, unitData.amount);
    }

    /// <summary>
    /// Adds without looking for the type in the list. GetParamValue takes the first match, so a
    /// second value of one type would be ignored. A float holds whole numbers exactly only up to
    /// 16,777,216, which bounds ids and amounts.
    /// </summary>
    public void AddParam(TurnStepParamType paramType, float value) =>
        listParams.Add(new() { type = paramType, value = value });

    /// <summary>0 for a parameter that the action does not carry.</summary>
    public int GetParamValue(TurnStepParamType paramType) =>
        (int)(listParams.Find(param => param.type == paramType)?.value ?? 0);

    /// <summary>A new troop like the one that a GetUnit action describes.</summary>
    public ArmyUnit GetUnit() =>
        new((ArmyUnitType)GetParamValue(TurnStepParamType.UnitType), GetParamValue(TurnStepParamType.Level), 0f)
        {
            ID = GetParamValue(TurnStepParamType.ID),
            amount = GetParamValue(TurnStepParamType.Amount),
            data = { armySide = GetParamValue(TurnStepParamType.ArmySide) },
        };

    public override string ToString() =>
        $"{actionType} | {string.Concat(listParams.Select(param => $"{param.type}:{param.value} "))}";
}
