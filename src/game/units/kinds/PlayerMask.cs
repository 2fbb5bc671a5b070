namespace Hexhold.Units;

/// <summary>Sides of a battle, as searches filter them.</summary>
[Flags]
public enum PlayerMask
{
    Player1 = 1,
    Player2 = 2,
    Player3 = 4,
    Player4 = 8,
    Neutral = 16,
}
