namespace Hexhold.Units;

/// <summary>A shot whose damage rides the projectile that the attack animation launches.</summary>
public sealed class ShooterUnitAttackBehaviour : UnitAttackBehaviour
{
    internal bool projectileFollowsTarget = true;
    private readonly ProjectileOnStartActionDelegate _onProjectileStarted;
    private LiveToken target;

    public ShooterUnitAttackBehaviour() => _onProjectileStarted = OnProjectileStarted;

    public override void Attack(ICombatUnitPresenter target, float attackCooldown)
    {
        this.target = new LiveToken(target);
        if (projectileFollowsTarget)
            atlasAnimator.SetAttackTarget(target);
        else
            atlasAnimator.SetAttackTarget(target.logicalPosition);
        atlasAnimator.SetProjectileOnStartAction(_onProjectileStarted);
        base.Attack(target, attackCooldown);
    }

    // While the bow was drawn, the target may have left and its pooled object become another squad.
    private void OnProjectileStarted(AASpawnedProjectile projectile)
    {
        if (!target.IsDead(checkUnitModelIsDead: false))
            Damage_Projectile.Create(damageManager, model.damage, presenter, target.token.presenter, projectile);
    }
}
