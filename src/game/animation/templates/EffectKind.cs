namespace Hexhold.Animation;

/// <summary>The looks of effects. Each covers a ground ellipse of radius 1 and spreads as its object is scaled.</summary>
public enum EffectKind
{
    Dust,
    Sparks,
    Smoke,
    Explosion,
    Rubble,
    Shockwave,
    Fire,
    Breath,
    Frost,
    Rime,
    Heal,
    Magic,
    Whirl,
    Jet,
    Rage,
}
