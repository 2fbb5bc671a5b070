namespace Hexhold.Units;

/// <summary>The archer hero's shot, whose critical hits set the ground alight.</summary>
public sealed class ArcherAnimationTimeScaleAttackStrategy : HeroAnimationTimeScaleAttackStrategy
{
    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        if (_decoratedAttack is not DamageArcher)
            throw new InvalidCastException($"The archer's attack must be a {nameof(DamageArcher)}");
        base.Attack(target, damage);
    }
}
