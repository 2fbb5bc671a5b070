namespace Hexhold.WorldMap;

/// <summary>What decides a battle for a hex.</summary>
public enum WinCondition
{
    None = 0,
    KillAll = 10,
    KillAllInTime = 20,
    SurviveForTime = 30,
    HoldCastleForTime = 40,
    SeizeCastleForTime = 50,
    SeizeCastleOrKillAll = 60,
}
