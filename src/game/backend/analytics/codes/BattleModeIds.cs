namespace Hexhold.Backend;

/// <summary>The kinds of battle that analytics tells apart.</summary>
public enum BattleModeIds
{
    Normal = 1,
    Epic = 2,
    TimeTrial = 3,
    RatingFight = 4,
    Hex = 5,
}
