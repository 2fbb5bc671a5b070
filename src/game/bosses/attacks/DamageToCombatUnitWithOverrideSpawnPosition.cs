/*
 * Attack moves the animator's spawn point onto the target, plays the animation and creates melee
 * damage that lands after _damageDelay.
 */
namespace Hexhold.Bosses;

/// <summary>A blow whose effect appears on the target, however far away that stands.</summary>
public sealed class DamageToCombatUnitWithOverrideSpawnPosition
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<DamageManager>,
        IDependencyReceiver<BossRage>
{
    internal float _damageDelay;
    internal string _animationName = "ATTACK";

    private AtlasAnimator _atlasAnimator = null!;
    private DamageManager _damageManager = null!;
    private BossRage _bossRage = null!;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(DamageManager damageManager) => _damageManager = damageManager;

    public void Inject(BossRage rage) => _bossRage = rage;

    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        // Must come before PlayOnce, whose effect uses this point. The projectile attacks pass
        // false before they play, so the override does not carry over to them.
        _atlasAnimator.OverrideSpawnPointLogicalPosition(true, target.logicalPosition);
        _atlasAnimator.PlayOnce(_animationName);
        Damage_Melee.Create(_damageManager, damage, attacker, target, _damageDelay);
        // Granted at once and for the damage asked, without waiting for the blow to land.
        _bossRage.GainRageFromHurt(damage);
    }
}
