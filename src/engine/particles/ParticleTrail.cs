namespace Hexhold.Engine;

/// <summary>Draws each particle as a streak along its flight, longer the faster it is.</summary>
public readonly record struct ParticleTrail(float MinLength, float Width);
