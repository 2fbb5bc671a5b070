namespace Hexhold.UI;

/// <summary>Categories of sound; each has its own loudness, priority and limit of simultaneous starts.</summary>
public enum SoundTypes : byte
{
    UI = 0,
    Music = 1,
    Ambient = 2,
    DeploySFX = 10,
    DeathSFX = 11,
    MoveSFX = 12,
    AttackSFX = 13,
    DamageSFX = 14,
}
