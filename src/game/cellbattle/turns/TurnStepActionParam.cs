namespace Hexhold.CellBattle;

/// <summary>One number of an action. Ids, sides and kinds are floats too.</summary>
public sealed class TurnStepActionParam
{
    public TurnStepParamType type;
    public float value;
}
