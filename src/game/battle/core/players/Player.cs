namespace Hexhold.BattleCore;

/// <summary>A side of a battle. Per-side arrays are indexed by its value.</summary>
public enum Player : short
{
    Player1 = 0,
    Player2 = 1,
    Player3 = 2,
    Player4 = 3,
    Neutral = 4,
    None = 255,
    Human = Player1,
    AI = Player2,
}
