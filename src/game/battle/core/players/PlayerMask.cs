namespace Hexhold.BattleCore;

/// <summary>A set of battle sides, one bit for each <see cref="Player"/>.</summary>
[Flags]
public enum PlayerMask
{
    Player1 = 1,
    Player2 = 2,
    Player3 = 4,
    Player4 = 8,
    Neutral = 16,
}
