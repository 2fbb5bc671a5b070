namespace Hexhold.Units;

/// <summary>What a squad's states tell its state machine to do next.</summary>
public enum SquadStateSymbol
{
    Attack = 0,
    Move = 1,
    Rotation = 2,
}
