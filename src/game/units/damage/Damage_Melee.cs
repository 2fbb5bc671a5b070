/*
 * Deals one blow when the record's age reaches its delay. Create fills a pooled record and
 * registers it, Update compares the age with the delay and triggers the blow, and Apply carries
 * out the hit.
 */
namespace Hexhold.Units;

/// <summary>A blow that lands after a delay.</summary>
public sealed class Damage_Melee : Damage
{
    private const int PoolSize = 64;

    private float _delay;
    private Action<DamageInfo>? _onComplete;

    public static void Create(
        DamageManager manager,
        int damageValue,
        ICombatUnitPresenter? attacker,
        ICombatUnitPresenter? target,
        float delay,
        Action<DamageInfo>? onComplete = null
    )
    {
        if (!IsObjectAlive(target))
            return;

        var damage = EmitFromPool<Damage_Melee>(manager, PoolSize);
        damage.Aim(damageValue, attacker, target, manager);
        damage._delay = delay;
        damage._onComplete = onComplete;
        damage.Register(manager);
        // A delay of zero or less strikes within this call instead of waiting for an Update.
        if (delay <= 0)
            damage.Trigger();
    }

    public override void Update(float deltaTime)
    {
        base.Update(deltaTime);
        if (_delay <= Age)
            Trigger();
    }

    public override void Apply()
    {
        base.Apply();
        // The target may have died during the delay; the callback hears only of a hit that
        // TryHitTarget confirms.
        if (IsTargetAlive() && TryHitTarget(isMeleeHit: true))
            _onComplete?.Invoke(new DamageInfo(DamageValue, Target));
    }
}
