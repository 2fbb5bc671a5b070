/*
 * Ties a pooled damage record to a projectile in flight. Create aims the record and puts its own
 * delegate in place of the projectile's completion action. When the flight ends, that delegate
 * triggers the blow if the target was reached and otherwise releases the record.
 */
namespace Hexhold.Units;

/// <summary>A blow that lands when its projectile arrives.</summary>
public sealed class Damage_Projectile : Damage
{
    private const int PoolSize = 128;

    private readonly ProjectileOnCompleteActionDelegate _onProjectileCompleted;
    private Action<ProjectileOnCompleteActionInfo, DamageInfo>? _onComplete;
    private ProjectileOnCompleteActionInfo _completeActionInfo;

    public Damage_Projectile() => _onProjectileCompleted = OnProjectileCompleted;

    public static void Create(
        DamageManager manager,
        int damageValue,
        ICombatUnitPresenter attacker,
        ICombatUnitPresenter? target,
        AASpawnedProjectile? projectile,
        Action<ProjectileOnCompleteActionInfo, DamageInfo>? onComplete = null
    )
    {
        if (!IsObjectAlive(target) || !projectile.IsAlive())
            return;

        var damage = EmitFromPool<Damage_Projectile>(manager, PoolSize);
        var isBoss = attacker.token.combatUnitMask == CombatUnitMask.Boss;
        damage.Aim(damageValue, attacker, target, isBoss ? null : manager);
        damage._onComplete = onComplete;
        // If the override is refused, no completion will reach this record, so it is released
        // instead of registered.
        if (projectile.OverrideProjectileOnCompleteAction(damage._onProjectileCompleted))
            damage.Register(manager);
        else
            damage.Release();
    }

    public override void Apply()
    {
        base.Apply();
        // Comes before the hit and does not depend on it; a dead target is passed on as null.
        _onComplete?.Invoke(_completeActionInfo, new DamageInfo(DamageValue, IsTargetAlive() ? Target : null));

        // A building is judged by its holder, not by being alive: one held by the initial
        // attacker's player is hit only by a negative value, so -20 lands and 20 does not.
        var canHit =
            Target?.token is { } token && token.IsBuilding()
                ? token.player_READONLY != InitialAttackerPlayer || DamageValue < 0
                : IsTargetAlive();
        if (canHit)
            TryHitTarget(isMeleeHit: false);
    }

    public override void Release()
    {
        base.Release();
        _completeActionInfo = default;
    }

    private void OnProjectileCompleted(ProjectileOnCompleteActionInfo info)
    {
        // Stored before Trigger because Apply hands it to the callback.
        _completeActionInfo = info;
        if (info.isReachedTarget)
            Trigger();
        else
            Release();
    }
}
