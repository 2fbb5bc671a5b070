namespace Hexhold.WorldMap;

/// <summary>The goal that a battle announces.</summary>
public enum MissionGoalType
{
    Default = 0,
    WinByTimer = 1,
    WinByPoints = 2,
    WinByTaking = 3,
}
