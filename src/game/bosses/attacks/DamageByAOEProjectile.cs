/*
 * Attack points the animator at the spot and plays the throw. When the projectile starts, the
 * callback arms the AoeImpactor it carries with this attack's damage and _damageDelay. Hits come
 * back through OnHit, which feeds the rage and may capture a building.
 */
namespace Hexhold.Bosses;

/// <summary>Throws a projectile that carries an area, which strikes a set time after the launch.</summary>
public sealed class DamageByAOEProjectile
    : AttackToPositionStrategy,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<BossRage>
{
    internal string _animationName = "ATTACK";
    internal float _damageDelay;
    internal bool _canCaptureBuilding;

    private BossRage _bossRage = null!;
    private AtlasAnimator _atlasAnimator = null!;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(BossRage rage) => _bossRage = rage;

    public override void Attack(Vector2 position, int damage)
    {
        _atlasAnimator.OverrideSpawnPointLogicalPosition(false);
        _atlasAnimator.SetAttackTarget(position.ToVector3());
        _atlasAnimator.PlayOnce(_animationName);
        _atlasAnimator.SetProjectileOnStartAction(projectile =>
            Arm(projectile.Require<AoeImpactor>(), damage, _damageDelay, OnHit)
        );
    }

    private void OnHit(AoeImpactor.AttackInfo hit)
    {
        // Rage follows the damage reported for this hit, so an area that strikes several units
        // feeds it several times.
        _bossRage.GainRageFromHurt(hit.damage);
        if (_canCaptureBuilding)
            TryCapture(hit.target);
    }
}
