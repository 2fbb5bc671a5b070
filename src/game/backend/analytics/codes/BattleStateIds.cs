namespace Hexhold.Backend;

/// <summary>How a battle began or ended.</summary>
public enum BattleStateIds
{
    Unknown = -1,
    Start = 0,
    End = 1,
    Restart = 2,
    Exit = 3,
    End_InternetLost = 4,
    End_AppSuspended = 5,
    End_SeasonClosed = 6,
    End_WrongFightID = 7,
}
