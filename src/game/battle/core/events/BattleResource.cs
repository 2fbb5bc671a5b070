namespace Hexhold.BattleCore;

/// <summary>What a side can spend during a battle.</summary>
public enum BattleResource
{
    Ability = 0,
    Stamina = 1,
    Corn = 2,
}
