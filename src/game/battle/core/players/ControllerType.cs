namespace Hexhold.BattleCore;

/// <summary>Who makes a side's decisions.</summary>
public enum ControllerType
{
    HumanController = 0,
    AIController = 1,
    NeutralController = 2,
}
