namespace Hexhold.BattleCore;

/// <summary>The kind of battle that a runner conducts.</summary>
public enum BattleType
{
    Campaign = 0,
    Rating = 1,
    Tournament = 2,
    Hex = 3,
}
