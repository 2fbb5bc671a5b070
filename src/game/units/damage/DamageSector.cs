/*
 * Sets up a sweeping shot in two halves that share only Create's arguments. A pooled damage record
 * is hooked to the projectile's completion, which does no more than release it, while a spawner
 * component on the projectile's object looks for units and hurts them.
 */
namespace Hexhold.Units;

/// <summary>The record of a sweeping projectile; its <see cref="SectorDamageSpawner"/> deals the hits.</summary>
public sealed class DamageSector : Damage
{
    private const int PoolSize = 128;

    private readonly ProjectileOnCompleteActionDelegate _onProjectileCompleted;

    /// <summary>
    /// The lambda captures this record, so one delegate serves each of its lives in the pool.
    /// </summary>
    public DamageSector() => _onProjectileCompleted = _ => Release();

    public static void Create(
        DamageManager manager,
        int damageValue,
        float angle,
        float radius,
        float damageCoefficient,
        ICombatUnitPresenter attacker,
        CombatUnitIdentifier identifier,
        Vector3 target,
        AASpawnedProjectile? projectile
    )
    {
        if (!projectile.IsAlive())
            return;

        var damage = EmitFromPool<DamageSector>(manager, PoolSize);
        damage.DamageValue = damageValue;
        damage.SetAttacker(attacker);
        damage.SetTarget(target);
        if (projectile.OverrideProjectileOnCompleteAction(damage._onProjectileCompleted))
            damage.Register(manager);
        else
            damage.Release();

        // Works from the arguments and not from the record, which may already have been released
        // above.
        projectile
            .Object.GetOrAdd<SectorDamageSpawner>()
            .Init(target, attacker, identifier, damageValue, angle, radius, damageCoefficient);
    }
}
