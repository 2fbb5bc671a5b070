/*
 * Hands an AASpawnedProjectile to a callback that returns nothing.
 */
namespace Hexhold.Animation;

public delegate void ProjectileOnStartActionDelegate(AASpawnedProjectile projectile);
