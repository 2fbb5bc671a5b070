namespace Hexhold.Animation;

/// <summary>What an attack is aimed at.</summary>
public enum AttackTargetType : byte
{
    none,
    StaticPosition,
    IPositionable,
}
