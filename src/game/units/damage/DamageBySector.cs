/*
 * Launches a sector attack by aiming the projectile animator at a point on the sector's rim. The
 * damage record is not made here but in the projectile's start action, which needs the projectile
 * itself.
 */
namespace Hexhold.Units;

/// <summary>Sends a projectile a fixed distance toward the target, hurting all it sweeps over.</summary>
public sealed class DamageBySector : DamageByProjectile
{
    public override void Attack(DamageInfoObject info)
    {
        if (info is not DamageSectorInfo sector)
            throw new InvalidCastException("DamageInfoObject is not DamageSectorInfo!");

        var origin = sector.identifier.Position;
        // The target gives only the direction. With radius 4, a target 10 away or 2 away is aimed
        // at 4 from the origin.
        var aim = origin + (sector.target.logicalPosition - origin).Normalized * sector.radius;
        _atlasAnimator.timeScale = timeScale;
        _atlasAnimator.OverrideSpawnPointLogicalPosition(false, Vector3.Zero);
        // Action and target are both set before PlayOnce, so the animation starts with this
        // attack's values.
        _atlasAnimator.SetProjectileOnStartAction(projectile =>
            DamageSector.Create(
                _damageManager,
                sector.damage,
                sector.angle,
                sector.radius,
                sector.damageCoefficient,
                attacker,
                sector.identifier,
                aim,
                projectile
            )
        );
        _atlasAnimator.SetAttackTarget(aim);
        _atlasAnimator.PlayOnce(_animationName);
        _onAttackTriggered?.Invoke();
    }
}
