namespace Hexhold.Engine;

/// <summary>Lets a particle bounce on the level at which it was born; it dies there if too slow or too fast.</summary>
public readonly record struct ParticleCollision(
    float Bounce,
    float Dampen = 0,
    float MinKillSpeed = 0,
    float MaxKillSpeed = 10_000
);
