namespace Hexhold.WorldMap;

/// <summary>The kinds of step in a squad's queue.</summary>
public enum SquadTaskType
{
    None = 0,
    LoadResource = 1,
    UnloadResource = 2,
    Idle = 3,
    Move = 4,
    DestroySquad = 5,
    Battle = 6,
    Teleport = 7,
    LoadUnit = 8,
    UnloadUnit = 9,
}
