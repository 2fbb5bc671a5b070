namespace Hexhold.Animation;

/// <summary>How a flight ended. The real seconds it took and the projectile's live id are 0 for a miss.</summary>
public readonly record struct ProjectileOnCompleteActionInfo(bool isReachedTarget, float time, uint id);
