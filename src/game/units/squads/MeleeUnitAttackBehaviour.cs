namespace Hexhold.Units;

/// <summary>A blow that lands in the middle of the swing.</summary>
public sealed class MeleeUnitAttackBehaviour : UnitAttackBehaviour
{
    public override void Attack(ICombatUnitPresenter target, float attackCooldown)
    {
        base.Attack(target, attackCooldown);
        var damage = target.model?.damageSystem == DamageSystem.DamagePerUnit ? model.attackPerWarrior : model.damage;
        Damage_Melee.Create(damageManager, damage, presenter, target, attackCooldown / 2);
    }
}
